/** What people are, by department: it decides what they may order, and which bundles they choose from. */
const ROLES: Readonly<Record<string, readonly string[]>> = {
  Designer: ['design'],
  Engineer: ['engineering'],
  Carpenter: ['workshop'],
  'IT specialist': ['it', 'helpdesk'],
  Office: [],
};

export const JOB_ROLES = Object.keys(ROLES).map((name, index) => ({
  id: 61 + index,
  name,
  url: `/api/qvruser/v0.1/job_role/${61 + index}/`,
}));

export function getJobRoleUrl(department: string): string {
  const role = JOB_ROLES.find(({ name }) => ROLES[name]?.includes(department)) ?? JOB_ROLES.at(-1);
  return role?.url ?? '';
}

export function getJobRoleName(url: string | null): string | undefined {
  // Whoever changes a record may send the whole address.
  return JOB_ROLES.find((role) => url?.endsWith(role.url))?.name;
}
