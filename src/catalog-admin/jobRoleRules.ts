import type { UnknownRecord } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';

interface JobRoles {
  readonly jobRoles: readonly UnknownRecord[];
}

export const jobRoleRules = entityRules<UnknownRecord>({
  GET_JOB_ROLES_SUCCESS: (roles, { jobRoles }: JobRoles) => putRecords(roles, jobRoles),
  GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: (roles, { jobRoles }: JobRoles) =>
    putRecords(roles, jobRoles),
});

/** What decides who may order something, such as everybody in a job role. */
export const userRuleRules = entityRules<UnknownRecord>({
  USER_RULES_SUCCESS: (rules, { userRules }: { readonly userRules: readonly UnknownRecord[] }) =>
    putRecords(rules, userRules),
});
