import type { UserRule } from './records';

const ROLE_NAME = 'user.job_role.name';

/** The rule that admits the people of one job role, and nobody else. */
export function writeJobRoleRule(roleName: string): string {
  // A quote in the name must not end the text.
  return `${ROLE_NAME} == ${JSON.stringify(roleName)}`;
}

/** The rule of this job role alone. Only to such a rule may something be granted: others admit more people, or fewer. */
export function findOwnRule(roleName: string, rules: readonly UserRule[]): UserRule | undefined {
  const name = JSON.stringify(roleName);
  return rules.find(({ rule }) => OWN_RULE.exec(rule)?.[1] === name);
}

const OWN_RULE = /^\s*user\.job_role\.name\s*==\s*(".*")\s*$/;

/** The rule by which a job role sees things: its own, or else the first one that names it. */
export function findJobRoleRule(
  roleName: string,
  rules: readonly UserRule[],
): UserRule | undefined {
  return (
    findOwnRule(roleName, rules) ??
    rules.find(({ rule }) => {
      const start = rule.indexOf(ROLE_NAME);
      return start >= 0 && rule.includes(`"${roleName}"`, start + ROLE_NAME.length);
    })
  );
}
