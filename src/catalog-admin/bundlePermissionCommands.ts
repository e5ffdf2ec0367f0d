import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { errorReporter } from '#/backend/errorReporter';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import type { BundlePermissions } from '#/catalog/records';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { getJobRolePermissionsOfBundle } from './bundlePermissionSelectors';
import { findJobRoleRule, findOwnRule, writeJobRoleRule } from './jobRoleRuleTexts';
import { jobRoleThunks } from './jobRoleCommands';
import type { EntityPermission, UserRule } from './records';
import { userRuleActions } from './userRuleActions';
import { createUserRule } from './userRuleCommands';

interface PermissionChange {
  readonly bundleID: number;
  /** Ids of all job roles that are to see the bundle. */
  readonly newValues: readonly number[];
}

/**
 * Which job roles see a bundle. The server keeps it as a rule for each job role, and a permission for each bundle that a
 * rule unlocks. The client tells of what fails.
 */
export const bundlePermissionThunks = {
  /** All that the choice of job roles needs. */
  loadBundleJobRoles: (): Command<Promise<void>> => async (dispatch) => {
    dispatch(bundleActions.loadBundleJobRolePermissionsStart());
    try {
      await dispatch(jobRoleThunks.getJobRoles());
      await dispatch(bundlePermissionThunks.getBundleJobRolePermissions());
      await dispatch(bundlePermissionThunks.loadUserRules());
      dispatch(bundleActions.loadBundleJobRolePermissionsSuccess());
    } catch (error) {
      dispatch(bundleActions.loadBundleJobRolePermissionsError());
      throw error;
    }
  },

  getBundleJobRolePermissions:
    (): Command<Promise<BundlePermissions>> =>
    async (dispatch, _getState, { APIcall }) => {
      const answer = await forExtras(APIcall).get<{
        readonly job_role_permissions?: BundlePermissions;
      }>({
        url: apiEndpoints.genPath('qvrUser.jobRoles.permissions'),
        query: { application: 'catalog', entity_type: 'qvrbundle', limit: 1000 },
        token: true,
      });
      const permissions = answer.body.job_role_permissions ?? {};
      dispatch(bundleActions.setBundleJobRolePermissions(permissions));
      return permissions;
    },

  loadUserRules:
    (): Command<Promise<readonly UserRule[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const { results } = await fetchList<UserRule>(forExtras(APIcall), {
        url: apiEndpoints.genPath('qvrRbac.userRules'),
        query: { limit: 1000 },
        token: true,
      });
      dispatch(userRuleActions.setUserRules(results));
      return results;
    },

  /** Lets the people of one more job role see a bundle. */
  addBundlePermission:
    ({ bundleID, newValues }: PermissionChange): Command<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch(bundleActions.loadBundleJobRolePermissionsStart());
      try {
        const known = Object.values(getJobRolePermissionsOfBundle(getState(), bundleID));
        const added = newValues.filter((roleId) => !known.some(({ id }) => id === roleId));
        const [roleId] = added;
        if (roleId === undefined || added.length > 1) {
          throw new Error('One role at the time, cannot create more than 1');
        }
        await dispatch(grantBundle(bundleID, await dispatch(findOrCreateRule(roleId))));
      } catch (error) {
        dispatch(endChange());
        throw error;
      }
      dispatch(bundlePermissionThunks.loadBundleJobRoles()).catch(passOver);
    },

  /** Hides a bundle from the people of a job role. False: no permission of theirs was found, and they go on seeing it. */
  removeBundlePermission:
    ({ bundleID, newValues }: PermissionChange): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      const permissions = Object.entries(getJobRolePermissionsOfBundle(getState(), bundleID));
      const [name = ''] = permissions.find(([, { id }]) => !newValues.includes(id)) ?? [];
      const rule = findJobRoleRule(name, selectEntityList(getState(), 'userRules'));
      dispatch(bundleActions.loadBundleJobRolePermissionsStart());
      try {
        // Two quick presses once made two of them.
        const found = rule ? await dispatch(findPermissions(rule.id, bundleID)) : [];
        for (const { url } of found) await forChanges(APIcall).del({ url, token: true });
        dispatch(endChange());
        return found.length > 0;
      } catch (error) {
        dispatch(endChange());
        throw error;
      }
    },
};

/** Shows these job roles a bundle that was just created: first all rules that are missing, then the permissions. */
export function grantNewBundle(
  bundleID: number,
  roleIds: readonly number[],
): Command<Promise<void>> {
  return async (dispatch) => {
    const rules: UserRule[] = [];
    for (const roleId of roleIds) rules.push(await dispatch(findOrCreateRule(roleId)));
    for (const rule of rules) await dispatch(grantBundle(bundleID, rule));
  };
}

/** Whatever came of a change: the field shows what the server holds, and can be used again. */
function endChange(): Command {
  return (dispatch) => {
    dispatch(bundleActions.loadBundleJobRolePermissionsError());
    dispatch(bundlePermissionThunks.loadBundleJobRoles()).catch(passOver);
  };
}

function findOrCreateRule(roleId: number): Command<Promise<UserRule>> {
  return async (dispatch, getState) => {
    const role = selectEntity(getState(), 'jobRoles', roleId);
    if (!role) throw new Error('job role not loaded');
    const known = findOwnRule(role.name, selectEntityList(getState(), 'userRules'));
    return known ?? dispatch(createUserRule(writeJobRoleRule(role.name)));
  };
}

function grantBundle(bundleID: number, rule: UserRule): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const permission: Omit<EntityPermission, 'id' | 'url'> = {
      entity_app_label: 'catalog',
      entity_model: 'qvrbundle',
      entity_filter: { id: bundleID },
      obj_permissions: ['catalog.view_qvrbundle'],
      rule: rule.url,
    };
    const url = apiEndpoints.genPath('qvrRbac.entityPermissions');
    await forChanges(APIcall).post({ url, data: permission, token: true });
  };
}

function findPermissions(
  ruleID: number,
  bundleID: number,
): Command<Promise<readonly EntityPermission[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const query = {
      rule: ruleID,
      entity_model: 'qvrbundle',
      entity_app_label: 'catalog',
      entity_filter: JSON.stringify({ id: bundleID }),
    };
    const url = apiEndpoints.genPath('qvrRbac.entityPermissions');
    const { results } = await fetchList<EntityPermission>(APIcall, { url, query, token: true });
    if (results.length !== 1) {
      errorReporter.report('permission removal failed', { bundleID, query, results, ruleID });
    }
    return results;
  };
}
