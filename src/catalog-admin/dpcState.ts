import type { CatalogCategory, Product, ProductFamily } from '#/catalog/records';
import { tableReducer } from '#/core/store/tableReducer';

/** A product of the maker's catalog, from which companies copy. Its number may be that of another one of the company's own. */
export type ReferenceProduct = Product & { readonly eid: string };

/** The maker's reference catalog, from which companies copy products into their own. */
export interface DpcState {
  readonly categories: readonly CatalogCategory[];
  readonly categoriesIsLoading: boolean;
  /** The fields to copy into a new product. */
  readonly copyAttributesProduct: Readonly<Record<string, boolean>>;
  readonly copyAttributesProductID: number;
  readonly copyIsLoading: boolean;
  readonly count: number;
  /** 0 stands for all. */
  readonly currentCategory: number;
  /** Without an eid until the first one is loaded. */
  readonly currentProduct: Product;
  readonly currentProductLoading: boolean;
  /** 0 stands for all. */
  readonly currentSubCategory: number;
  readonly isLoading: boolean;
  readonly isLoadingProductFamily: boolean;
  readonly isSearching: boolean;
  readonly next: string | null;
  readonly orderBy: string | null;
  readonly previous: string | null;
  readonly productFamily: ProductFamily | null;
  readonly products: readonly ReferenceProduct[];
  readonly productsPerPage: number;
  readonly productsSearch: readonly ReferenceProduct[];
  readonly searchTerm: string;
  /** Eids of the products to copy. */
  readonly selected: readonly string[];
  readonly showItemsIhave: boolean;
  readonly subcategories: readonly CatalogCategory[];
  readonly subcategoriesIsLoading: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly dpc: DpcState;
  }
}

const INITIAL: DpcState = {
  categories: [],
  categoriesIsLoading: false,
  copyAttributesProduct: {},
  copyAttributesProductID: 0,
  copyIsLoading: false,
  count: 0,
  currentCategory: 0,
  currentProduct: { description: '', id: 1, images: [], name: 'Loading...', short_description: '' },
  currentProductLoading: false,
  currentSubCategory: 0,
  isLoading: false,
  isLoadingProductFamily: false,
  isSearching: false,
  next: '',
  orderBy: null,
  previous: '',
  productFamily: null,
  products: [],
  productsPerPage: 0,
  productsSearch: [],
  searchTerm: '',
  selected: [],
  showItemsIhave: true,
  subcategories: [],
  subcategoriesIsLoading: false,
};

/** Its rules load with the actions of the reference catalog. */
export const dpcReducer = tableReducer<DpcState>(INITIAL);
