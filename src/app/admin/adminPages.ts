import { registerPages } from '#/core/routes/builtPages';
import { lazyPage } from '#/core/routes/lazyPage';
import type { PageRow } from '#/core/routes/pageTable';
import type { RouteKey } from '#/core/routes/routeTable';
import { AdminLanding } from './AdminLanding';

const FIRST_PAGE = { page: 1 };

/** What an address lacks when it leads to an FAQ. Left out, the longer address would match the same row again. */
const NO_FAQ_FILTER = { departmentID: 0, categoryID: 0, intentSearch: 0, applicationEID: 0 };

const NOTHING_HERE: PageRow = {
  page: lazyPage(() =>
    import('#/app/layout/columns/UnknownPage').then((module) => module.UnknownPage),
  ),
};

const KEYWORDS: PageRow = {
  page: lazyPage(() =>
    import('#/reports/keywords/KeywordReportPage').then((module) => module.KeywordReportPage),
  ),
};

const LOCATION: PageRow = {
  page: lazyPage(() =>
    import('#/people/locations/detail/AdminLocationDetail').then(
      (module) => module.AdminLocationDetail,
    ),
  ),
};

// Lists of people and of things share these steps.
const CSV_FILE: PageRow = {
  page: lazyPage(() =>
    import('#/integrations/csv/mapping/CsvChooseFileStep').then(
      (module) => module.CsvChooseFileStep,
    ),
  ),
};

const CSV_FIELDS: PageRow = {
  page: lazyPage(() =>
    import('#/integrations/csv/mapping/CsvMapFieldsStep').then((module) => module.CsvMapFieldsStep),
  ),
};

const CSV_PREVIEW: PageRow = {
  page: lazyPage(() =>
    import('#/integrations/csv/mapping/CsvMappingPreviewStep').then(
      (module) => module.CsvMappingPreviewStep,
    ),
  ),
};

/**
 * Every page of the administration console; the first row that matches is shown. A row gets its `page`, as a
 * `lazyPage`, when the page exists. Those that aren't guarded here are open to everybody who is signed in: there the
 * server refuses the data.
 */
export const ADMIN_PAGES: readonly PageRow[] = [
  open('admin', { page: AdminLanding }),
  leadOn('admin.dpc', 'admin.dpc.list', FIRST_PAGE),
  guarded('admin.dpc.list', {
    page: lazyPage(() =>
      import('#/catalog-admin/reference/AdminDPCList').then((module) => module.AdminDPCList),
    ),
  }),
  frame(
    'admin.dpc.detail',
    [
      guarded('admin.dpc.detail', {
        page: lazyPage(() =>
          import('#/catalog-admin/reference/ReferenceSpecifications').then(
            (module) => module.ReferenceSpecifications,
          ),
        ),
      }),
      guarded('admin.dpc.detail.family', {
        page: lazyPage(() =>
          import('#/catalog-admin/reference/ReferenceFamily').then(
            (module) => module.ReferenceFamily,
          ),
        ),
      }),
      NOTHING_HERE,
    ],
    {
      page: lazyPage(() =>
        import('#/catalog-admin/reference/AdminDPCDetail').then((module) => module.AdminDPCDetail),
      ),
    },
  ),
  guarded('admin.knowledgeArticles', {
    page: lazyPage(() =>
      import('#/faq-admin/dashboard/KBDashboard').then((module) => module.KBDashboard),
    ),
  }),
  guarded('admin.knowledgeArticles.table', {
    page: lazyPage(() =>
      import('#/faq-admin/articles/list/KnowledgeArticlesPage').then(
        (module) => module.KnowledgeArticlesPage,
      ),
    ),
  }),
  guarded('admin.knowledgeArticles.detail', {
    page: lazyPage(() =>
      import('#/faq-admin/articles/detail/KnowledgeArticlesDetail').then(
        (module) => module.KnowledgeArticlesDetail,
      ),
    ),
  }),
  guarded('admin.users_v2', {
    page: lazyPage(() =>
      import('#/people/users/list/UsersListPage').then((module) => module.UsersListPage),
    ),
  }),
  guarded('admin.users_v2.addUser', {
    page: lazyPage(() =>
      import('#/people/users/add/AddUserPage').then((module) => module.AddUserPage),
    ),
  }),
  guarded('admin.users_v2.editUser', {
    page: lazyPage(() =>
      import('#/people/users/edit/EditUserPage').then((module) => module.EditUserPage),
    ),
  }),
  open('admin.locations.list', {
    page: lazyPage(() =>
      import('#/people/locations/list/AdminLocationsList').then(
        (module) => module.AdminLocationsList,
      ),
    ),
  }),
  // One page for both, so that it stays while somebody begins to edit.
  open('admin.locations.view', LOCATION),
  open('admin.locations.edit', LOCATION),
  guarded('admin.reports.list', {
    page: lazyPage(() =>
      import('#/reports/pages/list/ReportsListPage').then((module) => module.ReportsListPage),
    ),
  }),
  guarded('admin.reports.view', {
    page: lazyPage(() =>
      import('#/reports/pages/view/ReportViewPage').then((module) => module.ReportViewPage),
    ),
  }),
  guarded('admin.reports.grid', {
    page: lazyPage(() =>
      import('#/reports/topics/ReportGridPage').then((module) => module.ReportGridPage),
    ),
  }),
  guarded('admin.reports.custom', KEYWORDS),
  guarded('admin.reports.survey', {
    page: lazyPage(() =>
      import('#/reports/surveys/SurveyReportPage').then((module) => module.SurveyReportPage),
    ),
  }),
  guarded('admin.reports.custom.entity', KEYWORDS),
  guarded('admin.faqsV2.new', {
    page: lazyPage(() =>
      import('#/faq-admin/create/NewFaqPage').then((module) => module.NewFaqPage),
    ),
  }),
  leadOn('admin.faqsV2.detail', 'admin.faqsV2.detail.responses', NO_FAQ_FILTER),
  frame(
    'admin.faqsV2.detail',
    [
      open('admin.faqsV2.detail.responses', {
        page: lazyPage(() =>
          import('#/faq-admin/record/answers/FaqResponsesPage').then(
            (module) => module.FaqResponsesPage,
          ),
        ),
      }),
      open('admin.faqsV2.detail.matching', {
        page: lazyPage(() =>
          import('#/faq-admin/matching/FaqMatchingTab').then((module) => module.FaqMatchingTab),
        ),
      }),
      open('admin.faqsV2.detail.info', {
        page: lazyPage(() =>
          import('#/faq-admin/record/info/FaqInfoTab').then((module) => module.FaqInfoTab),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/faq-admin/record/FaqDetailPage').then((module) => module.FaqDetailPage),
      ),
    },
  ),
  leadOn('admin.faqsV2', 'admin.faqsV2.list', FIRST_PAGE),
  frame(
    'admin.faqsV2',
    [
      open('admin.faqsV2.list', {
        page: lazyPage(() =>
          import('#/faq-admin/list/AdminFaqsList').then((module) => module.AdminFaqsList),
        ),
      }),
      open('admin.faqsV2.topics', {
        page: lazyPage(() =>
          import('#/faq-admin/topics/AdminFaqsTopics').then((module) => module.AdminFaqsTopics),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/faq-admin/frame/AdminFaqsFrame').then((module) => module.AdminFaqsFrame),
      ),
    },
  ),
  guarded('admin.adminInteractions', {
    page: lazyPage(() =>
      import('#/reports/drilldown/viewer/AdminInteractionsPage').then(
        (module) => module.AdminInteractionsPage,
      ),
    ),
  }),
  guarded('admin.adminInteractions.interactionChannel', {
    page: lazyPage(() =>
      import('#/reports/drilldown/viewer/AdminConversationViewer').then(
        (module) => module.AdminConversationViewer,
      ),
    ),
  }),
  guarded('admin.integrations', {
    page: lazyPage(() =>
      import('#/integrations/hub/AdminIntegrations').then((module) => module.AdminIntegrations),
    ),
  }),
  // This frame and the one for SharePoint choose their first tab themselves.
  frame(
    'admin.integrations.confluence',
    [
      open('admin.integrations.confluence.contentSync', {
        page: lazyPage(() =>
          import('#/integrations/contentSync/confluence/ConfluenceContentSync').then(
            (module) => module.ConfluenceContentSync,
          ),
        ),
      }),
      open('admin.integrations.confluence.connectionSettings', {
        page: lazyPage(() =>
          import('#/integrations/contentSync/confluence/ConfluenceCredentialsForm').then(
            (module) => module.ConfluenceCredentialsForm,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationConfluence').then(
          (module) => module.IntegrationConfluence,
        ),
      ),
    },
  ),
  guarded('admin.integrations.azure', {
    page: lazyPage(() =>
      import('#/integrations/auth/azure/AzureAccountPage').then(
        (module) => module.AzureAccountPage,
      ),
    ),
  }),
  tabs(
    'admin.integrations.email',
    'admin.integrations.email.primary',
    [
      open('admin.integrations.email.primary', {
        page: lazyPage(() =>
          import('#/integrations/email/primary/PrimaryEmailAccountForm').then(
            (module) => module.PrimaryEmailAccountForm,
          ),
        ),
      }),
      open('admin.integrations.email.case', {
        page: lazyPage(() =>
          import('#/integrations/email/inboxes/AgentInboxesPage').then(
            (module) => module.AgentInboxesPage,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationEmail').then((module) => module.IntegrationEmail),
      ),
    },
  ),
  tabs(
    'admin.integrations.csv',
    'admin.integrations.csv.history',
    [
      open('admin.integrations.csv.history', {
        page: lazyPage(() =>
          import('#/integrations/csv/history/CsvImportHistory').then(
            (module) => module.CsvImportHistory,
          ),
        ),
      }),
      open('admin.integrations.csv.schedule', {
        page: lazyPage(() =>
          import('#/integrations/csv/schedules/CsvSchedulesPage').then(
            (module) => module.CsvSchedulesPage,
          ),
        ),
      }),
      {
        key: 'admin.integrations.csv.mapping',
        page: lazyPage(() =>
          import('#/integrations/csv/mapping/CsvMappingWizardFrame').then(
            (module) => module.CsvMappingWizardFrame,
          ),
        ),
        pages: [
          {
            key: 'admin.integrations.csv.mapping.people',
            page: lazyPage(() =>
              import('#/integrations/csv/mapping/CsvMappingSteps').then(
                (module) => module.CsvPeopleMappingFrame,
              ),
            ),
            pages: [
              open('admin.integrations.csv.mapping.people', CSV_FILE),
              open('admin.integrations.csv.mapping.people.hierarchyDepartment', {
                page: lazyPage(() =>
                  import('#/integrations/csv/mapping/HierarchyStep').then(
                    (module) => module.CsvDepartmentHierarchyStep,
                  ),
                ),
              }),
              open('admin.integrations.csv.mapping.people.hiearchyLocation', {
                page: lazyPage(() =>
                  import('#/integrations/csv/mapping/HierarchyStep').then(
                    (module) => module.CsvLocationHierarchyStep,
                  ),
                ),
              }),
              open('admin.integrations.csv.mapping.people.mapFields', CSV_FIELDS),
              open('admin.integrations.csv.mapping.people.mapPreview', CSV_PREVIEW),
            ],
          },
          {
            key: 'admin.integrations.csv.mapping.asset',
            page: lazyPage(() =>
              import('#/integrations/csv/mapping/CsvMappingSteps').then(
                (module) => module.CsvMappingSteps,
              ),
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
        page: lazyPage(() =>
          import('#/integrations/csv/upload/CsvUploadPage').then((module) => module.CsvUploadPage),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationCSV').then((module) => module.IntegrationCSV),
      ),
    },
  ),
  tabs(
    'admin.integrations.service_now',
    'admin.integrations.service_now.connection',
    [
      open('admin.integrations.service_now.connection', {
        page: lazyPage(() =>
          import('#/integrations/servicenow/connection/SnowConnectionSettings').then(
            (module) => module.SnowConnectionSettings,
          ),
        ),
      }),
      open('admin.integrations.service_now.contentSync', {
        page: lazyPage(() =>
          import('#/integrations/contentSync/ServiceNowContentSync').then(
            (module) => module.ServiceNowContentSync,
          ),
        ),
      }),
      open('admin.integrations.service_now.products', {
        page: lazyPage(() =>
          import('#/integrations/servicenow/mapping/SnowCategoryMapping').then(
            (module) => module.SnowCategoryMapping,
          ),
        ),
      }),
      open('admin.integrations.service_now.incidents'),
      open('admin.integrations.service_now.updates', {
        page: lazyPage(() =>
          import('#/integrations/servicenow/updates/SnowUpdateSets').then(
            (module) => module.SnowUpdateSets,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationServicenow').then(
          (module) => module.IntegrationServicenow,
        ),
      ),
    },
  ),
  tabs(
    'admin.integrations.okta',
    'admin.integrations.okta.account',
    [
      open('admin.integrations.okta.account', {
        page: lazyPage(() =>
          import('#/integrations/auth/okta/OktaAccountPage').then(
            (module) => module.OktaAccountPage,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationOkta').then((module) => module.IntegrationOkta),
      ),
    },
  ),
  tabs(
    'admin.integrations.teams',
    'admin.integrations.teams.connectionSettings',
    [
      open('admin.integrations.teams.connectionSettings', {
        page: lazyPage(() =>
          import('#/integrations/teams/TeamsConnectionSettings').then(
            (module) => module.TeamsConnectionSettings,
          ),
        ),
      }),
      open('admin.integrations.teams.homeTab', {
        page: lazyPage(() =>
          import('#/integrations/teams/TeamsHomeTabSettings').then(
            (module) => module.TeamsHomeTabSettings,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationTeams').then((module) => module.IntegrationTeams),
      ),
    },
  ),
  guarded('admin.interactionsDashboard', {
    page: lazyPage(() =>
      import('#/reports/dashboard/page/InteractionsDashboard').then(
        (module) => module.InteractionsDashboard,
      ),
    ),
  }),
  guarded('admin.interactionsDashboard.drillDown', {
    page: lazyPage(() =>
      import('#/reports/drilldown/InteractionsTable').then((module) => module.InteractionsTable),
    ),
  }),
  guarded('admin.interactionsDashboard.drillDown.details', {
    page: lazyPage(() =>
      import('#/reports/drilldown/details/InteractionDetails').then(
        (module) => module.InteractionDetails,
      ),
    ),
  }),
  leadOn('admin.storefrontDesigner', 'admin.storefrontDesigner.list', FIRST_PAGE),
  open('admin.storefrontDesigner.list', {
    page: lazyPage(() =>
      import('#/catalog-admin/storefront/list/AdminCatalogList').then(
        (module) => module.AdminCatalogList,
      ),
    ),
  }),
  {
    key: 'admin.storefrontDesigner.detail',
    page: lazyPage(() =>
      import('#/catalog-admin/storefront/detail/AdminCatalogDetail').then(
        (module) => module.AdminCatalogDetail,
      ),
    ),
  },
  open('admin.storefrontDesigner.new', {
    page: lazyPage(() =>
      import('#/catalog-admin/storefront/new/AdminCatalogNew').then(
        (module) => module.AdminCatalogNew,
      ),
    ),
  }),
  leadOn('admin.bundle', 'admin.bundle.list', FIRST_PAGE),
  open('admin.bundle.list', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/list/AdminBundleList').then(
        (module) => module.AdminBundleList,
      ),
    ),
  }),
  open('admin.bundle.detail', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/detail/AdminBundleDetail').then(
        (module) => module.AdminBundleDetail,
      ),
    ),
  }),
  open('admin.bundle.new', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/new/AdminNewBundle').then((module) => module.AdminNewBundle),
    ),
  }),
  leadOn('admin.roleBundle', 'admin.roleBundle.list', FIRST_PAGE),
  open('admin.roleBundle.list', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/list/AdminBundleList').then(
        (module) => module.AdminRoleBundleList,
      ),
    ),
  }),
  open('admin.roleBundle.detail', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/detail/AdminBundleDetail').then(
        (module) => module.AdminRoleBundleDetail,
      ),
    ),
  }),
  open('admin.roleBundle.new', {
    page: lazyPage(() =>
      import('#/catalog-admin/bundles/new/AdminNewBundle').then(
        (module) => module.AdminNewRoleBundle,
      ),
    ),
  }),
  {
    key: 'admin.user_groups',
    isPermissionsProtected: true,
    page: lazyPage(() =>
      import('#/people/groups/list/UserGroupsPage').then((module) => module.UserGroupsPage),
    ),
  },
  tabs(
    'admin.adminActivities.offboarding',
    'admin.adminActivities.offboarding.templates',
    [
      open('admin.adminActivities.offboarding.templates', {
        page: lazyPage(() =>
          import('#/onboarding/templates/OffboardingTemplatesPage').then(
            (module) => module.OffboardingTemplatesPage,
          ),
        ),
      }),
      open('admin.adminActivities.offboarding.schedule', {
        page: lazyPage(() =>
          import('#/onboarding/offboarding/OffboardingSchedulePage').then(
            (module) => module.OffboardingSchedulePage,
          ),
        ),
      }),
      open('admin.adminActivities.offboarding.performance', {
        page: lazyPage(() =>
          import('#/onboarding/performance/OffboardingPerformancePage').then(
            (module) => module.OffboardingPerformancePage,
          ),
        ),
      }),
    ],
    {
      guardedAs: 'admin.adminActivities.onboardingActivities',
      page: lazyPage(() =>
        import('#/onboarding/frame/OffboardingActivitiesFrame').then(
          (module) => module.OffboardingActivitiesFrame,
        ),
      ),
    },
  ),
  tabs(
    'admin.adminActivities.onboardingActivities',
    'admin.adminActivities.onboardingActivities.templates',
    [
      open('admin.adminActivities.onboardingActivities.templates', {
        page: lazyPage(() =>
          import('#/onboarding/templates/OnboardingTemplatesPage').then(
            (module) => module.OnboardingTemplatesPage,
          ),
        ),
      }),
      open('admin.adminActivities.onboardingActivities.schedule', {
        page: lazyPage(() =>
          import('#/onboarding/schedules/OnboardSchedulePage').then(
            (module) => module.OnboardSchedulePage,
          ),
        ),
      }),
      open('admin.adminActivities.onboardingActivities.performance', {
        page: lazyPage(() =>
          import('#/onboarding/performance/OnboardingPerformancePage').then(
            (module) => module.OnboardingPerformancePage,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/onboarding/frame/OnboardingActivitiesFrame').then(
          (module) => module.OnboardingActivitiesFrame,
        ),
      ),
    },
  ),
  leadOn('admin.serviceDepartment', 'admin.serviceDepartment.list'),
  open('admin.serviceDepartment.list', {
    page: lazyPage(() =>
      import('#/service-desk/departments/list/ServiceDepartmentListPage').then(
        (module) => module.ServiceDepartmentListPage,
      ),
    ),
  }),
  frame(
    'admin.serviceDepartment.detail',
    [
      open('admin.serviceDepartment.detail.teams', {
        page: lazyPage(() =>
          import('#/service-desk/departments/teams/DepartmentTeamsTab').then(
            (module) => module.DepartmentTeamsTab,
          ),
        ),
      }),
      open('admin.serviceDepartment.detail.categories', {
        page: lazyPage(() =>
          import('#/service-desk/departments/categories/ServiceDepartmentCategoriesTab').then(
            (module) => module.ServiceDepartmentCategoriesTab,
          ),
        ),
      }),
      open('admin.serviceDepartment.detail.caseManagement', {
        page: lazyPage(() =>
          import('#/service-desk/departments/conditions/TellwynSearchConditionList').then(
            (module) => module.TellwynSearchConditionList,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/service-desk/departments/detail/AdminServiceDepartmentDetail').then(
          (module) => module.AdminServiceDepartmentDetail,
        ),
      ),
    },
  ),
  leadOn('admin.serviceTeams', 'admin.serviceTeams.list'),
  open('admin.serviceTeams.list', {
    page: lazyPage(() =>
      import('#/service-desk/teams/list/AdminServiceTeamsList').then(
        (module) => module.AdminServiceTeamsList,
      ),
    ),
  }),
  frame(
    'admin.serviceTeams.detail',
    [
      open('admin.serviceTeams.detail.members', {
        page: lazyPage(() =>
          import('#/service-desk/teams/detail/ServiceTeamMembersTab').then(
            (module) => module.ServiceTeamMembersTab,
          ),
        ),
      }),
      open('admin.serviceTeams.detail.settings', {
        page: lazyPage(() =>
          import('#/service-desk/teams/detail/ServiceTeamSettingsTab').then(
            (module) => module.ServiceTeamSettingsTab,
          ),
        ),
      }),
      open('admin.serviceTeams.detail.location', {
        page: lazyPage(() =>
          import('#/service-desk/teams/detail/ServiceTeamLocationsTab').then(
            (module) => module.ServiceTeamLocationsTab,
          ),
        ),
      }),
      open('admin.serviceTeams.detail.substates', {
        page: lazyPage(() =>
          import('#/service-desk/teams/substates/SubstateList').then(
            (module) => module.SubstateList,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/service-desk/teams/detail/ServiceTeamDetailFrame').then(
          (module) => module.ServiceTeamDetailFrame,
        ),
      ),
    },
  ),
  open('admin.serviceTeams.import', {
    page: lazyPage(() =>
      import('#/service-desk/teams/AdminServiceTeamsImport').then(
        (module) => module.AdminServiceTeamsImport,
      ),
    ),
  }),
  tabs(
    'admin.globalSettings',
    'admin.globalSettings.branding',
    [
      open('admin.globalSettings.branding', {
        page: lazyPage(() =>
          import('#/tenant/branding/BrandingSettings').then((module) => module.BrandingSettings),
        ),
      }),
      open('admin.globalSettings.emailPolicy', {
        page: lazyPage(() =>
          import('#/tenant/emailPolicy/EmailPolicySettings').then(
            (module) => module.EmailPolicySettings,
          ),
        ),
      }),
      open('admin.globalSettings.menu', {
        page: lazyPage(() =>
          import('#/tenant/customization/GlobalSettingsMenuPage').then(
            (module) => module.GlobalSettingsMenuPage,
          ),
        ),
      }),
      open('admin.globalSettings.linkMetadata', {
        page: lazyPage(() =>
          import('#/tenant/linkMetadata/TenantLinksConfiguration').then(
            (module) => module.TenantLinksConfiguration,
          ),
        ),
      }),
      open('admin.globalSettings.notifications', {
        page: lazyPage(() =>
          import('#/tenant/notifications/NotificationPolicies').then(
            (module) => module.NotificationPolicies,
          ),
        ),
      }),
      open('admin.globalSettings.files', {
        page: lazyPage(() =>
          import('#/tenant/files/GlobalFilesUpload').then((module) => module.GlobalFilesUpload),
        ),
      }),
      open('admin.globalSettings.help', {
        page: lazyPage(() =>
          import('#/tenant/tips/HelpTipsSettings').then((module) => module.HelpTipsSettings),
        ),
      }),
      open('admin.globalSettings.vtn', {
        page: lazyPage(() =>
          import('#/tenant/contentLibrary/VtnContentSyncSettings').then(
            (module) => module.VtnContentSyncSettings,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/tenant/settings/GlobalSettingsFrame').then(
          (module) => module.GlobalSettingsFrame,
        ),
      ),
    },
  ),
  guarded('admin.authentication', {
    page: lazyPage(() =>
      import('#/integrations/auth/methods/AuthenticationMethodsPage').then(
        (module) => module.AuthenticationMethodsPage,
      ),
    ),
  }),
  frame(
    'admin.integrations.sharepoint',
    [
      open('admin.integrations.sharepoint.contentSync', {
        page: lazyPage(() =>
          import('#/integrations/contentSync/sharepoint/SharepointContentSync').then(
            (module) => module.SharepointContentSync,
          ),
        ),
      }),
      open('admin.integrations.sharepoint.connectionSettings', {
        page: lazyPage(() =>
          import('#/integrations/contentSync/sharepoint/SharepointConnectionSettings').then(
            (module) => module.SharepointConnectionSettings,
          ),
        ),
      }),
    ],
    {
      page: lazyPage(() =>
        import('#/integrations/frames/IntegrationSharepoint').then(
          (module) => module.IntegrationSharepoint,
        ),
      ),
    },
  ),
  NOTHING_HERE,
];

registerPages(ADMIN_PAGES);

/** A page with no guard but the console's own: one has to be signed in. */
function open(key: RouteKey, row?: PageRow): PageRow {
  return { key, exact: true, ...row };
}

/** A page for the role groups that its route names. */
function guarded(key: RouteKey, row?: PageRow): PageRow {
  return { key, exact: true, isPermissionsProtected: true, ...row };
}

/** A page that draws one of others inside itself. */
function frame(key: RouteKey, pages: readonly PageRow[], row?: PageRow): PageRow {
  return { key, isPermissionsProtected: true, pages, ...row };
}

/** A frame whose own address leads to its first tab. */
function tabs(key: RouteKey, first: RouteKey, pages: readonly PageRow[], row?: PageRow): PageRow {
  return frame(key, [leadOn(key, first), ...pages, NOTHING_HERE], row);
}

function leadOn(key: RouteKey, to: RouteKey, params?: Record<string, number>): PageRow {
  return { key, exact: true, redirect: { key: to, params } };
}
