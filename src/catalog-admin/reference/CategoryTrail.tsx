import { getSecondaryCategory } from '#/catalog/getSecondaryCategory';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Breadcrumb } from '#/ui/kit/Breadcrumb';
import type { ReferenceProduct } from '../dpcState';

/** Leads back to the list, narrowed to where the product stands. */
export function CategoryTrail({ product }: { readonly product: ReferenceProduct }) {
  const { formatMessage } = useIntl();
  const { categories, subcategories } = useAppSelector(({ dpc }) => dpc);
  const categoryID = getSecondaryCategory(product);
  const subcategoryID = product.category?.[0];
  const category = categories.find(({ id }) => id === categoryID);
  const subcategory = subcategories.find(({ id }) => id === subcategoryID);
  const toList = (text: string, place: object = {}) => ({
    text,
    render: <Link to={appRoutes.genPath('admin.dpc.list', { page: 1, ...place })} />,
  });
  return (
    <Breadcrumb
      aria-label={formatMessage({ id: 'category.categories' })}
      items={[
        toList('DPC'),
        ...(category ? [toList(category.name, { categoryID })] : []),
        ...(category && subcategory
          ? [toList(subcategory.name, { categoryID, subcategoryID })]
          : []),
      ]}
    />
  );
}
