import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** The administrators' list of places. */
export interface AdminLocationsState {
  readonly filters: {
    readonly searchText: string;
    /** Id of a type of place; -1 stands for all. */
    readonly type: number;
  };
  readonly isLoading: boolean;
  readonly locations: { readonly count: number; readonly results: readonly UnknownRecord[] };
  readonly types: readonly UnknownRecord[];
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

export const adminLocationsReducer = tableReducer<AdminLocationsState>(INITIAL, {});
