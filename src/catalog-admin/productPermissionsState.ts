/*
 * Holds the shape and the starting state of the store's `productPermissions` slice. The module
 * declaration merges the slice into `RootState`, so selectors elsewhere get it typed, and the
 * reducer starts from `INITIAL`.
 */
import { tableReducer } from '#/core/store/tableReducer';

/** A rule about people, and the products that it unlocks. */
export interface ProductPermissionGroup {
  /** Names the rule and the products, and changes with either. */
  readonly id: string;
  readonly productIDs: readonly number[];
  /**
   * These lists hold numeric ids, not names; `ruleID` ties the three lists to the one rule they
   * were read from.
   */
  readonly parsedRule: {
    readonly departments: readonly number[];
    readonly jobRoles: readonly number[];
    readonly locations: readonly number[];
    readonly ruleID: number;
  };
}

/**
 * The id sits beside the flags, so that a row can tell whether the running or failed change is its
 * own; null means that no group is concerned.
 */
interface GroupChange {
  readonly error: unknown;
  readonly isLoading: boolean;
  readonly productPermissionGroupID: string | null;
}

/** Who may see the product that is open. */
export interface ProductPermissionsState {
  readonly addPermissionGroup: { readonly error: unknown; readonly isLoading: boolean };
  readonly permissionGroups: {
    readonly error: unknown;
    readonly isLoading: boolean;
    /**
     * Null until a list has been stored, which keeps "not loaded" apart from an empty list.
     */
    readonly values: readonly ProductPermissionGroup[] | null;
  };
  readonly removePermissionGroup: GroupChange;
  readonly savePermissionGroup: GroupChange;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly productPermissions: ProductPermissionsState;
  }
}

const INITIAL: ProductPermissionsState = {
  addPermissionGroup: { error: null, isLoading: false },
  permissionGroups: { error: null, isLoading: false, values: null },
  removePermissionGroup: { error: null, isLoading: false, productPermissionGroupID: null },
  savePermissionGroup: { error: null, isLoading: false, productPermissionGroupID: null },
};

export const productPermissionsReducer = tableReducer<ProductPermissionsState>(INITIAL, {});
