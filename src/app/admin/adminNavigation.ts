import { EVERY_ADMIN_ROLE, REPORT_ROLES } from '#/core/routes/routePermissions';
import type { RouteKey } from '#/core/routes/routeTable';
import type { MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import type { MessageId } from '#/i18n/messageIds';
import type { IconName } from '#/ui/kit/icons';

export interface AdminNavLink extends MenuPermissionEntry {
  readonly text: MessageId;
  readonly icon?: IconName;
  readonly route: RouteKey;
  /** Of the address. */
  readonly params?: { readonly page: number };
}

export interface AdminNavGroup extends MenuPermissionEntry {
  readonly text: MessageId;
  readonly icon?: IconName;
  readonly links: readonly AdminNavLink[];
}

export type AdminNavEntry = AdminNavLink | AdminNavGroup;

const ADMIN = { permissions: ['ADMIN'] };
const CATALOG = { permissions: ['ADMIN', 'CATALOG_MANAGER'] };
const ACTIVITIES = { permissions: ['ADMIN', 'ONBOARD_SCHEDULER', 'ACTIVITY_CREATOR'] };
const EVERY_ADMIN = { permissions: EVERY_ADMIN_ROLE };

const ONBOARDING: AdminNavLink = {
  text: 'console.frame.onboarding',
  icon: 'tasks',
  route: 'admin.adminActivities.onboardingActivities',
  web_menu: 'onboardingActivities',
  ...ACTIVITIES,
};

const WORKFLOWS: AdminNavGroup = {
  text: 'console.frame.workflows',
  icon: 'tasks',
  web_menu: 'adminActivities',
  ...ACTIVITIES,
  links: [
    { ...ONBOARDING, icon: undefined },
    {
      text: 'console.frame.offboarding',
      route: 'admin.adminActivities.offboarding',
      web_menu: 'offboarding',
      ...ACTIVITIES,
    },
  ],
};

/** The console's menu, before anything is left out of it. Companies with activities have both kinds in one group. */
export function listAdminNavEntries({
  hasActivities,
}: {
  readonly hasActivities: boolean;
}): readonly AdminNavEntry[] {
  return [
    {
      text: 'label.admin_title_interactions',
      icon: 'chat',
      route: 'admin.interactionsDashboard',
      ...EVERY_ADMIN,
    },
    {
      text: 'label.admin_faqs_v2',
      icon: 'help circle',
      route: 'admin.faqsV2',
      permissions: ['ADMIN', 'FAQ_ADMIN'],
    },
    {
      text: 'label.knowledge_articles',
      icon: 'book',
      route: 'admin.knowledgeArticles',
      ...EVERY_ADMIN,
    },
    { text: 'label.admin_title_dpc', icon: 'list layout', route: 'admin.dpc', ...CATALOG },
    {
      text: 'label.admin_title_storefront_designer',
      icon: 'shop',
      route: 'admin.storefrontDesigner',
      ...CATALOG,
    },
    { text: 'label.admin_title_bundles', icon: 'box', route: 'admin.bundle', ...CATALOG },
    {
      text: 'label.admin_title_role_bundles',
      icon: 'briefcase',
      route: 'admin.roleBundle',
      ...CATALOG,
    },
    hasActivities ? WORKFLOWS : ONBOARDING,
    {
      text: 'label.admin_title_service_department',
      icon: 'building',
      route: 'admin.serviceDepartment',
      web_menu: 'serviceDepartment',
      ...ADMIN,
    },
    {
      text: 'label.admin_title_service_teams',
      icon: 'group',
      route: 'admin.serviceTeams',
      web_menu: 'serviceTeams',
      permissions: ['ADMIN', 'SERVICE_LEAD'],
    },
    {
      text: 'label.admin_title_users',
      icon: 'users',
      ...ADMIN,
      links: [
        { text: 'console.frame.user_list', route: 'admin.users_v2', ...ADMIN },
        { text: 'label.groups', route: 'admin.user_groups', ...ADMIN },
      ],
    },
    {
      text: 'label.admin_title_integrations',
      icon: 'plug',
      route: 'admin.integrations',
      ...ADMIN,
    },
    { text: 'console.frame.authentication', icon: 'key', route: 'admin.authentication', ...ADMIN },
    {
      text: 'label.admin_title_reports',
      icon: 'chart bar',
      route: 'admin.reports.list',
      params: { page: 1 },
      web_menu: 'reports',
      permissions: REPORT_ROLES,
    },
    {
      text: 'label.admin_title_locations',
      icon: 'location',
      route: 'admin.locations.list',
      params: { page: 1 },
      web_menu: 'locations',
      ...ADMIN,
    },
    {
      text: 'label.admin_title_global_settings',
      icon: 'configure',
      route: 'admin.globalSettings',
      ...ADMIN,
    },
  ];
}
