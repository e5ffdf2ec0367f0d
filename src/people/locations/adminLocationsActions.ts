import { ACTION_TYPES } from '#/core/actionTypes';
import type { HierarchyNodeType } from '../hierarchy/records';

export const adminLocationsActions = {
  getTypesStart: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_START }),
  getTypesSuccess: (types: readonly HierarchyNodeType[]) => ({
    type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_SUCCESS,
    types,
  }),
  getTypesEnd: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_END }),
};
