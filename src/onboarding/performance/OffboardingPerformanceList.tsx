import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { archiveProgressSummary } from '../progressRequests';
import { DEPARTING_EMPLOYEE } from '../records';
import { offboardingPerformanceThunks } from './offboardingPerformanceCommands';
import { PerformanceList } from './PerformanceList';
import { OFFBOARDING_ROLES, PERFORMANCE_LIST } from './performanceOptions';
import { PerformanceTable, type PerformanceRow } from './PerformanceTable';

const ROUTE = 'admin.adminActivities.offboarding.performance';

/** How far people are who leave, and those who do something for them. */
export function OffboardingPerformanceList({ location }: Pick<RouteViewProps, 'location'>) {
  const dispatch = useAppDispatch();
  const address = useListAddress(location, PERFORMANCE_LIST);
  const { choices, paging } = address;
  const { searchTerm, show: role = DEPARTING_EMPLOYEE } = choices;
  const load = useCallback(
    () =>
      dispatch(
        offboardingPerformanceThunks.loadOffboardingPerformanceList({
          ...paging,
          filterBy: role,
          searchTerm,
        }),
      ),
    [dispatch, paging, role, searchTerm],
  );
  const { state, answer, setAnswer, reload } = useLoad(load);
  const genPath = useCallback(
    ({ user }: PerformanceRow) =>
      `${appRoutes.genPath(ROUTE, { userID: String(user.id) })}?type=${role}`,
    [role],
  );
  const archive = useCallback(
    ({ id }: PerformanceRow): Command<Promise<void>> =>
      async () => {
        await dispatch(archiveProgressSummary(id));
        const left = answer?.results.filter((row) => row.id !== id) ?? [];
        // Others move up.
        if (left.length === 0) reload();
        else
          setAnswer(
            (last) => last && { ...last, results: last.results.filter((row) => row.id !== id) },
          );
      },
    [answer, dispatch, reload, setAnswer],
  );
  return (
    <PerformanceList
      address={address}
      state={state}
      onRetry={reload}
      count={answer?.count}
      roles={OFFBOARDING_ROLES}
      role={role}
    >
      <PerformanceTable rows={answer?.results ?? []} genPath={genPath} onArchive={archive} />
    </PerformanceList>
  );
}
