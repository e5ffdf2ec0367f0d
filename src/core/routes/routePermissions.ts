import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { appRoutes } from './appRoutes';
import { ROUTE_TABLE, type RouteKey } from './routeTable';

interface RoutePermission {
  /** Any one of these role groups opens the page and all below it. */
  readonly permissions: readonly string[];
  /** Whether even an administrator needs one of the groups. */
  readonly noFullPermissionForAdmin: boolean;
}

const CATALOG = ['ADMIN', 'CATALOG_MANAGER'];

/** Who may read reports. */
export const REPORT_ROLES = [
  'ADMIN',
  'HR_ADMIN',
  'IT_ADMIN',
  'FINANCE_ADMIN',
  'SECURITY_ADMIN',
  'FACILITIES_ADMIN',
  'MARKETING_ADMIN',
  'SALES_ADMIN',
  'CUSTOMER_SERVICE_ADMIN',
  'PAYROLL_ADMIN',
  'TELLWYN_ADMIN',
];

/** All kinds of administrators. */
export const EVERY_ADMIN_ROLE = [
  ...REPORT_ROLES,
  'COMPLIANCE_ADMIN',
  'FAQ_ADMIN',
  'LEGAL_ADMIN',
  'PROCUREMENT_ADMIN',
  'STUDENT_SERVICES_ADMIN',
  'TRAINING_ADMIN',
];

export const ROUTE_PERMISSIONS: { readonly [Key in RouteKey]?: RoutePermission } = {
  'admin.authentication': open('ADMIN'),
  'admin.bundle': open(...CATALOG),
  'admin.dpc': open(...CATALOG),
  'admin.faqsV2': open('ADMIN', 'FAQ_ADMIN', 'FAQ_EDITOR'),
  'admin.globalSettings': open('ADMIN'),
  'admin.integrations': open('ADMIN'),
  'admin.interactionsDashboard': open(...EVERY_ADMIN_ROLE),
  'admin.adminActivities.onboardingActivities': open(
    'ADMIN',
    'ONBOARD_SCHEDULER',
    'ACTIVITY_CREATOR',
  ),
  'admin.reports': open(...REPORT_ROLES),
  'admin.roleBundle': open(...CATALOG),
  'admin.serviceDepartment': open('ADMIN'),
  'admin.serviceTeams': open('ADMIN', 'SERVICE_LEAD'),
  'admin.storefrontDesigner': open(...CATALOG),
  'admin.users': open('ADMIN'),
  'app.announcements': open('ANNOUNCER'),
  'app.approvalsFeed': openForHoldersOnly('MANAGER', 'SERVICE_AGENT', 'SERVICE_LEAD'),
  'app.casesFeed': openForHoldersOnly('SERVICE_LEAD', 'SERVICE_AGENT'),
  'app.newHireProgress': open('MANAGER'),
  editor: open('ADMIN'),
};

/** Whether a person may open the page at the path. Nobody is refused before their record is known. */
export function canOpenPath(user: User | undefined, pathname: string): boolean {
  const permission = findPermission(pathname);
  return !permission || !user || isPermitted(user, permission);
}

/** The first page of the administration console that the signed-in person may open. */
export function getAdminLandingPath(state: RootState): string {
  const user = getCurrentUser(state);
  const dashboard = 'admin.interactionsDashboard';
  if (!user || user.is_admin) return appRoutes.genPath(dashboard);
  const isOpen = (key: RouteKey) => {
    const permission = ROUTE_PERMISSIONS[key];
    return permission !== undefined && isPermitted(user, permission);
  };
  // Some people have only a page further down.
  const furtherDown = (Object.keys(ROUTE_PERMISSIONS) as RouteKey[]).filter((key) =>
    key.startsWith('admin.'),
  );
  return appRoutes.genPath([...getChildKeys('admin'), ...furtherDown].find(isOpen) ?? dashboard);
}

/** The entry of the deepest route that the path names in plain segments, parameters aside. */
function findPermission(pathname: string): RoutePermission | undefined {
  let permission: RoutePermission | undefined;
  let key: RouteKey | undefined;
  for (const segment of pathname.split('/').slice(1)) {
    key = getChildKeys(key).find((child) => ROUTE_TABLE[child] === segment);
    if (!key) break;
    permission = ROUTE_PERMISSIONS[key] ?? permission;
  }
  return permission;
}

function isPermitted(user: User, { permissions, noFullPermissionForAdmin }: RoutePermission) {
  if (user.is_admin && !noFullPermissionForAdmin) return true;
  return permissions.some((group) => user.groups?.includes(group));
}

const childKeys = new Map<string, RouteKey[]>();
for (const key of Object.keys(ROUTE_TABLE) as RouteKey[]) {
  const parent = key.slice(0, Math.max(0, key.lastIndexOf('.')));
  childKeys.set(parent, [...(childKeys.get(parent) ?? []), key]);
}

function getChildKeys(parent: RouteKey | '' = ''): readonly RouteKey[] {
  return childKeys.get(parent) ?? [];
}

function open(...permissions: string[]): RoutePermission {
  return { permissions, noFullPermissionForAdmin: false };
}

function openForHoldersOnly(...permissions: string[]): RoutePermission {
  return { permissions, noFullPermissionForAdmin: true };
}
