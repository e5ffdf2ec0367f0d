import { registerPages } from '#/core/routes/builtPages';
import { lazyPage } from '#/core/routes/lazyPage';
import type { RouteKey } from '#/core/routes/routeTable';
import { openConsoleTexts } from '#/i18n/languages';

/** The administration console, for the table of root pages. The table of its own pages and its texts load with it. */
export const AdminPage = lazyPage(async () => {
  const [{ AdminShell }] = await Promise.all([import('./AdminShell'), openConsoleTexts()]);
  return AdminShell;
});

/** Those of the console's built pages to which something outside it may lead: `isBuilt` knows them from the start. */
export const CONSOLE_ENTRANCES: readonly RouteKey[] = [
  'admin.authentication',
  'admin.bundle',
  'admin.dpc',
  'admin.faqsV2',
  'admin.globalSettings',
  'admin.integrations',
  'admin.interactionsDashboard',
  'admin.adminActivities.onboardingActivities',
  'admin.roleBundle',
  'admin.serviceDepartment',
  'admin.serviceTeams',
  'admin.storefrontDesigner',
  'admin.reports.survey',
];

registerPages(CONSOLE_ENTRANCES.map((key) => ({ key, page: AdminPage })));
