const LOCATION = /user\.is_in_location\((\d+)\)/g;
const DEPARTMENT = /user\.is_in_department\((\d+)\)/g;
const JOB_ROLES = /user\.job_role_id in \[(\d+(?:,\d+)*)\]/;

type Ids = readonly number[];

/** What the console says about people in the rules of products: the ids of places, departments and job roles. */
export const productRuleExpression = {
  /** Nobody satisfies it. */
  FALSY_RULE: '1==2',

  /** Whoever is in one of the places, in one of the departments, and has one of the job roles. */
  toExpression: (locations: Ids, departments: Ids, jobRoles: Ids): string => {
    const parts = [
      joinTerms(sortIds(locations).map((id) => `user.is_in_location(${id})`)),
      joinTerms(sortIds(departments).map((id) => `user.is_in_department(${id})`)),
      jobRoles.length > 0 && `user.job_role_id in [${sortIds(jobRoles).join(',')}]`,
    ];
    return parts.filter(Boolean).join(' and ') || productRuleExpression.FALSY_RULE;
  },

  /** Three empty lists for a rule that says something else. */
  fromExpression: (text: string) => ({
    departments: [...text.matchAll(DEPARTMENT)].map(([, id]) => Number(id)),
    jobRoles: JOB_ROLES.exec(text)?.[1]?.split(',').map(Number) ?? [],
    locations: [...text.matchAll(LOCATION)].map(([, id]) => Number(id)),
  }),
};

export function sortIds(ids: Ids): number[] {
  return ids.toSorted((left, right) => left - right);
}

function joinTerms(terms: readonly string[]): string {
  return terms.length > 0 ? `(${terms.join(' or ')})` : '';
}
