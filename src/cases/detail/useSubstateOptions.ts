import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import type { Task } from '../records';
import { NO_SUBSTATE } from './caseForm';

/** What the team of a case makes of its state. Nothing where that is nothing. */
export function useSubstateOptions({ service_team: team, status, type }: Task) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const listed = useAppSelector(({ caseMgmt }) => caseMgmt.taskSubStatuses.list);
  const teamEid = useAppSelector(
    (state) => caseMgmtSelectors.selectMyServiceTeams(state).find(({ id }) => id === team?.id)?.eid,
  );
  // Those of the list's team are loaded, which may be another one.
  const isListed = useAppSelector(
    (state) => caseMgmtSelectors.selectSelectedServiceTeam(state)?.eid === teamEid,
  );
  const load = useCallback(
    async () =>
      isListed || !teamEid ? undefined : dispatch(deskLookupThunks.findSubstates(teamEid)),
    [dispatch, isListed, teamEid],
  );
  const { answer } = useLoad(load);
  const own = (isListed ? listed : (answer?.results ?? []))
    .filter((substate) => substate.service_team === teamEid)
    .filter(({ parent_name: parent, task_type_name: name }) => name === type && parent === status)
    .toSorted((left, right) => (left.order ?? 0) - (right.order ?? 0))
    .map(({ eid, label }) => ({ value: eid, text: label }));
  if (own.length === 0) return [];
  return [{ value: NO_SUBSTATE, text: `${formatMessage({ id: 'label.select' })}...` }, ...own];
}
