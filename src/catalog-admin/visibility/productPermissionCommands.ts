import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { readFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import type { HierarchyNode } from '#/people/hierarchy/records';
import type { ProductPermissionGroup } from '../productPermissionsState';
import type { EntityPermission, UserRule } from '../records';
import { createUserRule } from '../userRuleCommands';
import { productPermissionActions } from './productPermissionActions';
import { productRuleExpression, sortIds } from './productRuleExpression';

type Ids = readonly number[];

const QUIETLY = { token: true, preventShowError: true } as const;

/** Only one product's groups are shown at a time. */
const shownGroups = new NewestLoad();

/**
 * Who may see a product. The server keeps a rule about people, and for each rule one permission that lists all products
 * which it unlocks. A group is a rule with those of its products that belong to the product shown. Nobody is ever let in
 * by a change that stops halfway: a restriction goes only when its successor holds.
 */
export const productPermissionThunks = {
  /** The groups of a product, or of all its variants. The page says itself when they don't come. */
  getProductPermissionGroups:
    (productIDs: Ids): Command<Promise<'dropped' | undefined>> =>
    async (dispatch) => {
      dispatch(productPermissionActions.getGroupsStart());
      try {
        const found = await shownGroups.begin(dispatch(fetchGroups(productIDs)));
        if (found === 'dropped') return found;
        const { departments, groups, locations } = found;
        dispatch(productPermissionActions.getGroupsSuccess(groups, locations, departments));
        return undefined;
      } catch (error) {
        dispatch(productPermissionActions.getGroupsFail(readFailure(error)));
        throw error;
      }
    },

  /** A group without people: from now on only those of other groups see the product. */
  addProductPermissionGroup:
    (productID: number): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(productPermissionActions.addGroupStart());
      try {
        const rule = await dispatch(findOrCreateRule(productRuleExpression.FALSY_RULE));
        const permissions = await dispatch(fetchPermissions(rule.id));
        if (listProducts(permissions).includes(productID)) {
          const id = permissions.at(-1)?.id;
          throw new Error(`Products [${productID}] are already covered by entity permission ${id}`);
        }
        await dispatch(changeProducts(rule.id, (ids) => [...ids, productID]));
        dispatch(productPermissionActions.addGroupSuccess(createGroup(rule, [productID])));
      } catch (error) {
        dispatch(productPermissionActions.addGroupFail(readFailure(error)));
        throw error;
      }
    },

  removeProductPermissionGroup:
    (groupID: string): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(productPermissionActions.removeGroupStart(groupID));
      try {
        const { onlyHere, ruleID } = dispatch(readGroup(groupID));
        await dispatch(changeProducts(ruleID, (ids) => without(ids, onlyHere)));
        dispatch(productPermissionActions.removeGroupSuccess(groupID));
      } catch (error) {
        dispatch(productPermissionActions.removeGroupFail(readFailure(error)));
        throw error;
      }
    },

  /**
   * Gives the products of a group to the people of another rule. "both": they see them now, but the former people could
   * not be shut out. Then each stands as a group of its own.
   */
  saveProductPermissionGroup:
    (groupID: string, expression: string): Command<Promise<'both' | 'saved'>> =>
    async (dispatch, getState) => {
      const { values } = getState().productPermissions.permissionGroups;
      const { productIDs = [] } = values?.find(({ id }) => id === groupID) ?? {};
      if (productIDs.length === 0) {
        await dispatch(productPermissionThunks.removeProductPermissionGroup(groupID));
        return 'saved';
      }
      const before = dispatch(readGroup(groupID));
      let saved: ProductPermissionGroup | undefined;
      dispatch(productPermissionActions.saveGroupStart(groupID));
      try {
        const rule = await dispatch(findOrCreateRule(expression));
        const isSameRule = rule.id === before.ruleID;
        await dispatch(
          changeProducts(rule.id, (ids) => [
            ...(isSameRule ? without(ids, before.onlyHere) : ids),
            ...productIDs,
          ]),
        );
        saved = createGroup(rule, productIDs);
        if (!isSameRule) {
          await dispatch(changeProducts(before.ruleID, (ids) => without(ids, before.onlyHere)));
        }
        dispatch(productPermissionActions.saveGroupSuccess(groupID, saved));
        return 'saved';
      } catch (error) {
        if (saved) dispatch(productPermissionActions.addGroupSuccess(saved));
        dispatch(productPermissionActions.saveGroupFail(readFailure(error)));
        if (saved) return 'both';
        throw error;
      }
    },
};

function fetchGroups(productIDs: Ids): Command<
  Promise<{
    readonly departments: readonly HierarchyNode[];
    readonly groups: readonly ProductPermissionGroup[];
    readonly locations: readonly HierarchyNode[];
  }>
> {
  return async (dispatch, _getState, { APIcall }) => {
    const known = await Promise.all(
      productIDs.map(async (productID) => {
        const path = 'qvrCatalog.products.instance.permissionGroups';
        const url = apiEndpoints.genPath(path, { productID });
        const { body } = await APIcall.get<{ readonly groups?: Ids }>({
          url,
          query: { brief: 'yes' },
          ...QUIETLY,
        });
        return { productID, groups: body.groups ?? [] };
      }),
    );
    const groupIDs = [...new Set(known.flatMap(({ groups: ids }) => ids))];
    const all = await Promise.all(
      groupIDs.map(async (permissionGroupID) => {
        const path = 'qvrRbac.permissionGroups.instance.rule';
        const url = apiEndpoints.genPath(path, { permissionGroupID });
        const rule = readRecord(await APIcall.get<UserRule>({ url, ...QUIETLY }));
        const opened = known.filter(({ groups: ids }) => ids.includes(permissionGroupID));
        const group = createGroup(
          rule,
          opened.map(({ productID }) => productID),
        );
        return isOurs(rule.rule, group) ? group : [];
      }),
    );
    const groups = all.flat();
    const [locations, departments] = await Promise.all([
      dispatch(
        fetchNodes(
          groups.flatMap(({ parsedRule }) => parsedRule.locations),
          (locationID) => apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }),
        ),
      ),
      dispatch(
        fetchNodes(
          groups.flatMap(({ parsedRule }) => parsedRule.departments),
          (departmentID) => apiEndpoints.genPath('qvrUser.department.instance', { departmentID }),
        ),
      ),
    ]);
    return { departments, groups, locations };
  };
}

/** Other parts of the console open products by rules of their own. */
function isOurs(rule: string, { parsedRule }: ProductPermissionGroup): boolean {
  const { departments, jobRoles, locations } = parsedRule;
  return (
    departments.length + jobRoles.length + locations.length > 0 ||
    rule === productRuleExpression.FALSY_RULE
  );
}

/** Places or departments with all that they lie in: pickers know only what hangs on a whole tree. */
function fetchNodes(
  ids: Ids,
  getUrl: (id: number) => string,
): Command<Promise<readonly HierarchyNode[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const asked = new Set<number>();
    const nodes: HierarchyNode[] = [];
    const climb = async (id: number | null | undefined): Promise<void> => {
      if (!id || asked.has(id)) return;
      asked.add(id);
      try {
        const node = readRecord(await APIcall.get<HierarchyNode>({ url: getUrl(id), ...QUIETLY }));
        nodes.push(node);
        await climb(node.parent);
      } catch (error) {
        // Deleted since: the rest of the rule can still be seen and changed.
        if (!isHttpFailure(error) || error.status !== 404) throw error;
      }
    };
    await Promise.all(ids.map(climb));
    return nodes;
  };
}

function findOrCreateRule(text: string): Command<Promise<UserRule>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrRbac.userRules');
    const { results } = await fetchList<UserRule>(APIcall, {
      url,
      query: { rule: text },
      token: true,
    });
    return results[0] ?? dispatch(createUserRule(text));
  };
}

/** What a rule unlocks. There should be one at most; a change that stopped halfway leaves two. */
function fetchPermissions(ruleID: number): Command<Promise<readonly EntityPermission[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrRbac.userRules.instance.entityFilters', {
      userRuleID: ruleID,
    });
    const { results } = await fetchList<EntityPermission>(APIcall, {
      url,
      query: { app: 'catalog', entity: 'qvrproduct' },
      token: true,
    });
    if (results.length > 1) {
      console.warn(
        `Rule ${ruleID} has ${results.length} entity permissions; 0 or 1 entity permissions were expected. This is a permissions data issue.`,
      );
    }
    return results;
  };
}

/** Puts a new permission in the place of the old one: first the new one, so that the products never stand open. */
function changeProducts(ruleID: number, change: (productIDs: Ids) => Ids): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const old = await dispatch(fetchPermissions(ruleID));
    const before = listProducts(old);
    const after = [...new Set(change(before))];
    const isSame = after.length === before.length && after.every((id) => before.includes(id));
    if (isSame && old.length < 2) return;
    if (after.length > 0) {
      const permission: Omit<EntityPermission, 'id' | 'url'> = {
        entity_app_label: 'catalog',
        entity_model: 'qvrproduct',
        entity_filter: { pk__in: after },
        obj_permissions: ['catalog.view_qvrproduct'],
        rule: apiEndpoints.genPath('qvrRbac.userRules.instance', { userRuleID: ruleID }),
      };
      const url = apiEndpoints.genPath('qvrRbac.entityPermissions');
      await forChanges(APIcall).post({ url, data: permission, token: true });
    }
    // What only repeats the new one does no harm, and goes with the next change.
    const isHarmless = before.every((id) => after.includes(id));
    for (const { id: entityPermissionID } of old) {
      const path = 'qvrRbac.entityPermissions.instance';
      const url = apiEndpoints.genPath(path, { entityPermissionID });
      const call = { url, token: true, preventShowError: isHarmless };
      const removed = forChanges(APIcall).del(call);
      await (isHarmless ? removed.catch(passOver) : removed);
    }
  };
}

function listProducts(permissions: readonly EntityPermission[]): Ids {
  return permissions.flatMap(({ entity_filter: filter }) =>
    'pk__in' in filter ? filter.pk__in : [],
  );
}

function without(ids: Ids, others: Ids): Ids {
  return ids.filter((id) => !others.includes(id));
}

function createGroup({ id: ruleID, rule }: UserRule, productIDs: Ids): ProductPermissionGroup {
  return {
    id: `${ruleID}-[${sortIds(productIDs).join(',')}]`,
    productIDs,
    parsedRule: { ...productRuleExpression.fromExpression(rule), ruleID },
  };
}

/** What a group was when it was last saved. Of its products, those that no other group of the same rule holds, too. */
function readGroup(groupID: string): Command<{ readonly onlyHere: Ids; readonly ruleID: number }> {
  return (_dispatch, getState) => {
    const { productIDs, ruleID } = readGroupID(groupID);
    const { values } = getState().productPermissions.permissionGroups;
    const others = (values ?? []).flatMap(({ id }) => {
      const other = readGroupID(id);
      return id !== groupID && other.ruleID === ruleID ? other.productIDs : [];
    });
    return { onlyHere: without(productIDs, others), ruleID };
  };
}

function readGroupID(groupID: string) {
  const [ruleID, ...productIDs] = groupID.match(/\d+/g) ?? [];
  return { productIDs: productIDs.map(Number), ruleID: Number(ruleID) };
}
