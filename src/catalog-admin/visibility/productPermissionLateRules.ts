/*
 * Registers, on import, how the product permission state answers the actions of the thunks.
 * Loading, adding, removing and saving each have a slot for their progress and error, while the
 * groups themselves sit in permissionGroups.values, which a success of any of them rewrites. Some
 * rules assign to the state they get and others return a new one; none does both.
 */
import { productPermissionsReducer } from '../productPermissionsState';
import type { productPermissionActions } from './productPermissionActions';

const NO_CHANGE = { error: null, isLoading: false, productPermissionGroupID: null };

productPermissionsReducer.add<typeof productPermissionActions>({
  GET_PRODUCT_PERMISSION_GROUPS_START: ({ permissionGroups }) => {
    permissionGroups.isLoading = true;
  },
  // The whole list is replaced, so ticks that were toggled but not saved are lost with a new load.
  GET_PRODUCT_PERMISSION_GROUPS_SUCCESS: (state, { wiredPermissionGroups: values }) => ({
    ...state,
    permissionGroups: { ...state.permissionGroups, isLoading: false, values },
  }),
  GET_PRODUCT_PERMISSION_GROUPS_FAIL: ({ permissionGroups }, { error }) => {
    permissionGroups.isLoading = false;
    permissionGroups.error = error;
  },
  // Null, not an empty list: the selector passes null on as "not loaded", while an empty list
  // means that there are no groups.
  RESET_PRODUCT_PERMISSION_GROUPS: ({ permissionGroups }) => {
    permissionGroups.values = null;
  },

  ADD_PRODUCT_PERMISSION_GROUP_START: ({ addPermissionGroup }) => {
    addPermissionGroup.isLoading = true;
  },
  // Also reached when a save stops halfway: the new group then goes to the front and the former
  // one stays in the list.
  ADD_PRODUCT_PERMISSION_GROUP_SUCCESS: (state, { productPermissionGroup: group }) => {
    const { values } = state.permissionGroups;
    return {
      ...state,
      addPermissionGroup: { ...state.addPermissionGroup, isLoading: false },
      permissionGroups: { ...state.permissionGroups, values: [group, ...(values ?? [])] },
    };
  },
  ADD_PRODUCT_PERMISSION_GROUP_FAIL: ({ addPermissionGroup }, { error }) => {
    addPermissionGroup.isLoading = false;
    addPermissionGroup.error = error;
  },

  TOGGLE_PRODUCT_FROM_PERMISSION_GROUP: ({ permissionGroups }, action) => {
    const { productID, productPermissionGroupID } = action;
    const group = permissionGroups.values?.find(({ id }) => id === productPermissionGroupID);
    if (!group) return;
    // The id stays as it was, although it names the products: 4-[3,5] without 5 holds [3] but is
    // still called 4-[3,5]. The thunks read from the id what was last saved, so it may change only
    // with a save.
    group.productIDs = group.productIDs.includes(productID)
      ? group.productIDs.filter((id) => id !== productID)
      : [...group.productIDs, productID];
  },

  REMOVE_PRODUCT_PERMISSION_GROUP_START: (state, { productPermissionGroupID }) => {
    state.removePermissionGroup = { ...NO_CHANGE, isLoading: true, productPermissionGroupID };
  },
  REMOVE_PRODUCT_PERMISSION_GROUP_SUCCESS: (state, { productPermissionGroupID }) => {
    const { permissionGroups } = state;
    state.removePermissionGroup = NO_CHANGE;
    permissionGroups.values =
      permissionGroups.values?.filter(({ id }) => id !== productPermissionGroupID) ?? null;
  },
  REMOVE_PRODUCT_PERMISSION_GROUP_FAIL: (state, { error }) => {
    state.removePermissionGroup = { ...NO_CHANGE, error };
  },

  SAVE_PRODUCT_PERMISSION_GROUP_START: (state, { productPermissionGroupID }) => {
    state.savePermissionGroup = { ...NO_CHANGE, isLoading: true, productPermissionGroupID };
  },
  // The order of the two tests in the filter matters. A save that changes nothing has oldId equal
  // to saved.id, and the group would vanish if only the second test were made. If 4-[3,5] becomes
  // 6-[3] while a 6-[3] is already listed, the listed one goes and the saved one stands where
  // 4-[3,5] was.
  SAVE_PRODUCT_PERMISSION_GROUP_SUCCESS: (state, action) => {
    const { oldProductPermissionGroupID: oldId, productPermissionGroup: saved } = action;
    // One that has become the same as another takes its place.
    const values = state.permissionGroups.values
      ?.filter(({ id }) => id === oldId || id !== saved.id)
      .map((group) => (group.id === oldId ? saved : group));
    return {
      ...state,
      permissionGroups: { ...state.permissionGroups, values: values ?? null },
      savePermissionGroup: NO_CHANGE,
    };
  },
  SAVE_PRODUCT_PERMISSION_GROUP_FAIL: (state, { error }) => {
    state.savePermissionGroup = { ...NO_CHANGE, error };
  },
});
