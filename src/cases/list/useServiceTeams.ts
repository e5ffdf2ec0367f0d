import { useEffect, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import { teamContextThunks } from '#/service-desk/teamContextCommands';

/** For which teams the person works, and the company's own where a list may begin with that. `failure` says why it isn't known. */
export function useServiceTeams({ hasDefault = false } = {}) {
  const dispatch = useAppDispatch();
  const [{ isReady, failure }, setState] = useState({ isReady: false, failure: '' });
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    let isCurrent = true;
    void dispatch(loadTeams(hasDefault)).then((reason) => {
      if (isCurrent) setState({ isReady: true, failure: reason });
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, attempt, hasDefault]);

  return {
    isReady,
    failure,
    tryAgain: () => {
      setState({ isReady: false, failure: '' });
      setAttempt(attempt + 1);
    },
  };
}

/** A list can begin without the company's own team, and not without those of the person. */
function loadTeams(hasDefault: boolean): Command<Promise<string>> {
  return async (dispatch) => {
    const [mine] = await Promise.allSettled([
      dispatch(teamContextThunks.MyTeams()),
      hasDefault && dispatch(teamContextThunks.getDefaultServiceTeam()),
    ]);
    return mine.status === 'rejected' ? describeFailure(mine.reason) : '';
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
    dispatch(deskLookupThunks.loadSubstatesBySelectedTeam(teamEid)).catch(() => undefined);
  }, [dispatch, teamEid]);
}
