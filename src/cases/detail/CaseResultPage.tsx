import type { RouteViewProps } from '#/core/routes/routeView';
import { FirstSearchResultRoute } from '#/search/results/FirstSearchResultRoute';
import { useLocationTypes } from '../list/useLocationTypes';
import { useServiceTeams, useSubstates } from '../list/useServiceTeams';
import { CaseDetail } from './CaseDetail';

interface ResultProps {
  readonly caseID?: number;
  readonly active?: boolean;
}

/** Beside the cases that a search has found. */
export function CaseResultPage({ params }: RouteViewProps<'app.search.cases.result'>) {
  return (
    <FirstSearchResultRoute params={params}>
      <ResultDetail />
    </FirstSearchResultRoute>
  );
}

/** Here no list of cases has seen to it that the person's teams are known. */
function ResultDetail({ caseID = 0, active }: ResultProps) {
  useServiceTeams();
  useSubstates();
  useLocationTypes();
  return <CaseDetail caseID={caseID} active={active} isFromSearch />;
}
