import { tableReducer } from '#/core/store/tableReducer';
import type { HierarchyNode, HierarchyNodeType } from '../hierarchy/records';

/** Somebody who looks after a place, and in which role. */
export interface LocationManager {
  readonly id: number;
  /** What the role is called. */
  readonly label: string;
  readonly user: number | null;
  readonly user_full_name?: string | null;
  /** Id of the place. */
  readonly location: number;
}

/** A place in the administrators' list, with what they have added to it. */
export interface AdminLocation extends HierarchyNode {
  readonly customLocations?: readonly LocationManager[];
  readonly note?: string | null;
}

export interface AdminLocationList {
  readonly count: number;
  readonly next?: string | null;
  readonly previous?: string | null;
  /** The page that was loaded last. */
  readonly results: readonly AdminLocation[];
}

export interface AdminLocationFilters {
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

/** Its rules come with the commands: see `adminLocationsLateRules`. */
export const adminLocationsReducer = tableReducer<AdminLocationsState>({
  filters: { searchText: '', type: -1 },
  isLoading: false,
  locations: { count: 0, results: [] },
  types: [],
});
