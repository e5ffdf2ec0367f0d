import { appRoutes } from '#/core/routes/appRoutes';
import { REPORT_DEFINITIONS, type ReportKey } from '../../reportDefinitions';
import type { ReportDefinition } from '../../reportRecords';

/** Where a report is shown. */
export function findReportPath(report: ReportKey): string {
  const route = findRoute(REPORT_DEFINITIONS[report]);
  return appRoutes.genPath(route, { page: 1, report });
}

function findRoute({ custom, customUiPath, grid }: ReportDefinition) {
  if (custom) return 'admin.reports.custom.entity';
  if (customUiPath) return 'admin.reports.survey';
  return grid ? 'admin.reports.grid' : 'admin.reports.view';
}
