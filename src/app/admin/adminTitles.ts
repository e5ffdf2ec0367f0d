import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import type { RouteKey } from '#/core/routes/routeTable';
import type { MessageId } from '#/i18n/messageIds';

type TitleRow = readonly [key: RouteKey, title: MessageId, isExact?: 'exact'];

/** What the console calls its areas: the first row that matches counts, so pages stand before their area. */
const ADMIN_TITLES: readonly TitleRow[] = [
  ['admin.approvalRules', 'label.admin_title_approval_rules'],
  ['admin.dpc', 'label.admin_title_dpc'],
  ['admin.dashboard', 'label.dashboard'],
  ['admin.storefrontDesigner', 'label.admin_title_storefront_designer'],
  ['admin.bundle.new', 'label.admin_title_new_bundle', 'exact'],
  ['admin.bundle', 'label.admin_title_bundles'],
  ['admin.roleBundle.new', 'label.admin_title_new_role_bundle', 'exact'],
  ['admin.roleBundle', 'label.admin_title_role_bundles'],
  ['admin.adminActivities.offboarding', 'label.admin_activities_offboarding_title'],
  [
    'admin.adminActivities.onboardingActivities.templates',
    'label.admin_title_onboarding_activities_templates',
  ],
  [
    'admin.adminActivities.onboardingActivities.schedule',
    'label.admin_title_onboarding_activities_schedule',
  ],
  [
    'admin.adminActivities.onboardingActivities.performance',
    'label.admin_title_onboarding_activities_performance',
  ],
  ['admin.serviceDepartment', 'label.admin_title_service_department'],
  ['admin.serviceTeams', 'label.admin_title_service_teams'],
  ['admin.reports', 'label.admin_title_reports'],
  ['admin.locations', 'label.admin_title_locations'],
  ['admin.faqsV2', 'label.admin_faqs_v2'],
  ['admin.user_groups', 'label.admin_title_users'],
  ['admin.users', 'label.admin_title_users'],
  ['admin.integrations.csv', 'label.admin_title_csv_integration'],
  ['admin.integrations.service_now', 'label.admin_title_service_now_integration'],
  ['admin.integrations.okta', 'label.admin_title_okta_integration'],
  ['admin.integrations', 'label.admin_title_integrations'],
  ['admin.authentication', 'label.admin_title_authentication'],
  ['admin.globalSettings', 'label.admin_title_global_settings'],
  ['admin.adminInteractions', 'label.admin_title_interactions'],
  ['admin.interactionsDashboard', 'label.admin_title_interactions'],
  ['admin.knowledgeArticles', 'label.kb_dashboard', 'exact'],
  ['admin.knowledgeArticles.table', 'label.knowledge_articles', 'exact'],
  ['admin.knowledgeArticles.detail', 'label.knowledge_article_detail', 'exact'],
  ['admin.tickets', 'label.admin.tickets'],
];

export function findAdminTitle(pathname: string): MessageId | undefined {
  return ADMIN_TITLES.find(([key, , isExact]) =>
    matchPath(pathname, appRoutes.genFullPattern(key), isExact === 'exact'),
  )?.[1];
}
