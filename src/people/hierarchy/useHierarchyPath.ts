import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { hierarchyLevelThunks } from './hierarchyLevelCommands';
import { findPath } from './hierarchySelectors';
import type { HierarchyTree } from './hierarchyTrees';

/**
 * Where a place or a department stands, for views that know only its id: the nodes from the top of the tree down to it.
 * Loads them when they are missing; the list is empty until they are there, and stays so when they can't be loaded.
 *
 * `const { path, isLoading } = useHierarchyPath(LOCATION_TREE, locationID);`
 */
export function useHierarchyPath(tree: HierarchyTree, nodeID: number | null | undefined) {
  const dispatch = useAppDispatch();
  const nodes = useAppSelector(tree.selectNodes);
  const [settledID, setSettledID] = useState<number>();
  useEffect(() => {
    if (!nodeID) return;
    let isCurrent = true;
    const settle = () => isCurrent && setSettledID(nodeID);
    dispatch(hierarchyLevelThunks.loadPath(tree, nodeID)).then(settle, settle);
    return () => {
      isCurrent = false;
    };
  }, [dispatch, tree, nodeID]);

  const path = findPath(nodes, nodeID);
  const isLoading = Boolean(nodeID) && path.length === 0 && settledID !== nodeID;
  return { path, isLoading };
}
