/*
 * Builds the plain actions through which `adminLocationsThunks` reports its progress to the store.
 * A start action precedes the requests, a success action carries what was loaded, and an end
 * action follows a failed load.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { HierarchyNodeType } from '../hierarchy/records';
import './adminLocationsLateRules';
import type {
  AdminLocationFilters,
  AdminLocationList,
  LocationManager,
} from './adminLocationsState';

/** `locationIndex` is a place's position in the page of the list that was loaded last. */
export const adminLocationsActions = {
  getLocationsStart: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_START }),
  getLocationsSuccess: (locations: AdminLocationList) => ({
    type: ACTION_TYPES.ADMIN_LOCATIONS_SUCCESS,
    locations,
  }),
  // Also sent by `submitLocations` once both saves have settled, whether or not they worked.
  getLocationsEnd: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_END }),
  getTypesStart: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_START }),
  getTypesSuccess: (types: readonly HierarchyNodeType[]) => ({
    type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_SUCCESS,
    types,
  }),
  getTypesEnd: () => ({ type: ACTION_TYPES.ADMIN_LOCATIONS_TYPES_END }),
  updateFilters: (filters: AdminLocationFilters) => ({
    type: ACTION_TYPES.ADMIN_LOCATIONS_SET_FILTER,
    filters,
  }),
  // The thunks look the index up after the answer has arrived, as the page may have changed; it is
  // -1 if the place is no longer there.
  getCustomLocationsSuccess: (locations: readonly LocationManager[], locationIndex: number) => ({
    type: ACTION_TYPES.ADMIN_CUSTOM_LOCATIONS_SUCCESS,
    locations,
    locationIndex,
  }),
  updateLocationNotes: (note: string, locationIndex: number) => ({
    type: ACTION_TYPES.ADMIN_LOCATIONS_SET_NOTE,
    note,
    locationIndex,
  }),
};
