import { tableReducer } from '#/core/store/tableReducer';

type HierarchyType = 'DEPARTMENTS' | 'LOCATIONS';

/** Which parts of the trees of places and departments have been asked for, each once. */
export interface HierarchySelectState {
  /** Keys such as "LOCATIONS:12": the children of place 12. */
  readonly childrenNodesCache: readonly string[];
  /** Keys of the same form: the way from the top down to that node. */
  readonly defaultSelectedNodeCache: readonly string[];
  /** The list of places without children. */
  readonly leaftNodesPagination: { readonly isLoading: boolean; readonly next: string | null };
  readonly rootNodesCache: readonly HierarchyType[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly hierarchySelect: HierarchySelectState;
  }
}

const INITIAL: HierarchySelectState = {
  childrenNodesCache: [],
  defaultSelectedNodeCache: [],
  leaftNodesPagination: { isLoading: false, next: null },
  rootNodesCache: [],
};

export const hierarchySelectReducer = tableReducer<HierarchySelectState>(INITIAL, {});
