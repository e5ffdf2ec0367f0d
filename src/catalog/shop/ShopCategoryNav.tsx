/*
 * Builds the breadcrumb above the shelves: the shop, the open shelf and, where one is open, the
 * shelf below it. The ids in the params are looked up in the two lists, and the steps follow from
 * what is found. Earlier steps are plain links, while the last is drawn by Neighbours as a menu of
 * the shelves on the same level.
 */
import type { ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { getShopCategoryTranslation } from '#/i18n/getShopCategoryTranslation';
import { useIntl } from '#/i18n/useIntl';
import { Breadcrumb } from '#/ui/kit/Breadcrumb';
import { Button } from '#/ui/kit/Button';
import { Menu } from '#/ui/kit/Menu';
import type { CatalogCategory } from '../records';
import { getShelfPath } from './getShelfPath';
import type { ShopPlace } from './shopPlace';
import styles from './ShopCategoryNav.module.css';

interface ShopCategoryNavProps {
  readonly categories: readonly CatalogCategory[];
  readonly subCategories?: readonly CatalogCategory[] | null;
  readonly params: ShopPlace;
}

/** The way to the open shelf. Its last step opens the shelves beside it. */
export function ShopCategoryNav({
  categories,
  subCategories,
  params: { categoryID, subcategoryID },
}: ShopCategoryNavProps) {
  const intl = useIntl();
  const shopLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.shopLabel);
  const shelf = categories.find(({ id }) => id === categoryID);
  // Stays undefined while the lower shelves aren't there or the id isn't among them; the way then
  // ends at the upper shelf.
  const below = subCategories?.find(({ id }) => id === subcategoryID);
  // Where no category is open, or its id is unknown, there is no way to show.
  if (!shelf) return null;

  const nameShelf = ({ name }: CatalogCategory) => getShopCategoryTranslation(intl, name);
  // With shelf 3 open alone there are two steps, and 3 carries the menu. With 8 open below it
  // there are three: 3 turns into a link back and 8 carries the menu.
  const items = [
    {
      text: shopLabel || intl.formatMessage({ id: 'label.navigation_shop' }),
      render: <Link to={appRoutes.genPath('app.catalog', {})} />,
    },
    {
      text: nameShelf(shelf),
      render: below ? (
        <Link to={getShelfPath({ ...shelf, parent_id: null })} />
      ) : (
        <Neighbours shelves={categories} open={shelf} />
      ),
    },
    ...(below
      ? [
          {
            text: nameShelf(below),
            render: <Neighbours shelves={subCategories ?? []} open={below} />,
          },
        ]
      : []),
  ];
  return (
    <div className={styles.bar}>
      <Breadcrumb aria-label={intl.formatMessage({ id: 'category.categories' })} items={items} />
    </div>
  );
}

interface NeighboursProps {
  readonly shelves: readonly CatalogCategory[];
  readonly open: CatalogCategory;
  /** What the breadcrumb calls the open one. */
  readonly children?: ReactNode;
}

/**
 * Breadcrumb fills in the children, as the elements above are created without any.
 */
function Neighbours({ shelves, open, children }: NeighboursProps) {
  const intl = useIntl();
  // A menu would offer nothing but the open shelf itself, so its name is plain text, marked as the
  // current page.
  if (shelves.length < 2) return <span aria-current="page">{children}</span>;
  return (
    <Menu
      trigger={
        <Button transparent size="small" icon="chevron down" iconAtEnd className={styles.open}>
          {children}
        </Button>
      }
      items={shelves.map((shelf) => ({
        key: String(shelf.id),
        text: getShopCategoryTranslation(intl, shelf.name),
        checked: shelf.id === open.id,
        render: <Link to={getShelfPath(shelf)} />,
      }))}
    />
  );
}
