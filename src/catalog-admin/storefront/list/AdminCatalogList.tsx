import { useCallback, useEffect } from 'react';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { catalogThunks } from '#/catalog/catalogCommands';
import type { CatalogCategory, Product } from '#/catalog/records';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { Button } from '#/ui/kit/Button';
import { CatalogAdminList } from '../../list/CatalogAdminList';
import { CategoryChoices } from '../../list/CategoryChoices';
import { useCatalogList, type CatalogQuery } from '../../list/useCatalogList';
import { loadShelves } from '../loadShelves';
import { ProductCard } from './ProductCard';

const PER_PAGE = 12;

/** All products of the company's own catalog, also those that people don't see. */
export function AdminCatalogList({
  history,
  location,
  params,
}: RouteViewProps<'admin.storefrontDesigner.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const categoryID = Number(params.categoryID) || 0;
  const subcategoryID = Number(params.subcategoryID) || 0;
  const { categories, isLoadingCategories, subCategories } = useAppSelector(
    ({ catalog }) => catalog,
  );
  const list = useCatalogList({
    context: 'catalog',
    location,
    page: params.page,
    perPage: PER_PAGE,
    genPath: (page) => genListPath(page, categoryID, subcategoryID),
    load: useCallback(
      (query: CatalogQuery) => findProducts(query, categoryID, subcategoryID),
      [categoryID, subcategoryID],
    ),
  });
  useEffect(() => {
    dispatch(loadShelves(categoryID));
  }, [dispatch, categoryID]);

  const title = formatMessage({ id: 'label.admin_title_storefront_designer' });
  return (
    <ConsolePage
      title={title}
      actions={
        <Button
          primary
          icon="add"
          render={<Link to={appRoutes.genPath('admin.storefrontDesigner.new')} />}
        >
          {formatMessage({ id: 'label.create_new' })}
        </Button>
      }
    >
      <CatalogAdminList
        list={list}
        label={title}
        hasStatuses
        filters={
          <CategoryChoices
            categories={categories.filter(hasProducts)}
            subcategories={(subCategories[categoryID] ?? []).filter(hasProducts)}
            categoryID={categoryID}
            subcategoryID={subcategoryID}
            isLoading={isLoadingCategories}
            onRetry={() => dispatch(loadShelves(categoryID))}
            onChange={(category, subcategory) =>
              history.push(genListPath(1, category, subcategory) + location.search)
            }
          />
        }
      >
        {list.answer?.results.map((product) => (
          <ProductCard key={product.id} product={product} />
        ))}
      </CatalogAdminList>
    </ConsolePage>
  );
}

function findProducts(
  { limit, order, page, status, term }: CatalogQuery,
  categoryId: number,
  subCategoryId: number,
): Command<Promise<ListAnswer<Product> | 'dropped'>> {
  return async (dispatch, getState) => {
    const results = await dispatch(
      catalogThunks.loadProductsBy({
        categoryPath: { categoryId, subCategoryId },
        limit,
        offset: (page - 1) * limit,
        orderBy: order,
        searchTerm: term,
        status,
      }),
    );
    if (results === 'dropped') return results;
    return { count: getState().catalog.count ?? 0, next: null, previous: null, results };
  };
}

/** Without a category, the address ends with the page. */
function genListPath(page: number, categoryID: number, subcategoryID: number): string {
  return appRoutes.genPath('admin.storefrontDesigner.list', {
    page,
    categoryID: categoryID || undefined,
    subcategoryID: subcategoryID || undefined,
  });
}

function hasProducts({ num_products: count = 0 }: CatalogCategory): boolean {
  return count > 0;
}
