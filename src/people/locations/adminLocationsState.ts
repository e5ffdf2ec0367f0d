import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { HierarchyNode, HierarchyNodeType } from '../hierarchy/records';

/** A place in the administrators' list, with what they have added to it. */
export interface AdminLocation extends HierarchyNode {
  /** Who looks after the place. */
  readonly customLocations?: readonly UnknownRecord[];
  readonly note?: string;
}

interface AdminLocationList {
  readonly count: number;
  readonly next?: string | null;
  readonly previous?: string | null;
  readonly results: readonly AdminLocation[];
}

interface AdminLocationFilters {
  readonly searchText: string;
  /** Id of a type of place; -1 stands for all. */
  readonly type: number;
}

/** The administrators' list of places. */
export interface AdminLocationsState {
  readonly filters: AdminLocationFilters;
  readonly isLoading: boolean;
  readonly locations: AdminLocationList;
  readonly types: readonly HierarchyNodeType[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly adminLocations: AdminLocationsState;
  }
}

const INITIAL: AdminLocationsState = {
  filters: { searchText: '', type: -1 },
  isLoading: false,
  locations: { count: 0, results: [] },
  types: [],
};

/** Changes one entry of the list by its place in it. */
const changeEntry = (
  { locations }: AdminLocationsState,
  locationIndex: number,
  change: Partial<AdminLocation>,
): AdminLocationList => ({
  ...locations,
  results: locations.results.map((location, index) =>
    index === locationIndex ? { ...location, ...change } : location,
  ),
});

export const adminLocationsReducer = tableReducer<AdminLocationsState>(INITIAL, {
  ADMIN_LOCATIONS_START: startLoading,
  ADMIN_LOCATIONS_TYPES_START: startLoading,
  ADMIN_LOCATIONS_END: endLoading,
  ADMIN_LOCATIONS_TYPES_END: endLoading,
  ADMIN_LOCATIONS_SUCCESS: (state, action: Pick<AdminLocationsState, 'locations'>) => ({
    ...state,
    isLoading: false,
    locations: action.locations,
  }),
  ADMIN_LOCATIONS_TYPES_SUCCESS: (state, action: Pick<AdminLocationsState, 'types'>) => ({
    ...state,
    isLoading: false,
    types: action.types,
  }),
  ADMIN_LOCATIONS_SET_FILTER: (state, action: Pick<AdminLocationsState, 'filters'>) => ({
    ...state,
    filters: action.filters,
  }),
  ADMIN_CUSTOM_LOCATIONS_SUCCESS: (
    state,
    action: { readonly locationIndex: number; readonly locations: readonly UnknownRecord[] },
  ) => ({
    ...state,
    isLoading: false,
    locations: changeEntry(state, action.locationIndex, { customLocations: action.locations }),
  }),
  ADMIN_LOCATIONS_SET_NOTE: (
    state,
    action: { readonly locationIndex: number; readonly note: string },
  ) => ({ ...state, locations: changeEntry(state, action.locationIndex, { note: action.note }) }),
});

function startLoading(state: { isLoading: boolean }) {
  state.isLoading = true;
}

function endLoading(state: { isLoading: boolean }) {
  state.isLoading = false;
}
