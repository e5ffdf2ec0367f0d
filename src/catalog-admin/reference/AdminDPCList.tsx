/*
 * Lists the reference catalog page by page, with filters and a button that copies the selected
 * products into the company's own catalog. The address is the source of page, category and
 * filters: the controls change it, and `useCatalogList` calls `load` with the resulting query.
 * Products, categories and the selection live in the `dpc` slice. After a copy has been accepted,
 * the live connection is opened and the list is loaded again.
 */
import { useCallback, useEffect } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { wsActions } from '#/backend/socket/wsActions';
import type { CatalogCategory } from '#/catalog/records';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Button } from '#/ui/kit/Button';
import { Toggle } from '#/ui/kit/Toggle';
import { dpcActions } from '../dpcActions';
import { dpcThunks } from '../dpcCommands';
import { CatalogAdminList } from '../list/CatalogAdminList';
import { CategoryChoices } from '../list/CategoryChoices';
import { useCatalogList, type CatalogQuery } from '../list/useCatalogList';
import { ReferenceCard } from './ReferenceCard';
import { selectCopies } from './selectCopies';

const PER_PAGE = 12;

/** The maker's catalog, from which companies copy into their own. */
export function AdminDPCList({ history, location, params }: RouteViewProps<'admin.dpc.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Zero stands for no category: a missing or unreadable parameter gives NaN, which falls back to
  // 0.
  const categoryID = Number(params.categoryID) || 0;
  const subcategoryID = Number(params.subcategoryID) || 0;
  const dpc = useAppSelector((state) => state.dpc);
  const copies = useAppSelector(selectCopies);
  // `load` translates the list's names into those of `dpcSearch` and passes the remaining fields
  // through. Its identity changes only with the category or subcategory, so other renders don't
  // hand the list a new loader. `genPath` keeps both ids while paging.
  const list = useCatalogList({
    context: 'dpc',
    location,
    page: params.page,
    perPage: PER_PAGE,
    genPath: (page) => genListPath(page, categoryID, subcategoryID),
    load: useCallback(
      ({ term, order, isOwnedIncluded, ...query }: CatalogQuery) =>
        dpcThunks.dpcSearch({
          ...query,
          categoryID,
          subcategoryID,
          searchTerm: term,
          orderBy: order,
          inc_owned: isOwnedIncluded,
        }),
      [categoryID, subcategoryID],
    ),
  });
  const { address, answer, reload } = list;
  const loadCategories = useCallback(
    () => void dispatch(dpcThunks.loadDPCCategories()).catch(passOver),
    [dispatch],
  );
  // The current category is set before the categories are asked for, and both happen again when
  // the category in the address changes. A failure is passed over here; `CategoryChoices` gets the
  // same function for its retry.
  useEffect(() => {
    dispatch(dpcActions.setCurrentDPCCategory(categoryID));
    loadCategories();
  }, [dispatch, categoryID, loadCategories]);

  // What has just been copied is gone before the next answer.
  const products = answer ? dpc.products : [];
  // Narrows the selection to products on the page in view, in their order there. With a and b
  // listed and b and c selected, only b is counted and copied.
  const selected = products.map(({ eid }) => eid).filter((eid) => dpc.selected.includes(eid));
  // `selected` is fixed when the button is clicked, so the products copied are those counted in
  // the question, even if the selection changes while it is open.
  const copy = async () => {
    const isAgreed = await askToConfirm({
      text: 'console.reference.copy_question',
      values: { count: selected.length },
      title: 'console.reference.copy_one',
    });
    if (!isAgreed) return;
    try {
      // A refusal jumps past the next steps, so the list is loaded again only after an accepted
      // copy.
      await dispatch(dpcThunks.copyToCatalog(selected));
      // The server copies in the background, and tells of each copy over the live connection.
      dispatch(wsActions.connect());
      reload();
    } catch {
      // The person has been told.
    }
  };
  const title = formatMessage({ id: 'label.admin_title_dpc' });
  // Choosing a category starts at page 1, since the current page may not exist there, but keeps
  // the search part of the address. The toggle keeps the page and writes "1" or removes the
  // choice. Subcategories are offered only if they lie below the chosen category.
  return (
    <ConsolePage
      title={title}
      actions={
        <Button
          primary
          loading={dpc.copyIsLoading}
          disabled={selected.length === 0 && !dpc.copyIsLoading}
          onClick={() => void copy()}
        >
          {formatMessage({ id: 'console.reference.copy' }, { count: selected.length })}
        </Button>
      }
    >
      <CatalogAdminList
        list={list}
        label={title}
        filters={
          <>
            <CategoryChoices
              categories={dpc.categories}
              subcategories={dpc.subcategories.filter((shelf) => isBelow(shelf, categoryID))}
              categoryID={categoryID}
              subcategoryID={subcategoryID}
              isLoading={dpc.categoriesIsLoading}
              onRetry={loadCategories}
              onChange={(category, subcategory) =>
                history.push(genListPath(1, category, subcategory) + location.search)
              }
            />
            <Toggle
              label={formatMessage({ id: 'console.reference.include_owned' })}
              checked={Boolean(address.choices.incOwned)}
              onChange={({ target }) =>
                address.change({ incOwned: target.checked ? '1' : undefined }, address.page)
              }
            />
          </>
        }
      >
        {products.map((product) => (
          <ReferenceCard
            key={product.id}
            product={product}
            copy={copies.get(product.eid)}
            isSelected={dpc.selected.includes(product.eid)}
          />
        ))}
      </CatalogAdminList>
    </ConsolePage>
  );
}

/** Without a category, the address ends with the page. */
function genListPath(page: number, categoryID: number, subcategoryID: number): string {
  // Turns 0 back into undefined, so that it doesn't appear in the address: page 1 with category 3
  // and subcategory 0 yields a path with the page and the 3 alone.
  return appRoutes.genPath('admin.dpc.list', {
    page,
    categoryID: categoryID || undefined,
    subcategoryID: subcategoryID || undefined,
  });
}

/** The server writes numbers here, and texts there. */
function isBelow({ parent }: CatalogCategory, categoryID: number): boolean {
  // Converting first lets both 12 and "12" match category 12. A parent that is undefined becomes
  // NaN and matches no category.
  return Number(parent) === categoryID;
}
