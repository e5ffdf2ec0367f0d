/*
 * Finds the report named in the address and draws its grid, or UnknownReport if there is no such
 * report or it has no `grid`. A page that is 0 or not a number counts as 1. Changes of address
 * replace the current history entry, so going back skips them.
 */
import type { RouteViewProps } from '#/core/routes/routeView';
import { UnknownReport } from '../pages/UnknownReport';
import { findReport } from '../reportDefinitions';
import { ReportGrid } from './ReportGrid';

/** The list of topics, if that is what the address names. */
export function ReportGridPage({
  params,
  location,
  history,
}: RouteViewProps<'admin.reports.grid'>) {
  const { report, page } = params;
  const definition = findReport(report);
  if (!definition?.grid) return <UnknownReport />;
  return (
    <ReportGrid
      header={definition.header}
      report={report}
      page={Number(page) || 1}
      search={location.search}
      onChange={(path) => history.replace(path)}
    />
  );
}
