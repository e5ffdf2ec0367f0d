/*
 * Ties each of the two trees to its selectors, its thunks and the field that names a node's type,
 * so that pickers can work with either through one shape. The selectors only read what the store
 * holds; loading goes through `thunks`, and loaded nodes then show up in `selectRoots` and
 * `selectNodes`.
 */
import type { RootState } from '#/core/store/rootState';
import { departmentHierarchyThunks, locationHierarchyThunks } from './hierarchyCommands';
import {
  getDepartmentsTree,
  getLocationsTree,
  selectDepartmentsById,
  selectLocationsById,
} from './hierarchySelectors';
import {
  HIERARCHY_TYPES,
  type HierarchyTreeNode,
  type HierarchyType,
  type NodesByID,
  type TypeNameField,
} from './records';

/** What pickers and displays need to know of one of the trees. */
export interface HierarchyTree {
  readonly type: HierarchyType;
  readonly typeNameField: TypeNameField;
  readonly selectRoots: (state: RootState) => readonly HierarchyTreeNode[] | undefined;
  readonly selectNodes: (state: RootState) => NodesByID;
  readonly thunks: Pick<
    typeof departmentHierarchyThunks,
    'getChildrenNodes' | 'getDefaultSelectedNode' | 'getRootNodes'
  >;
}

export const LOCATION_TREE: HierarchyTree = {
  type: HIERARCHY_TYPES.LOCATIONS,
  typeNameField: 'location_type_name',
  selectRoots: getLocationsTree,
  selectNodes: selectLocationsById,
  thunks: locationHierarchyThunks,
};

export const DEPARTMENT_TREE: HierarchyTree = {
  type: HIERARCHY_TYPES.DEPARTMENTS,
  typeNameField: 'department_type_name',
  selectRoots: getDepartmentsTree,
  selectNodes: selectDepartmentsById,
  thunks: departmentHierarchyThunks,
};

/** What is loaded of the children of a node; without a node, of the top of the tree. */
export function selectLevel(
  state: RootState,
  { selectRoots, selectNodes }: HierarchyTree,
  parentID: number | null,
): readonly HierarchyTreeNode[] {
  // An empty result doesn't prove that there are no children: an unknown parent, or one whose
  // children aren't loaded, gives the same.
  const nodes = parentID === null ? selectRoots(state) : selectNodes(state)[parentID]?.children;
  return nodes ?? EMPTY;
}

/**
 * One shared array, so that repeated calls return the same reference and a store subscriber sees
 * no change.
 */
const EMPTY: readonly HierarchyTreeNode[] = [];
