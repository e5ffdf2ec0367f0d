import type { EntityId, UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type {
  CatalogCategory,
  DefaultAnswer,
  FulfillmentOption,
  ProductFamily,
  TemporaryImage,
} from './records';

/** Something for each id of a category, product or product family. */
type ById<Value> = Readonly<Record<EntityId, Value>>;

/** The company's catalog as people browse it and administrators fill it. Addresses give ids as texts, so both forms occur. */
export interface CatalogState {
  /** The gallery picture shown for each product. */
  readonly activeProductGalleryImage: ById<number>;
  readonly allSubcategories: readonly CatalogCategory[];
  readonly allSubcategoriesLoaded: boolean;
  /** The page of a new product may be left without a question. */
  readonly allowLeave: boolean;
  /** The top shelves. */
  readonly categories: readonly CatalogCategory[];
  readonly count?: number | null;
  readonly error: unknown;
  readonly fulfillmentAnswers: ById<readonly DefaultAnswer[]>;
  readonly fulfillmentOptions: ById<readonly FulfillmentOption[]>;
  readonly images: UnknownRecord;
  readonly isLoadingCategories: boolean;
  readonly isLoadingDoneCategories: boolean;
  /** By category, then by sub-category; ask `isProductListLoaded`. */
  readonly isLoadingDoneProductsMap: Readonly<Record<string, Readonly<Record<string, boolean>>>>;
  readonly isLoadingDoneSubCatsMap: ById<boolean>;
  readonly isLoadingImages: boolean;
  readonly isLoadingProductDetail?: boolean;
  readonly isLoadingProductStatus: ById<boolean>;
  readonly isLoadingProducts: boolean;
  readonly isLoadingSubCategories: boolean;
  readonly isSavingFulfillmentAnswers: ById<boolean>;
  readonly isSearching: boolean;
  readonly newProductIsLoading: boolean;
  readonly productFamilies: ById<ProductFamily>;
  /** The products of the current list, in the order of the answers. */
  readonly searchResultsOrder?: readonly { readonly id: number }[];
  readonly searchTerm: string;
  readonly selectedCategoryId: EntityId | null;
  readonly selectedProductId: number | null;
  /** The category whose pages are being collected. */
  readonly selectedSubCategory?: EntityId;
  readonly selectedSubCategoryId: EntityId | null;
  readonly shopCartOpened: boolean;
  readonly subCatPagination: { readonly next?: string | null; readonly prev?: string | null };
  /** By top category. */
  readonly subCategories: ById<readonly CatalogCategory[]>;
  readonly temporaryImages: readonly TemporaryImage[];
  readonly temporaryImagesForms: readonly unknown[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly catalog: CatalogState;
  }
}

const INITIAL: CatalogState = {
  activeProductGalleryImage: {},
  allSubcategories: [],
  allSubcategoriesLoaded: false,
  allowLeave: false,
  categories: [],
  count: null,
  error: null,
  fulfillmentAnswers: {},
  fulfillmentOptions: {},
  images: {},
  isLoadingCategories: false,
  isLoadingDoneCategories: false,
  isLoadingDoneProductsMap: {},
  isLoadingDoneSubCatsMap: {},
  isLoadingImages: false,
  isLoadingProductStatus: {},
  isLoadingProducts: false,
  isLoadingSubCategories: false,
  isSavingFulfillmentAnswers: {},
  isSearching: false,
  newProductIsLoading: false,
  productFamilies: {},
  searchResultsOrder: [],
  searchTerm: '',
  selectedCategoryId: null,
  selectedProductId: null,
  selectedSubCategoryId: null,
  shopCartOpened: false,
  subCatPagination: {},
  subCategories: {},
  temporaryImages: [],
  temporaryImagesForms: [],
};

/** Its rules load with the catalog's actions. */
export const catalogReducer = tableReducer<CatalogState>(INITIAL);
