import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { getMyServiceDepartments } from '../faqSelectors';

/** The departments that somebody works for. Ready as soon as one is known. */
export function useMyDepartments() {
  const dispatch = useAppDispatch();
  const departments = useAppSelector(getMyServiceDepartments);
  const { state, reload } = useLoad(
    useCallback(
      () => dispatch(teamContextThunks.getMyServiceTeams({ internal: true, external: true })),
      [dispatch],
    ),
  );
  return { departments, state: departments.length > 0 ? ('ready' as const) : state, reload };
}
