/*
 * Keeps loaded job roles and user rules in their entity tables, handing the records of each
 * success action to `putRecords`.
 */
import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';
import type { jobRoleActions } from './jobRoleActions';
import type { JobRole, UserRule } from './records';
import type { userRuleActions } from './userRuleActions';

export const jobRoleRules = entityRules<JobRole, typeof jobRoleActions>({
  GET_JOB_ROLES_SUCCESS: (roles, { jobRoles }) => putRecords(roles, jobRoles),
  // Takes only the roles from this action; its `allBundles` are left aside here.
  GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: (roles, { jobRoles }) => putRecords(roles, jobRoles),
});

export const userRuleRules = entityRules<UserRule, typeof userRuleActions>({
  USER_RULES_SUCCESS: (rules, { userRules }) => putRecords(rules, userRules),
});
