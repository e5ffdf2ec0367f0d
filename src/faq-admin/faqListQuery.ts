import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { Query } from '#/backend/http/httpTypes';
import type { RootState } from '#/core/store/rootState';
import { getTeamDepartment } from '#/service-desk/records';

/** The newest change comes first. */
export const NEWEST_FIRST = '-sys_date_updated';

/** Which questions a list shows; whatever isn't named here means all. */
export interface FaqChoice {
  readonly applicationEID?: string | null;
  /** "active" or "inactive". */
  readonly display?: unknown;
  /** "true" or "false". */
  readonly reviewed?: unknown;
  /** "vtn" for the platform's own, "customer" for the company's. */
  readonly source?: unknown;
}

export function writeFaqFilter({
  applicationEID,
  display,
  reviewed,
  source,
}: FaqChoice): string | undefined {
  const terms = new FilterQueryBuilder();
  if (display === 'active') terms.isTrue('active');
  if (display === 'inactive') terms.isFalse('active');
  if (reviewed === 'true') terms.isTrue('is_reviewed');
  if (reviewed === 'false') terms.isFalse('is_reviewed');
  if (source === 'vtn') terms.isTrue('is_protected');
  if (source === 'customer') terms.isFalse('is_protected');
  if (applicationEID) terms.equalTo('application', applicationEID);
  return terms.asQueryString() || undefined;
}

export function writeExpiration(expiration: unknown): Query {
  if (expiration === 'Expiring in 7 days') return { expires_in: 7 };
  if (expiration === 'Expiring in 30 days') return { expires_in: 30 };
  return expiration === 'Expired' ? { expired: true } : {};
}

export function writeAttributes(category?: string, department?: string): string | undefined {
  const pairs = [
    category && `task_category_type=${category}`,
    department && `service_department_type=${department}`,
  ];
  return pairs.filter(Boolean).join('&') || undefined;
}

/** What the platform calls the category and the department that a list is about. */
export function findListKinds(
  { cases, caseMgmt }: RootState,
  { categoryID, departmentID }: { categoryID?: unknown; departmentID?: unknown },
): { readonly category?: string; readonly department?: string } {
  const category = cases.taskCategoryResults.find(({ eid }) => eid && eid === categoryID);
  const found = { category: category?.classification_name };
  const id = Number.parseInt(String(departmentID), 10);
  if (Number.isNaN(id)) return found;
  // Without teams nobody could say which department is meant, and the list would show all.
  if (caseMgmt.myServiceTeams.length === 0) throw new Error('No Service Teams');
  const department = caseMgmt.myServiceTeams.map(getTeamDepartment).find((one) => one?.id === id);
  return { ...found, department: department?.service_department };
}
