/*
 * Builds the plain actions by which the thunks tell the store how loading, adding, removing and
 * saving of groups go: a start first, then a success or a fail, though a dropped load ends after
 * its start. The import without names runs the module that registers the reducer rules for these
 * actions, so importing the actions brings the rules along. That module takes back only a type, so
 * the two don't load each other in a circle.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { HierarchyNode } from '#/people/hierarchy/records';
import type { ProductPermissionGroup } from '../productPermissionsState';
import './productPermissionLateRules';

export const productPermissionActions = {
  getGroupsStart: () => ({ type: ACTION_TYPES.GET_PRODUCT_PERMISSION_GROUPS_START }),
  // Groups name places and departments only by id, so the nodes travel beside them, including the
  // ancestors that fetchNodes climbed to.
  getGroupsSuccess: (
    wiredPermissionGroups: readonly ProductPermissionGroup[],
    locations: readonly HierarchyNode[],
    departments: readonly HierarchyNode[],
  ) => ({
    type: ACTION_TYPES.GET_PRODUCT_PERMISSION_GROUPS_SUCCESS,
    wiredPermissionGroups,
    locations,
    departments,
  }),
  getGroupsFail: (error: unknown) => ({
    type: ACTION_TYPES.GET_PRODUCT_PERMISSION_GROUPS_FAIL,
    error,
  }),
  resetGroups: () => ({ type: ACTION_TYPES.RESET_PRODUCT_PERMISSION_GROUPS }),

  addGroupStart: () => ({ type: ACTION_TYPES.ADD_PRODUCT_PERMISSION_GROUP_START }),
  addGroupSuccess: (productPermissionGroup: ProductPermissionGroup) => ({
    type: ACTION_TYPES.ADD_PRODUCT_PERMISSION_GROUP_SUCCESS,
    productPermissionGroup,
  }),
  addGroupFail: (error: unknown) => ({
    type: ACTION_TYPES.ADD_PRODUCT_PERMISSION_GROUP_FAIL,
    error,
  }),

  /** Ticks one of several variants for a group, or unticks it. */
  toggleProduct: (productPermissionGroupID: string, productID: number) => ({
    type: ACTION_TYPES.TOGGLE_PRODUCT_FROM_PERMISSION_GROUP,
    productPermissionGroupID,
    productID,
  }),

  removeGroupStart: (productPermissionGroupID: string) => ({
    type: ACTION_TYPES.REMOVE_PRODUCT_PERMISSION_GROUP_START,
    productPermissionGroupID,
  }),
  removeGroupSuccess: (productPermissionGroupID: string) => ({
    type: ACTION_TYPES.REMOVE_PRODUCT_PERMISSION_GROUP_SUCCESS,
    productPermissionGroupID,
  }),
  removeGroupFail: (error: unknown) => ({
    type: ACTION_TYPES.REMOVE_PRODUCT_PERMISSION_GROUP_FAIL,
    error,
  }),

  saveGroupStart: (productPermissionGroupID: string) => ({
    type: ACTION_TYPES.SAVE_PRODUCT_PERMISSION_GROUP_START,
    productPermissionGroupID,
  }),
  // A group's id is made of its rule and its products, so a save can change it: 4-[3,5] saved for
  // rule 6 with product 3 alone becomes 6-[3]. The old id finds the entry to replace.
  saveGroupSuccess: (
    oldProductPermissionGroupID: string,
    productPermissionGroup: ProductPermissionGroup,
  ) => ({
    type: ACTION_TYPES.SAVE_PRODUCT_PERMISSION_GROUP_SUCCESS,
    oldProductPermissionGroupID,
    productPermissionGroup,
  }),
  saveGroupFail: (error: unknown) => ({
    type: ACTION_TYPES.SAVE_PRODUCT_PERMISSION_GROUP_FAIL,
    error,
  }),
};
