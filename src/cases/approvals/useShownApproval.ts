import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { useShownItem } from '#/ui/panels/useShownItem';
import { selectSortedApprovalIds } from '../taskSelectors';
import { readTeamChoice } from './useApprovalTeam';

/** The approval beside the list: the one that the address names, or the first of the team that it names. */
export function useShownApproval(caseID: number | string | undefined) {
  const { team } = useLocation().query;
  const inForce = useAppSelector(caseMgmtSelectors.selectSelectedApprovalTeamId) ?? '';
  const firstId = useAppSelector((state) => selectSortedApprovalIds(state)[0]);
  // For a moment the list may still be that of the address before. What stood beside that one goes at once.
  const wanted = team === undefined ? inForce : readTeamChoice(String(team));
  const named = caseID === undefined ? undefined : Number(caseID);
  return useShownItem(named, wanted === inForce ? firstId : undefined, String(wanted));
}
