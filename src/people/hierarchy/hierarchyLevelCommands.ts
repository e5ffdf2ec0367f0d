import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { hierarchySelectActions } from './hierarchyActions';
import { isLevelLoaded } from './hierarchySelectors';
import { selectLevel, type HierarchyTree } from './hierarchyTrees';
import type { HierarchyTreeNode } from './records';

const runningLoads = new WeakMap<ApiClient, Map<string, Promise<unknown>>>();

/** Load each part of a tree once, however many ask for it. What failed is asked for again by the next one. */
export const hierarchyLevelThunks = {
  /** Loads and gives the children of a node; without a node, the top of the tree. */
  loadLevel:
    (
      tree: HierarchyTree,
      parentID: number | null,
    ): Command<Promise<readonly HierarchyTreeNode[]>> =>
    async (dispatch, getState) => {
      const { type, thunks } = tree;
      if (!isLevelLoaded(getState(), type, parentID)) {
        await dispatch(
          parentID === null
            ? shareLoad(type, thunks.getRootNodes(), hierarchySelectActions.cacheRootNodes(type))
            : shareLoad(
                `${type}:${parentID}`,
                thunks.getChildrenNodes(parentID),
                hierarchySelectActions.cacheChildrenNodes(type, parentID),
              ),
        );
      }
      return selectLevel(getState(), tree, parentID);
    },

  /** Loads a node with everything above it. */
  loadPath:
    ({ type, thunks, selectNodes }: HierarchyTree, nodeID: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const state = getState();
      const key = `${type}:${nodeID}`;
      if (selectNodes(state)[nodeID]) return;
      if (state.hierarchySelect.defaultSelectedNodeCache.includes(key)) return;
      await dispatch(
        shareLoad(
          `path of ${key}`,
          thunks.getDefaultSelectedNode(nodeID),
          hierarchySelectActions.cacheDefaultSelectedNode(type, nodeID),
        ),
      );
    },
};

function shareLoad(
  key: string,
  load: Command<Promise<unknown>>,
  whenLoaded: UnknownAction,
): Command<Promise<unknown>> {
  return (dispatch, _getState, { APIcall }) => {
    const loads = runningLoads.get(APIcall) ?? new Map<string, Promise<unknown>>();
    runningLoads.set(APIcall, loads);
    const running = loads.get(key);
    if (running) return running;
    const started = dispatch(load)
      .then(() => dispatch(whenLoaded))
      .finally(() => loads.delete(key));
    loads.set(key, started);
    return started;
  };
}
