import { expect, test } from 'vitest';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { findRow } from '#/core/routes/pageTable';
import { canOpenPath } from '#/core/routes/routePermissions';
import type { RouteKey } from '#/core/routes/routeTable';
import type { Tenant } from '#/core/tenant/records';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { tenantActions } from '#/tenant/tenantActions';
import { TestServer } from '#/testing/TestServer';
import { ADMIN_PAGES } from './admin/adminPages';
import { selectAdminNavigation } from './admin/selectAdminNavigation';
import { createAppStore } from './createAppStore';
import { LIST_PAGES } from './layout/columns/listPages';
import { isEntryOffered } from './layout/navigation/isEntryOffered';
import { MAIN_ENTRIES, MORE_ENTRIES } from './layout/navigation/navigationEntries';

/**
 * Who sees and may open what: ● finds it in a menu, ○ comes there by its address alone, · is sent away.
 * Behind many a ○ the server refuses the data.
 */
const ROLES = `
                                               nobody special
                                               | MANAGER
                                               | | SERVICE_AGENT
                                               | | | SERVICE_LEAD
                                               | | | | ANNOUNCER
                                               | | | | | CATALOG_MANAGER
                                               | | | | | | ONBOARD_SCHEDULER
                                               | | | | | | | FAQ_ADMIN
                                               | | | | | | | | FAQ_EDITOR
                                               | | | | | | | | | HR_ADMIN
                                               | | | | | | | | | | ADMIN
app.toDo                                       ● ● ● ● ● ● ● ● ● ● ●
app.directory                                  ● ● ● ● ● ● ● ● ● ● ●
app.messages.navigation.scoped                 ● ● ● ● ● ● ● ● ● ● ●
app.approvalsFeed                              ● ● ● ● ● ● ● ● ● ● ●
app.casesFeed                                  · · ● ● · · · · · · ·
app.requests                                   ● ● ● ● ● ● ● ● ● ● ●
app.equipment                                  ● ● ● ● ● ● ● ● ● ● ●
app.catalog                                    ● ● ● ● ● ● ● ● ● ● ●
app.announcements                              · · · · ● · · · · · ●
app.newHireProgress                            · ● · · · · · · · · ○
app.aboutTellwyn                               ● ● ● ● ● ● ● ● ● ● ●
admin                                          ○ ○ ○ ● ○ ● ● ● ● ● ●
admin.interactionsDashboard                    · · · · · · · ● · ● ●
admin.faqsV2                                   · · · · · · · ● ○ · ●
admin.knowledgeArticles                        ○ ○ ○ ○ ○ ○ ○ ● ○ ● ●
admin.dpc                                      · · · · · ● · · · · ●
admin.storefrontDesigner                       ○ ○ ○ ○ ○ ● ○ ○ ○ ○ ●
admin.bundle                                   ○ ○ ○ ○ ○ ● ○ ○ ○ ○ ●
admin.roleBundle                               ○ ○ ○ ○ ○ ● ○ ○ ○ ○ ●
admin.adminActivities.onboardingActivities     · · · · · · ● · · · ●
admin.adminActivities.offboarding              · · · · · · ● · · · ●
admin.serviceDepartment                        ○ ○ ○ ○ ○ ○ ○ ○ ○ ○ ●
admin.serviceTeams                             ○ ○ ○ ● ○ ○ ○ ○ ○ ○ ●
admin.users_v2                                 · · · · · · · · · · ●
admin.user_groups                              · · · · · · · · · · ●
admin.integrations                             · · · · · · · · · · ●
admin.authentication                           · · · · · · · · · · ●
admin.reports.list                             · · · · · · · · · ● ●
admin.locations.list                           · · · · · · · · · · ●
admin.globalSettings                           · · · · · · · · · · ●
`;

const PAGES = [...LIST_PAGES, ...ADMIN_PAGES];

test('which role sees and may open what', () => {
  const [, ...lines] = ROLES.split('\n');
  const roles = lines
    .filter((line) => line.startsWith(' '))
    .map((line) => line.replace(/[ |]+/, ''));
  const places = lines.flatMap((line) => /^[\w.]+/.exec(line) ?? []) as RouteKey[];
  const columns = roles.map((role) => judge(role, places));
  const drawn = places.map(
    (place, at) => `${place.padEnd(47)}${columns.map((marks) => marks[at]).join(' ')}`,
  );
  expect(drawn).toEqual(lines.filter((line) => /^\w/.test(line)));
});

/** What somebody with one role finds at each place. */
function judge(role: string, places: readonly RouteKey[]): string[] {
  const store = createAppStore({ APIcall: new TestServer() });
  const isAdmin = role === 'ADMIN';
  const me: User = { id: 5, user_state: 'MANAGER_CONFIRMED', groups: [role], is_admin: isAdmin };
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, me));
  store.dispatch(tenantActions.getTenantSuccess(COMPANY));
  const state = store.getState();
  const user = getCurrentUser(state) ?? me;
  const situation = { user, flags: getTenantFeatureFlags(state), isMobileDevice: false };
  const offered = [
    ...[...MAIN_ENTRIES, ...MORE_ENTRIES].filter((entry) => isEntryOffered(entry, situation)),
    ...selectAdminNavigation(state).flatMap((entry) => ('links' in entry ? entry.links : entry)),
  ].map(({ route }) => route);

  return places.map((place) => {
    const path = appRoutes.genPath(place, { page: 1 } as never);
    const guard = findGuard(path);
    const isOpen = !guard || canOpenPath(user, guard);
    if (offered.includes(place)) return isOpen ? '●' : 'offered, but refused';
    return isOpen ? '○' : '·';
  });
}

/** The path whose role groups count there; nothing for a page that is open to everybody. */
function findGuard(path: string): string | undefined {
  const row = findRow(PAGES, path);
  if (row?.redirect) {
    return findGuard(appRoutes.genPath(row.redirect.key, row.redirect.params as never));
  }
  if (!row?.isPermissionsProtected) return undefined;
  return row.guardedAs ? appRoutes.genPath(row.guardedAs) : path;
}

const COMPANY = {
  id: 1,
  name: 'Acme',
  ui_config: { newFeature: { activities: true }, displayMenu: { casesMainMenu: true } },
} as unknown as Tenant;
