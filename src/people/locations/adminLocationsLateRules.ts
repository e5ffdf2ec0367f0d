/*
 * Gives adminLocationsReducer its rules. Loading the list and loading the types share one
 * isLoading flag; the list, the types and the filters are replaced whole, while managers and a
 * note go into a single place on the loaded page, found by its position there.
 */
import type { adminLocationsActions } from './adminLocationsActions';
import { adminLocationsReducer } from './adminLocationsState';

adminLocationsReducer.add<typeof adminLocationsActions>({
  ADMIN_LOCATIONS_START: startLoading,
  ADMIN_LOCATIONS_TYPES_START: startLoading,
  ADMIN_LOCATIONS_END: endLoading,
  ADMIN_LOCATIONS_TYPES_END: endLoading,
  ADMIN_LOCATIONS_SUCCESS: (state, { locations }) => ({ ...state, isLoading: false, locations }),
  ADMIN_LOCATIONS_TYPES_SUCCESS: (state, { types }) => ({ ...state, isLoading: false, types }),
  ADMIN_LOCATIONS_SET_FILTER: (state, { filters }) => ({ ...state, filters }),
  ADMIN_CUSTOM_LOCATIONS_SUCCESS: (state, { locationIndex, locations }) => {
    // A position beyond the loaded page gives undefined, and the managers are dropped; loading
    // ends all the same.
    const location = state.locations.results[locationIndex];
    if (location) location.customLocations = [...locations];
    state.isLoading = false;
  },
  ADMIN_LOCATIONS_SET_NOTE: (state, { locationIndex, note }) => {
    const location = state.locations.results[locationIndex];
    if (location) location.note = note;
  },
});

function startLoading(state: { isLoading: boolean }) {
  state.isLoading = true;
}

function endLoading(state: { isLoading: boolean }) {
  state.isLoading = false;
}
