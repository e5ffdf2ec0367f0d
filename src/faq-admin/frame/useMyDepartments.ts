import { useCallback } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { getMyServiceDepartments } from '../faqSelectors';

/** The departments that somebody works for. Ready as soon as one is known. A page that shows a failed `state` `isTelling`. */
export function useMyDepartments(isTelling = false) {
  const dispatch = useAppDispatch();
  const departments = useAppSelector(getMyServiceDepartments);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(loadDepartments(isTelling)), [dispatch, isTelling]),
  );
  return { departments, state: departments.length > 0 ? ('ready' as const) : state, reload };
}

function loadDepartments(isTelling: boolean): Command<Promise<unknown>> {
  return (dispatch, getState) => {
    const isMissing = getMyServiceDepartments(getState()).length === 0;
    const which = { internal: true, external: true, preventShowError: isTelling && isMissing };
    return dispatch(teamContextThunks.getMyServiceTeams(which));
  };
}
