/*
 * Describes the bundles state, gives its starting values and creates the reducer that holds it.
 * The reducer starts without rules; `bundlesLateRules` adds them through `bundlesReducer.add`.
 * Loaded lists are stored as records in the entity table, so this state mostly refers to bundles
 * and products by id, apart from search pages and what an administrator is editing.
 */
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { Bundle, BundleItem, BundlePermissions, TemporaryImage } from '../records';

interface SearchPage {
  readonly searchResults: readonly Bundle[];
  readonly searchResultsCount: number;
  /** The page's address, or 0. */
  readonly searchResultsNext: string | number | null;
  readonly searchResultsPrevious: string | number | null;
}

/** Bundles as workflows offer them, and the one that an administrator puts together. */
export interface BundlesState {
  /**
   * Counts from 0, and returns to 0 when hardware is cleared or loaded anew.
   */
  readonly activeHardwareBundleProductImageIdx: number;
  readonly addNewBundle: boolean;
  readonly addNewProduct: boolean;
  /** The picture shown for each bundle item. */
  readonly bundleItemsImages: Readonly<Record<number, number>>;
  /**
   * A tag that was never asked for has no entry; false means loading or failed.
   */
  readonly bundlesByTagLoaded: Readonly<Record<string, boolean>>;
  /**
   * Empty when no bundle is open.
   */
  readonly currentBundle: Partial<Bundle>;
  /** Why the last load failed; "" when it didn't. */
  readonly errorMessage: unknown;
  readonly hardwareBundleId: number | null;
  /**
   * Null until hardware is loaded; an empty list means that the bundle holds no products.
   */
  readonly hardwareBundleProductsIds: readonly number[] | null;
  readonly isLoading: boolean;
  readonly isLoadingImages: Readonly<Record<number, boolean>>;
  readonly isLoadingPermissions: boolean;
  readonly items: readonly BundleItem[];
  readonly itemsVisited: string;
  readonly job_role_permissions: BundlePermissions;
  readonly query: UnknownRecord;
  readonly searchResultsBundles: SearchPage & { readonly isLoadingBundles: boolean };
  readonly searchResultsRoleBundles: SearchPage & { readonly isLoadingRoleBundles: boolean };
  readonly searchTerm: string;
  /**
   * "" until a bundle is pressed.
   */
  readonly selectedBundleId: number | '';
  /**
   * Null before loading, and also when the hardware bundle turns out to be empty.
   */
  readonly selectedHardwareBundleProductId: number | null;
  readonly temporaryImages: readonly TemporaryImage[];
  /** Ids of the job roles that are to see a bundle which isn't saved yet. */
  readonly temporaryPermissions: readonly number[];
  /**
   * Items of a bundle that isn't saved yet, found by their temporary ids.
   */
  readonly tmpBundleItems: readonly BundleItem[];
  /**
   * Changes together with `errorMessage`; starting a new load leaves both as they are.
   */
  readonly withError: boolean;
}

/**
 * Merges this part into the shared `RootState`, so selectors can read `state.bundles` with its
 * type.
 */
declare module '#/core/store/rootState' {
  interface RootState {
    readonly bundles: BundlesState;
  }
}

/**
 * Holds no loading flag, since the two searches name theirs differently and add it themselves.
 */
const EMPTY_PAGE: SearchPage = {
  searchResults: [],
  searchResultsCount: 0,
  searchResultsNext: 0,
  searchResultsPrevious: 0,
};

/**
 * Used for the starting state and again when hardware starts to load, so both mean the same by "no
 * hardware". A new hardware field belongs here if it must be cleared with the rest.
 */
export const NO_HARDWARE = {
  activeHardwareBundleProductImageIdx: 0,
  hardwareBundleId: null,
  hardwareBundleProductsIds: null,
  selectedHardwareBundleProductId: null,
};

const INITIAL: BundlesState = {
  ...NO_HARDWARE,
  addNewBundle: false,
  addNewProduct: false,
  bundleItemsImages: {},
  bundlesByTagLoaded: {},
  currentBundle: {},
  errorMessage: '',
  isLoading: false,
  isLoadingImages: {},
  isLoadingPermissions: false,
  items: [],
  itemsVisited: '',
  job_role_permissions: {},
  query: {},
  searchResultsBundles: { ...EMPTY_PAGE, isLoadingBundles: false },
  searchResultsRoleBundles: { ...EMPTY_PAGE, isLoadingRoleBundles: false },
  searchTerm: '',
  selectedBundleId: '',
  temporaryImages: [],
  temporaryPermissions: [],
  tmpBundleItems: [],
  withError: false,
};

/** Its rules load with the actions of the bundles. */
export const bundlesReducer = tableReducer<BundlesState>(INITIAL);
