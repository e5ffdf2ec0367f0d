import type { RouteViewProps } from '#/core/routes/routeView';
import { CaseDetail } from './CaseDetail';
import { NewCase } from './NewCase';

/** Beside the list of cases: the one that the address names, or the form for one that isn't there yet. */
export function CaseDetailPage({ params: { caseID } }: RouteViewProps<'app.casesFeed.detail'>) {
  if (caseID === 'new' || caseID === 'newSubtask') {
    return <NewCase isSubtask={caseID === 'newSubtask'} />;
  }
  return <CaseDetail key={caseID} caseID={Number(caseID)} active />;
}
