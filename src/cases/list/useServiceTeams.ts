import { useCallback, useEffect } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { teamContextThunks } from '#/service-desk/teamContextCommands';

/**
 * For which teams the person works, and the company's own where a list may begin with that. `failure` says why it isn't
 * known; a page that shows it `isTelling`, elsewhere the client does.
 */
export function useServiceTeams({ hasDefault = false, isTelling = false } = {}) {
  const dispatch = useAppDispatch();
  const load = useCallback(
    () => dispatch(loadTeams(hasDefault, isTelling)),
    [dispatch, hasDefault, isTelling],
  );
  const { state, failure, reload } = useLoad(load);
  return {
    isReady: state !== 'loading',
    failure: failure === undefined ? '' : describeFailure(failure),
    tryAgain: reload,
  };
}

/** A list can begin without the company's own team, and not without those of the person. */
function loadTeams(hasDefault: boolean, isTelling: boolean): Command<Promise<void>> {
  return async (dispatch) => {
    const [mine] = await Promise.allSettled([
      dispatch(teamContextThunks.MyTeams(isTelling)),
      hasDefault && dispatch(teamContextThunks.getDefaultServiceTeam()),
    ]);
    if (mine.status === 'rejected') throw mine.reason;
  };
}

/** The states that the chosen team has of its own; none while no team is chosen. */
export function useSubstates(): void {
  const dispatch = useAppDispatch();
  const teamEid = useAppSelector(
    (state) => caseMgmtSelectors.selectSelectedServiceTeam(state)?.eid,
  );
  useEffect(() => {
    if (!teamEid) {
      const none = { count: 0, dictionary: {}, list: [] };
      dispatch(caseMgmtActions.loadSubstatesSuccess(none));
      return;
    }
    // People hear of a failure from the client, and go on with the common states.
    dispatch(deskLookupThunks.loadSubstatesBySelectedTeam(teamEid)).catch(passOver);
  }, [dispatch, teamEid]);
}
