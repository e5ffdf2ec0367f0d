import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { Tenant } from '#/core/tenant/records';
import type { User } from '#/core/users/records';
import { tenantActions } from '#/tenant/tenantActions';
import { TestServer } from '#/testing/TestServer';
import { findAdminTitle } from './adminTitles';
import { selectAdminNavigation } from './selectAdminNavigation';

interface Situation {
  readonly user: Partial<User>;
  readonly switches?: Readonly<Record<string, boolean>>;
  readonly ownGroups?: readonly string[];
}

function listMenu({ user, switches = {}, ownGroups = [] }: Situation): string {
  const store = createAppStore({ APIcall: new TestServer() });
  const person = { id: 5, is_active: true, user_state: 'MANAGER_CONFIRMED', ...user } as User;
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, person));
  const tenant = { id: 1, name: 'Acme', ui_config: { newFeature: switches } };
  store.dispatch(tenantActions.getTenantSuccess(tenant as unknown as Tenant));
  const groups = Object.fromEntries(ownGroups.map((name) => [name, name]));
  store.dispatch(tenantActions.loadUserGroupsSuccess(groups));
  return selectAdminNavigation(store.getState())
    .map((entry) => ('links' in entry ? `${entry.text}(${entry.links.length})` : entry.text))
    .join(' ')
    .replaceAll(/(label|console\.frame)\.(admin_title_)?/g, '');
}

const EVERYTHING =
  'interactions admin_faqs_v2 knowledge_articles dpc storefront_designer bundles role_bundles ' +
  'onboarding service_department service_teams users(2) integrations authentication reports locations global_settings';

test.each<[string, Situation, string]>([
  ['an administrator by flag', { user: { is_admin: true } }, EVERYTHING],
  [
    'an administrator whose company has turned something off',
    {
      user: { groups: ['ADMIN'] },
      switches: { activities: true, offboarding: false, reports: false, locations: false },
    },
    EVERYTHING.replace('onboarding', 'workflows(1)').replace(' reports locations', ''),
  ],
  [
    'somebody from People',
    { user: { groups: ['HR_ADMIN'] } },
    'interactions knowledge_articles reports',
  ],
  [
    'the same before the manager has confirmed',
    { user: { groups: ['HR_ADMIN'], user_state: '' } },
    '',
  ],
  [
    'a role group that the company does not have',
    { user: { groups: ['FAQ_ADMIN', 'SERVICE_LEAD'] }, ownGroups: ['ADMIN'] },
    'service_teams',
  ],
  ['an editor of FAQs, who gets there by link alone', { user: { groups: ['FAQ_EDITOR'] } }, ''],
])('the menu of %s', (_who, situation, menu) => {
  expect(listMenu(situation)).toBe(menu);
});

test.each([
  ['/admin/bundle/new', 'label.admin_title_new_bundle'],
  ['/admin/bundle/detail/5', 'label.admin_title_bundles'],
  ['/admin/users/user/5', 'label.admin_title_users'],
  ['/admin/integrations/azure', 'label.admin_title_integrations'],
  ['/admin/knowledge-articles/table', 'label.knowledge_articles'],
  ['/admin/sites', undefined],
])('%s is called %s', (path, title) => {
  expect(findAdminTitle(path)).toBe(title);
});
