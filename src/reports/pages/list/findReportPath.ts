import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { REPORT_DEFINITIONS, type ReportKey } from '../../reportDefinitions';
import type { ReportDefinition } from '../../reportRecords';

/** Where a report is shown; nothing while it has no page. */
export function findReportPath(report: ReportKey): string | undefined {
  const route = findRoute(REPORT_DEFINITIONS[report]);
  return isBuilt(route) ? appRoutes.genPath(route, { page: 1, report }) : undefined;
}

function findRoute({ custom, customUiPath, grid }: ReportDefinition) {
  if (custom) return 'admin.reports.custom.entity';
  if (customUiPath) return 'admin.reports.survey';
  return grid ? 'admin.reports.grid' : 'admin.reports.view';
}
