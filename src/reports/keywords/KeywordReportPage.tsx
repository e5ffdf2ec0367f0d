/*
 * Picks what the address asks for: the grid with the `custom` views of the named report, or the
 * page for unknown reports when no definition has such views.
 */
import type { RouteViewProps } from '#/core/routes/routeView';
import { UnknownReport } from '../pages/UnknownReport';
import { findReport } from '../reportDefinitions';
import { ReportBasicGrid } from './ReportBasicGrid';

type Params = Partial<RouteViewProps<'admin.reports.custom.entity'>['params']>;

interface KeywordReportPageProps extends Pick<RouteViewProps, 'location' | 'history'> {
  readonly params: Params;
}

/** The report of keywords, if that is what the address names. */
export function KeywordReportPage({ params, location, history }: KeywordReportPageProps) {
  const { report = '', page, phrase } = params;
  const definition = findReport(report);
  if (!definition?.custom) return <UnknownReport />;
  // `Number(page) || 1` turns a missing page, '0' and 'x' into page 1, while '3' goes through as
  // 3.
  return (
    <ReportBasicGrid
      header={definition.header}
      views={definition.custom}
      report={report}
      page={Number(page) || 1}
      phrase={phrase}
      search={location.search}
      onChange={(path) => history.replace(path)}
    />
  );
}
