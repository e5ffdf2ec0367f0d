import { createSelector } from '@reduxjs/toolkit';
import type { EntityTable } from '#/core/entities/entityRecords';
import type { RootState } from '#/core/store/rootState';
import type { HierarchyNode, HierarchyTreeNode, HierarchyType, NodesByID } from './records';

type Select<Result> = (state: RootState) => Result;
type Trees = readonly HierarchyTreeNode[];

/** The nodes without a parent, each with all that is loaded below it. */
export function createNodeTreeSelector(
  selectNodes: Select<EntityTable<HierarchyNode> | undefined>,
): Select<Trees | undefined> {
  return createSelector([selectNodes], (nodes) => {
    if (!nodes) return undefined;
    const find = (ids: readonly (number | string)[]) =>
      ids.map((id) => nodes.entities[id]).filter((node) => node !== undefined);
    const grow = (node: HierarchyNode): HierarchyTreeNode => {
      const ids = node.children?.map((child) => (typeof child === 'number' ? child : child.id));
      return {
        ...node,
        ...(ids && { isLeaf: ids.length === 0 }),
        children: find(ids ?? []).map(grow),
      };
    };
    return find(nodes.ids)
      .filter(({ parent }) => !parent)
      .map(grow);
  });
}

/** Every node of the trees by its id. */
export function createFlatNodeMapSelector(
  selectTrees: Select<Trees | undefined>,
): Select<NodesByID> {
  return createSelector([selectTrees], (trees = []) => {
    const nodes: Record<number, HierarchyTreeNode> = {};
    const enter = (node: HierarchyTreeNode) => {
      nodes[node.id] = node;
      node.children.forEach(enter);
    };
    trees.forEach(enter);
    return nodes;
  });
}

export const getLocationsTree = createNodeTreeSelector(({ entities }) => entities.locations);
export const getDepartmentsTree = createNodeTreeSelector(({ entities }) => entities.departments);
export const selectLocationsById = createFlatNodeMapSelector(getLocationsTree);
export const selectDepartmentsById = createFlatNodeMapSelector(getDepartmentsTree);

/** Whether all children of a node are there; without a node, whether the top of the tree is. */
export function isLevelLoaded(
  { hierarchySelect }: RootState,
  type: HierarchyType,
  parentID: number | null,
): boolean {
  return parentID === null
    ? hierarchySelect.rootNodesCache.includes(type)
    : hierarchySelect.childrenNodesCache.includes(`${type}:${parentID}`);
}

/** The nodes from the top of the tree down to one; empty while that isn't loaded. */
export function findPath(
  nodes: NodesByID,
  nodeID: number | null | undefined,
): readonly HierarchyTreeNode[] {
  const node = nodeID ? nodes[nodeID] : undefined;
  return node ? [...findPath(nodes, node.parent), node] : [];
}
