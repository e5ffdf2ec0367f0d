import { tableReducer } from '#/core/store/tableReducer';
import type { hierarchySelectActions, locationHierarchyActions } from './hierarchyActions';
import type { HierarchyType } from './records';

/** Which parts of the trees of places and departments are loaded: each is asked for once. */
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

export const hierarchySelectReducer = tableReducer<
  HierarchySelectState,
  typeof hierarchySelectActions | typeof locationHierarchyActions
>(INITIAL, {
  HIERARCHY_SELECT_CACHE_ROOT_NODES: (state, action) => {
    add(state.rootNodesCache, action.hierarchyType);
  },
  HIERARCHY_SELECT_CACHE_CHILDREN_NODES: (state, action) => {
    add(state.childrenNodesCache, `${action.hierarchyType}:${action.parentID}`);
  },
  HIERARCHY_SELECT_CACHE_DEFAULT_SELECTED_NODE: (state, action) => {
    add(state.defaultSelectedNodeCache, `${action.hierarchyType}:${action.nodeID}`);
  },
  GET_CHILDREN_LOCATIONS_START: (state) => {
    state.leaftNodesPagination.isLoading = true;
  },
  GET_CHILDREN_LOCATIONS_SUCCESS: (state, { next }) => {
    state.leaftNodesPagination = { isLoading: false, next };
  },
  GET_CHILDREN_LOCATIONS_FAIL: (state) => {
    state.leaftNodesPagination.isLoading = false;
  },
});

function add<Key>(keys: Key[], key: Key): void {
  if (!keys.includes(key)) keys.push(key);
}
