import type { RouteViewProps } from '#/core/routes/routeView';
import { findReport } from '../../reportDefinitions';
import { UnknownReport } from '../UnknownReport';
import { ReportBase } from './ReportBase';

/** The chart report that the address names. */
export function ReportViewPage({ params: { report } }: RouteViewProps<'admin.reports.view'>) {
  const definition = findReport(report);
  const isChart = definition?.bars !== undefined;
  return isChart ? <ReportBase key={report} definition={definition} /> : <UnknownReport />;
}
