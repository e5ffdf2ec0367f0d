import { answerList } from '../engine/list';
import { squash } from './squash';
import type { StockItem } from './stock';

/** A page of products, all variants or one of each. */
export function answerProducts(products: readonly StockItem[], address: URL) {
  const isSquashed = address.searchParams.get('squash_pf') === '1';
  const byId = new Map(products.map((product) => [product.id, product]));
  const found = answerList(
    (isSquashed ? squash(products) : products).map(addFilterFields),
    address,
    {
      isFilterEncodedTwice: true,
    },
  );
  return { ...found, results: found.results.map(({ id }) => byId.get(id)) };
}

/** Products hold the ids of their shelves, and are asked for by "category.id". */
function addFilterFields({ category, category_all: all, ...product }: StockItem) {
  return { ...product, category_id: category, category_all_id: all };
}
