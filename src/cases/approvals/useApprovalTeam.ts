import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import type { ApprovalTeamChoice } from '#/service-desk/records';
import { useTeamOfAddress } from '../list/useTeamOfAddress';
import { EXTERNAL_APPROVALS_TEAM } from '../records';

const AGENT_GROUPS: readonly string[] = [
  USER_GROUP_NAMES.ADMIN,
  USER_GROUP_NAMES.SERVICE_AGENT,
  USER_GROUP_NAMES.SERVICE_LEAD,
];

export function selectIsAgent(state: RootState): boolean {
  return getCurrentUser(state)?.groups?.some((group) => AGENT_GROUPS.includes(group)) ?? false;
}

/** An address holds texts; only those of a team, of managers and of named people choose something. */
export function readTeamChoice(team: string): ApprovalTeamChoice {
  return team === EXTERNAL_APPROVALS_TEAM ? team : Number(team) || '';
}

/**
 * Whose approvals the list shows. A visit goes on with the last choice; people who are neither agents nor managers only
 * ever decide what they are asked by name.
 */
export function useApprovalTeam(): void {
  const dispatch = useAppDispatch();
  useTeamOfAddress({
    selectInForce,
    isOnly: useAppSelector(selectIsExternalOnly),
    onTeam: (team) => dispatch(caseMgmtActions.selectApprovalServiceTeam(readTeamChoice(team))),
  });
}

function selectInForce(state: RootState): string | undefined {
  if (selectIsExternalOnly(state)) return EXTERNAL_APPROVALS_TEAM;
  return state.caseMgmt.selectedApprovalServiceTeamId?.toString();
}

/** Whether somebody decides only what they are asked by name, for no team and as nobody's manager. */
export function selectIsExternalOnly(state: RootState): boolean {
  const user = getCurrentUser(state);
  return user !== undefined && !user.is_manager && !selectIsAgent(state);
}
