import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { Query } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { HierarchyNode, HierarchyNodeType, TypeNameField } from './records';

type Nodes = readonly HierarchyNode[];

interface LoadActions {
  readonly start: () => { type: string };
  readonly success: (nodes: Nodes) => { type: string };
  readonly fail: () => { type: string };
}

interface HierarchyConfig {
  readonly nodesCollectionEndpoint: 'qvrPlaces.locations' | 'qvrUser.department';
  readonly nodeTypeEndpoint: 'qvrPlaces.types' | 'qvrUser.departmentType';
  readonly getNodeUrl: (nodeID: number) => string;
  readonly typeNameField: TypeNameField;
  readonly getRootNodes: LoadActions;
  readonly getChildrenNodes: LoadActions;
  readonly getDefaultSelectedNode: LoadActions;
}

/** A level comes in one piece, unless it is larger still. */
const LEVEL_LIMIT = 1000;

/** The commands that load a tree piece by piece. Pickers use `hierarchyLevelThunks`, which load each piece once. */
export function createHierarchyThunks({
  nodesCollectionEndpoint,
  nodeTypeEndpoint,
  getNodeUrl,
  typeNameField,
  ...actions
}: HierarchyConfig) {
  const loadNodes = (query: {
    readonly limit?: number;
    readonly roots?: 'yes';
    readonly qvr_filters?: string;
  }) => loadAll<HierarchyNode>(nodesCollectionEndpoint, query);

  const getTypesList = () => loadAll<HierarchyNodeType>(nodeTypeEndpoint);

  /** The server may return nodes as roots that belong further down. */
  const dropStrays =
    (roots: Nodes): Command<Promise<Nodes>> =>
    async (dispatch) => {
      const firstTyped = roots.findIndex((node) => node[typeNameField]);
      const expected = roots[firstTyped]?.[typeNameField];
      const stray = roots.findLast(
        (node, index) => index > firstTyped && node[typeNameField] !== expected,
      );
      if (!stray) return roots;
      const path = stray.url?.split(apiEndpoints.getDomain()).at(-1);
      console.error(
        `Warning: the node ${path} is returned as a root but with a wrong type ('${stray[typeNameField]}' instead of '${expected}')`,
      );
      const topType = (await dispatch(getTypesList())).find(({ parent }) => !parent);
      if (!topType) throw new Error('There is no type without a parent.');
      return roots.filter((node) => node[typeNameField] === topType.name);
    };

  return {
    getTypesList,

    getRootNodes: (): Command<Promise<Nodes>> => async (dispatch) => {
      const { start, success, fail } = actions.getRootNodes;
      dispatch(start());
      try {
        const roots = await dispatch(loadNodes({ limit: LEVEL_LIMIT, roots: 'yes' }));
        const kept = await dispatch(dropStrays(roots));
        dispatch(success(kept));
        return kept;
      } catch (error) {
        dispatch(fail());
        throw error;
      }
    },

    getChildrenNodes:
      (parentID: number): Command<Promise<Nodes>> =>
      async (dispatch) => {
        const { start, success, fail } = actions.getChildrenNodes;
        dispatch(start());
        try {
          const qvr_filters = encodeURI(`parent__EQ=${parentID}`);
          const children = await dispatch(loadNodes({ qvr_filters, limit: LEVEL_LIMIT }));
          dispatch(success(children));
          return children;
        } catch (error) {
          dispatch(fail());
          throw error;
        }
      },

    /** The node and everything above it, the node first. */
    getDefaultSelectedNode:
      (nodeID: number): Command<Promise<Nodes>> =>
      async (dispatch, _getState, { APIcall }) => {
        const { start, success, fail } = actions.getDefaultSelectedNode;
        dispatch(start());
        try {
          const chain: HierarchyNode[] = [];
          let nextID: number | null | undefined = nodeID;
          while (nextID) {
            const url = getNodeUrl(nextID);
            const call = { url, token: true };
            const node = readRecord(await forExtras(APIcall).get<HierarchyNode>(call));
            chain.push(node);
            nextID = node.parent;
          }
          dispatch(success(chain));
          return chain;
        } catch (error) {
          dispatch(fail());
          throw error;
        }
      },

    getByID: (id: number) => loadNodes({ qvr_filters: encodeURI(`id__EQ=${id}`) }),
    getByCode: (code: string) => loadNodes({ qvr_filters: encodeURI(`code__EQ=${code}`) }),
  };
}

function loadAll<Row>(
  endpoint: HierarchyConfig['nodesCollectionEndpoint' | 'nodeTypeEndpoint'],
  query?: Query,
): Command<Promise<readonly Row[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(endpoint);
    const rows = await fetchWholeList<Row>(forExtras(APIcall), { url, query, token: true });
    if (rows === 'dropped') throw new Error('The session has ended.');
    return rows;
  };
}
