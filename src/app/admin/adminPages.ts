import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import { registerPages } from '#/core/routes/preloadPages';
import type { RouteKey } from '#/core/routes/routeTable';
import { AdminLanding } from './AdminLanding';

const FIRST_PAGE = { page: 1 };

/** What an address lacks when it leads to an FAQ. Left out, the longer address would match the same row again. */
const NO_FAQ_FILTER = { departmentID: 0, categoryID: 0, intentSearch: 0, applicationEID: 0 };

const NOTHING_HERE: PageRow = {
  page: lazyPage(() => import('#/app/layout/columns/UnknownPage'), 'UnknownPage'),
};

const KEYWORDS: PageRow = {
  page: lazyPage(() => import('#/reports/keywords/KeywordReportPage'), 'KeywordReportPage'),
};

const LOCATION: PageRow = {
  page: lazyPage(
    () => import('#/people/locations/detail/AdminLocationDetail'),
    'AdminLocationDetail',
  ),
};

// Lists of people and of things share these steps.
const CSV_FILE: PageRow = {
  page: lazyPage(() => import('#/integrations/csv/mapping/CsvChooseFileStep'), 'CsvChooseFileStep'),
};

const CSV_FIELDS: PageRow = {
  page: lazyPage(() => import('#/integrations/csv/mapping/CsvMapFieldsStep'), 'CsvMapFieldsStep'),
};

const CSV_PREVIEW: PageRow = {
  page: lazyPage(
    () => import('#/integrations/csv/mapping/CsvMappingPreviewStep'),
    'CsvMappingPreviewStep',
  ),
};

/**
 * Every page of the administration console; the first row that matches is shown. Those that aren't guarded here are
 * open to everybody who is signed in: there the server refuses the data.
 */
export const ADMIN_PAGES: readonly PageRow[] = [
  open('admin', { page: AdminLanding }),
  leadOn('admin.dpc', 'admin.dpc.list', FIRST_PAGE),
  // Links from elsewhere may know the reference catalog by this name.
  { path: '/admin/rud/detail/:productID', redirect: { key: 'admin.dpc.detail' } },
  { path: '/admin/rud', redirect: { key: 'admin.dpc.list', params: FIRST_PAGE } },
  guarded('admin.dpc.list', {
    page: lazyPage(() => import('#/catalog-admin/reference/AdminDPCList'), 'AdminDPCList'),
  }),
  frame(
    'admin.dpc.detail',
    [
      guarded('admin.dpc.detail', {
        page: lazyPage(
          () => import('#/catalog-admin/reference/ReferenceSpecifications'),
          'ReferenceSpecifications',
        ),
      }),
      guarded('admin.dpc.detail.family', {
        page: lazyPage(
          () => import('#/catalog-admin/reference/ReferenceFamily'),
          'ReferenceFamily',
        ),
      }),
      NOTHING_HERE,
    ],
    {
      page: lazyPage(() => import('#/catalog-admin/reference/AdminDPCDetail'), 'AdminDPCDetail'),
    },
  ),
  guarded('admin.knowledgeArticles', {
    page: lazyPage(() => import('#/faq-admin/dashboard/KBDashboard'), 'KBDashboard'),
  }),
  guarded('admin.knowledgeArticles.table', {
    page: lazyPage(
      () => import('#/faq-admin/articles/list/KnowledgeArticlesPage'),
      'KnowledgeArticlesPage',
    ),
  }),
  guarded('admin.knowledgeArticles.detail', {
    page: lazyPage(
      () => import('#/faq-admin/articles/detail/KnowledgeArticlesDetail'),
      'KnowledgeArticlesDetail',
    ),
  }),
  guarded('admin.users_v2', {
    page: lazyPage(() => import('#/people/users/list/UsersListPage'), 'UsersListPage'),
  }),
  guarded('admin.users_v2.addUser', {
    page: lazyPage(() => import('#/people/users/add/AddUserPage'), 'AddUserPage'),
  }),
  guarded('admin.users_v2.editUser', {
    page: lazyPage(() => import('#/people/users/edit/EditUserPage'), 'EditUserPage'),
  }),
  leadOn('admin.locations', 'admin.locations.list', FIRST_PAGE),
  guarded('admin.locations.list', {
    guardedAs: 'admin.users',
    page: lazyPage(
      () => import('#/people/locations/list/AdminLocationsList'),
      'AdminLocationsList',
    ),
  }),
  // One page for both, so that it stays while somebody begins to edit.
  guarded('admin.locations.view', { ...LOCATION, guardedAs: 'admin.users' }),
  guarded('admin.locations.edit', { ...LOCATION, guardedAs: 'admin.users' }),
  leadOn('admin.reports', 'admin.reports.list', FIRST_PAGE),
  guarded('admin.reports.list', {
    page: lazyPage(() => import('#/reports/pages/list/ReportsListPage'), 'ReportsListPage'),
  }),
  guarded('admin.reports.view', {
    page: lazyPage(() => import('#/reports/pages/view/ReportViewPage'), 'ReportViewPage'),
  }),
  guarded('admin.reports.grid', {
    page: lazyPage(() => import('#/reports/topics/ReportGridPage'), 'ReportGridPage'),
  }),
  guarded('admin.reports.custom', KEYWORDS),
  guarded('admin.reports.survey', {
    page: lazyPage(() => import('#/reports/surveys/SurveyReportPage'), 'SurveyReportPage'),
  }),
  guarded('admin.reports.custom.entity', KEYWORDS),
  guarded('admin.faqsV2.new', {
    page: lazyPage(() => import('#/faq-admin/create/NewFaqPage'), 'NewFaqPage'),
  }),
  leadOn('admin.faqsV2.detail', 'admin.faqsV2.detail.responses', NO_FAQ_FILTER),
  frame(
    'admin.faqsV2.detail',
    [
      open('admin.faqsV2.detail.responses', {
        page: lazyPage(
          () => import('#/faq-admin/record/answers/FaqResponsesPage'),
          'FaqResponsesPage',
        ),
      }),
      open('admin.faqsV2.detail.matching', {
        page: lazyPage(() => import('#/faq-admin/matching/FaqMatchingTab'), 'FaqMatchingTab'),
      }),
      open('admin.faqsV2.detail.info', {
        page: lazyPage(() => import('#/faq-admin/record/info/FaqInfoTab'), 'FaqInfoTab'),
      }),
    ],
    {
      page: lazyPage(() => import('#/faq-admin/record/FaqDetailPage'), 'FaqDetailPage'),
    },
  ),
  leadOn('admin.faqsV2', 'admin.faqsV2.list', FIRST_PAGE),
  leadOn('admin.faq', 'admin.faqsV2.list', FIRST_PAGE),
  frame(
    'admin.faqsV2',
    [
      open('admin.faqsV2.list', {
        page: lazyPage(() => import('#/faq-admin/list/AdminFaqsList'), 'AdminFaqsList'),
      }),
      open('admin.faqsV2.topics', {
        page: lazyPage(() => import('#/faq-admin/topics/AdminFaqsTopics'), 'AdminFaqsTopics'),
      }),
    ],
    {
      page: lazyPage(() => import('#/faq-admin/frame/AdminFaqsFrame'), 'AdminFaqsFrame'),
    },
  ),
  guarded('admin.adminInteractions', {
    page: lazyPage(
      () => import('#/reports/drilldown/viewer/AdminInteractionsPage'),
      'AdminInteractionsPage',
    ),
  }),
  guarded('admin.adminInteractions.interactionChannel', {
    page: lazyPage(
      () => import('#/reports/drilldown/viewer/AdminConversationViewer'),
      'AdminConversationViewer',
    ),
  }),
  guarded('admin.integrations', {
    page: lazyPage(() => import('#/integrations/hub/AdminIntegrations'), 'AdminIntegrations'),
  }),
  // This frame and the one for SharePoint choose their first tab themselves.
  frame(
    'admin.integrations.confluence',
    [
      open('admin.integrations.confluence.contentSync', {
        page: lazyPage(
          () => import('#/integrations/contentSync/confluence/ConfluenceContentSync'),
          'ConfluenceContentSync',
        ),
      }),
      open('admin.integrations.confluence.connectionSettings', {
        page: lazyPage(
          () => import('#/integrations/contentSync/confluence/ConfluenceCredentialsForm'),
          'ConfluenceCredentialsForm',
        ),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/integrations/frames/IntegrationConfluence'),
        'IntegrationConfluence',
      ),
    },
  ),
  guarded('admin.integrations.azure', {
    page: lazyPage(() => import('#/integrations/auth/azure/AzureAccountPage'), 'AzureAccountPage'),
  }),
  tabs(
    'admin.integrations.email',
    'admin.integrations.email.primary',
    [
      open('admin.integrations.email.primary', {
        page: lazyPage(
          () => import('#/integrations/email/primary/PrimaryEmailAccountForm'),
          'PrimaryEmailAccountForm',
        ),
      }),
      open('admin.integrations.email.case', {
        page: lazyPage(
          () => import('#/integrations/email/inboxes/AgentInboxesPage'),
          'AgentInboxesPage',
        ),
      }),
    ],
    {
      page: lazyPage(() => import('#/integrations/frames/IntegrationEmail'), 'IntegrationEmail'),
    },
  ),
  tabs(
    'admin.integrations.csv',
    'admin.integrations.csv.history',
    [
      open('admin.integrations.csv.history', {
        page: lazyPage(
          () => import('#/integrations/csv/history/CsvImportHistory'),
          'CsvImportHistory',
        ),
      }),
      open('admin.integrations.csv.schedule', {
        page: lazyPage(
          () => import('#/integrations/csv/schedules/CsvSchedulesPage'),
          'CsvSchedulesPage',
        ),
      }),
      {
        key: 'admin.integrations.csv.mapping',
        page: lazyPage(
          () => import('#/integrations/csv/mapping/CsvMappingWizardFrame'),
          'CsvMappingWizardFrame',
        ),
        pages: [
          leadOn('admin.integrations.csv.mapping', 'admin.integrations.csv.mapping.people'),
          {
            key: 'admin.integrations.csv.mapping.people',
            page: lazyPage(
              () => import('#/integrations/csv/mapping/CsvMappingSteps'),
              'CsvPeopleMappingFrame',
            ),
            pages: [
              open('admin.integrations.csv.mapping.people', CSV_FILE),
              open('admin.integrations.csv.mapping.people.hierarchyDepartment', {
                page: lazyPage(
                  () => import('#/integrations/csv/mapping/HierarchyStep'),
                  'CsvDepartmentHierarchyStep',
                ),
              }),
              open('admin.integrations.csv.mapping.people.hiearchyLocation', {
                page: lazyPage(
                  () => import('#/integrations/csv/mapping/HierarchyStep'),
                  'CsvLocationHierarchyStep',
                ),
              }),
              open('admin.integrations.csv.mapping.people.mapFields', CSV_FIELDS),
              open('admin.integrations.csv.mapping.people.mapPreview', CSV_PREVIEW),
            ],
          },
          {
            key: 'admin.integrations.csv.mapping.asset',
            page: lazyPage(
              () => import('#/integrations/csv/mapping/CsvMappingSteps'),
              'CsvMappingSteps',
            ),
            pages: [
              open('admin.integrations.csv.mapping.asset', CSV_FILE),
              open('admin.integrations.csv.mapping.asset.mapFields', CSV_FIELDS),
              open('admin.integrations.csv.mapping.asset.mapPreview', CSV_PREVIEW),
            ],
          },
        ],
      },
      open('admin.integrations.csv.upload', {
        page: lazyPage(() => import('#/integrations/csv/upload/CsvUploadPage'), 'CsvUploadPage'),
      }),
    ],
    {
      page: lazyPage(() => import('#/integrations/frames/IntegrationCSV'), 'IntegrationCSV'),
    },
  ),
  tabs(
    'admin.integrations.service_now',
    'admin.integrations.service_now.connection',
    [
      open('admin.integrations.service_now.connection', {
        page: lazyPage(
          () => import('#/integrations/servicenow/connection/SnowConnectionSettings'),
          'SnowConnectionSettings',
        ),
      }),
      open('admin.integrations.service_now.contentSync', {
        page: lazyPage(
          () => import('#/integrations/contentSync/ServiceNowContentSync'),
          'ServiceNowContentSync',
        ),
      }),
      open('admin.integrations.service_now.products', {
        page: lazyPage(
          () => import('#/integrations/servicenow/mapping/SnowCategoryMapping'),
          'SnowCategoryMapping',
        ),
      }),
      open('admin.integrations.service_now.incidents', {
        page: lazyPage(
          () => import('#/integrations/servicenow/incidents/SnowIncidentCategories'),
          'SnowIncidentCategories',
        ),
      }),
      open('admin.integrations.service_now.updates', {
        page: lazyPage(
          () => import('#/integrations/servicenow/updates/SnowUpdateSets'),
          'SnowUpdateSets',
        ),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/integrations/frames/IntegrationServicenow'),
        'IntegrationServicenow',
      ),
    },
  ),
  tabs(
    'admin.integrations.okta',
    'admin.integrations.okta.account',
    [
      open('admin.integrations.okta.account', {
        page: lazyPage(() => import('#/integrations/auth/okta/OktaAccountPage'), 'OktaAccountPage'),
      }),
    ],
    {
      page: lazyPage(() => import('#/integrations/frames/IntegrationOkta'), 'IntegrationOkta'),
    },
  ),
  tabs(
    'admin.integrations.teams',
    'admin.integrations.teams.connectionSettings',
    [
      open('admin.integrations.teams.connectionSettings', {
        page: lazyPage(
          () => import('#/integrations/teams/TeamsConnectionSettings'),
          'TeamsConnectionSettings',
        ),
      }),
      open('admin.integrations.teams.homeTab', {
        page: lazyPage(
          () => import('#/integrations/teams/TeamsHomeTabSettings'),
          'TeamsHomeTabSettings',
        ),
      }),
    ],
    {
      page: lazyPage(() => import('#/integrations/frames/IntegrationTeams'), 'IntegrationTeams'),
    },
  ),
  guarded('admin.interactionsDashboard', {
    page: lazyPage(
      () => import('#/reports/dashboard/page/InteractionsDashboard'),
      'InteractionsDashboard',
    ),
  }),
  guarded('admin.interactionsDashboard.drillDown', {
    page: lazyPage(() => import('#/reports/drilldown/InteractionsTable'), 'InteractionsTable'),
  }),
  guarded('admin.interactionsDashboard.drillDown.details', {
    page: lazyPage(
      () => import('#/reports/drilldown/details/InteractionDetails'),
      'InteractionDetails',
    ),
  }),
  leadOn('admin.storefrontDesigner', 'admin.storefrontDesigner.list', FIRST_PAGE),
  open('admin.storefrontDesigner.list', {
    page: lazyPage(
      () => import('#/catalog-admin/storefront/list/AdminCatalogList'),
      'AdminCatalogList',
    ),
  }),
  {
    key: 'admin.storefrontDesigner.detail',
    page: lazyPage(
      () => import('#/catalog-admin/storefront/detail/AdminCatalogDetail'),
      'AdminCatalogDetail',
    ),
  },
  open('admin.storefrontDesigner.new', {
    page: lazyPage(
      () => import('#/catalog-admin/storefront/new/AdminCatalogNew'),
      'AdminCatalogNew',
    ),
  }),
  leadOn('admin.bundle', 'admin.bundle.list', FIRST_PAGE),
  open('admin.bundle.list', {
    page: lazyPage(() => import('#/catalog-admin/bundles/list/AdminBundleList'), 'AdminBundleList'),
  }),
  open('admin.bundle.detail', {
    page: lazyPage(
      () => import('#/catalog-admin/bundles/detail/AdminBundleDetail'),
      'AdminBundleDetail',
    ),
  }),
  open('admin.bundle.new', {
    page: lazyPage(() => import('#/catalog-admin/bundles/new/AdminNewBundle'), 'AdminNewBundle'),
  }),
  leadOn('admin.roleBundle', 'admin.roleBundle.list', FIRST_PAGE),
  open('admin.roleBundle.list', {
    page: lazyPage(
      () => import('#/catalog-admin/bundles/list/AdminBundleList'),
      'AdminRoleBundleList',
    ),
  }),
  open('admin.roleBundle.detail', {
    page: lazyPage(
      () => import('#/catalog-admin/bundles/detail/AdminBundleDetail'),
      'AdminRoleBundleDetail',
    ),
  }),
  open('admin.roleBundle.new', {
    page: lazyPage(
      () => import('#/catalog-admin/bundles/new/AdminNewBundle'),
      'AdminNewRoleBundle',
    ),
  }),
  {
    key: 'admin.user_groups',
    guardedAs: 'admin.users',
    isPermissionsProtected: true,
    page: lazyPage(() => import('#/people/groups/list/UserGroupsPage'), 'UserGroupsPage'),
  },
  leadOn('admin.adminActivities', 'admin.adminActivities.onboardingActivities'),
  tabs(
    'admin.adminActivities.offboarding',
    'admin.adminActivities.offboarding.templates',
    [
      open('admin.adminActivities.offboarding.templates', {
        page: lazyPage(
          () => import('#/onboarding/templates/OffboardingTemplatesPage'),
          'OffboardingTemplatesPage',
        ),
      }),
      open('admin.adminActivities.offboarding.schedule', {
        path: '/admin/admin-activities/offboarding/schedule',
        page: lazyPage(
          () => import('#/onboarding/offboarding/OffboardingScheduleList'),
          'OffboardingScheduleList',
        ),
      }),
      open('admin.adminActivities.offboarding.schedule', {
        page: lazyPage(
          () => import('#/onboarding/offboarding/OffboardingSchedulePage'),
          'OffboardingSchedulePage',
        ),
      }),
      open('admin.adminActivities.offboarding.performance', {
        page: lazyPage(
          () => import('#/onboarding/performance/OffboardingPerformancePage'),
          'OffboardingPerformancePage',
        ),
      }),
    ],
    {
      guardedAs: 'admin.adminActivities.onboardingActivities',
      page: lazyPage(
        () => import('#/onboarding/frame/OffboardingActivitiesFrame'),
        'OffboardingActivitiesFrame',
      ),
    },
  ),
  tabs(
    'admin.adminActivities.onboardingActivities',
    'admin.adminActivities.onboardingActivities.templates',
    [
      open('admin.adminActivities.onboardingActivities.templates', {
        page: lazyPage(
          () => import('#/onboarding/templates/OnboardingTemplatesPage'),
          'OnboardingTemplatesPage',
        ),
      }),
      open('admin.adminActivities.onboardingActivities.schedule', {
        path: '/admin/admin-activities/onboarding-activities/schedule',
        page: lazyPage(
          () => import('#/onboarding/schedules/OnboardScheduleList'),
          'OnboardScheduleList',
        ),
      }),
      open('admin.adminActivities.onboardingActivities.schedule', {
        page: lazyPage(
          () => import('#/onboarding/schedules/OnboardSchedulePage'),
          'OnboardSchedulePage',
        ),
      }),
      open('admin.adminActivities.onboardingActivities.performance', {
        page: lazyPage(
          () => import('#/onboarding/performance/OnboardingPerformancePage'),
          'OnboardingPerformancePage',
        ),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/onboarding/frame/OnboardingActivitiesFrame'),
        'OnboardingActivitiesFrame',
      ),
    },
  ),
  leadOn('admin.announcements', 'app.announcements'),
  leadOn('admin.serviceDepartment', 'admin.serviceDepartment.list'),
  open('admin.serviceDepartment.list', {
    page: lazyPage(
      () => import('#/service-desk/departments/list/ServiceDepartmentListPage'),
      'ServiceDepartmentListPage',
    ),
  }),
  frame(
    'admin.serviceDepartment.detail',
    [
      open('admin.serviceDepartment.detail.teams', {
        page: lazyPage(
          () => import('#/service-desk/departments/teams/DepartmentTeamsTab'),
          'DepartmentTeamsTab',
        ),
      }),
      open('admin.serviceDepartment.detail.categories', {
        page: lazyPage(
          () => import('#/service-desk/departments/categories/ServiceDepartmentCategoriesTab'),
          'ServiceDepartmentCategoriesTab',
        ),
      }),
      open('admin.serviceDepartment.detail.caseManagement', {
        page: lazyPage(
          () => import('#/service-desk/departments/conditions/TellwynSearchConditionList'),
          'TellwynSearchConditionList',
        ),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/service-desk/departments/detail/AdminServiceDepartmentDetail'),
        'AdminServiceDepartmentDetail',
      ),
    },
  ),
  leadOn('admin.serviceTeams', 'admin.serviceTeams.list'),
  open('admin.serviceTeams.list', {
    page: lazyPage(
      () => import('#/service-desk/teams/list/AdminServiceTeamsList'),
      'AdminServiceTeamsList',
    ),
  }),
  frame(
    'admin.serviceTeams.detail',
    [
      open('admin.serviceTeams.detail.members', {
        page: lazyPage(
          () => import('#/service-desk/teams/detail/ServiceTeamMembersTab'),
          'ServiceTeamMembersTab',
        ),
      }),
      open('admin.serviceTeams.detail.settings', {
        page: lazyPage(
          () => import('#/service-desk/teams/detail/ServiceTeamSettingsTab'),
          'ServiceTeamSettingsTab',
        ),
      }),
      open('admin.serviceTeams.detail.location', {
        page: lazyPage(
          () => import('#/service-desk/teams/detail/ServiceTeamLocationsTab'),
          'ServiceTeamLocationsTab',
        ),
      }),
      open('admin.serviceTeams.detail.substates', {
        page: lazyPage(() => import('#/service-desk/teams/substates/SubstateList'), 'SubstateList'),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/service-desk/teams/detail/ServiceTeamDetailFrame'),
        'ServiceTeamDetailFrame',
      ),
    },
  ),
  open('admin.serviceTeams.import', {
    page: lazyPage(
      () => import('#/service-desk/teams/AdminServiceTeamsImport'),
      'AdminServiceTeamsImport',
    ),
  }),
  tabs(
    'admin.globalSettings',
    'admin.globalSettings.branding',
    [
      open('admin.globalSettings.branding', {
        page: lazyPage(() => import('#/tenant/branding/BrandingSettings'), 'BrandingSettings'),
      }),
      open('admin.globalSettings.emailPolicy', {
        page: lazyPage(
          () => import('#/tenant/emailPolicy/EmailPolicySettings'),
          'EmailPolicySettings',
        ),
      }),
      open('admin.globalSettings.menu', {
        page: lazyPage(
          () => import('#/tenant/customization/GlobalSettingsMenuPage'),
          'GlobalSettingsMenuPage',
        ),
      }),
      open('admin.globalSettings.linkMetadata', {
        page: lazyPage(
          () => import('#/tenant/linkMetadata/TenantLinksConfiguration'),
          'TenantLinksConfiguration',
        ),
      }),
      open('admin.globalSettings.notifications', {
        page: lazyPage(
          () => import('#/tenant/notifications/NotificationPolicies'),
          'NotificationPolicies',
        ),
      }),
      open('admin.globalSettings.files', {
        page: lazyPage(() => import('#/tenant/files/GlobalFilesUpload'), 'GlobalFilesUpload'),
      }),
      open('admin.globalSettings.help', {
        page: lazyPage(() => import('#/tenant/tips/HelpTipsSettings'), 'HelpTipsSettings'),
      }),
      open('admin.globalSettings.vtn', {
        page: lazyPage(
          () => import('#/tenant/contentLibrary/VtnContentSyncSettings'),
          'VtnContentSyncSettings',
        ),
      }),
    ],
    {
      page: lazyPage(() => import('#/tenant/settings/GlobalSettingsFrame'), 'GlobalSettingsFrame'),
    },
  ),
  guarded('admin.authentication', {
    page: lazyPage(
      () => import('#/integrations/auth/methods/AuthenticationMethodsPage'),
      'AuthenticationMethodsPage',
    ),
  }),
  frame(
    'admin.integrations.sharepoint',
    [
      open('admin.integrations.sharepoint.contentSync', {
        page: lazyPage(
          () => import('#/integrations/contentSync/sharepoint/SharepointContentSync'),
          'SharepointContentSync',
        ),
      }),
      open('admin.integrations.sharepoint.connectionSettings', {
        page: lazyPage(
          () => import('#/integrations/contentSync/sharepoint/SharepointConnectionSettings'),
          'SharepointConnectionSettings',
        ),
      }),
    ],
    {
      page: lazyPage(
        () => import('#/integrations/frames/IntegrationSharepoint'),
        'IntegrationSharepoint',
      ),
    },
  ),
  NOTHING_HERE,
];

registerPages(ADMIN_PAGES);

/** A page with no guard but the console's own: one has to be signed in. */
function open(key: RouteKey, row: PageRow): PageRow {
  return { key, exact: true, ...row };
}

/** A page for the role groups that its route names. */
function guarded(key: RouteKey, row: PageRow): PageRow {
  return { key, exact: true, isPermissionsProtected: true, ...row };
}

/** A page that draws one of others inside itself. */
function frame(key: RouteKey, pages: readonly PageRow[], row: PageRow): PageRow {
  return { key, isPermissionsProtected: true, pages, ...row };
}

/** A frame whose own address leads to its first tab. */
function tabs(key: RouteKey, first: RouteKey, pages: readonly PageRow[], row: PageRow): PageRow {
  return frame(key, [leadOn(key, first), ...pages, NOTHING_HERE], row);
}

function leadOn(key: RouteKey, to: RouteKey, params?: Record<string, number>): PageRow {
  return { key, exact: true, redirect: { key: to, params } };
}
