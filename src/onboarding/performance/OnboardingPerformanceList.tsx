import { createSelector } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useLoad } from '#/core/store/useLoad';
import { formatMessage } from '#/i18n/formatMessage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { onboardActivityActions } from '../onboardActivityActions';
import { performanceThunks } from '../performanceCommands';
import { NEW_HIRE } from '../records';
import { useSearchTerm } from '../useSearchTerm';
import { PerformanceList } from './PerformanceList';
import { ONBOARDING_ROLES, PERFORMANCE_LIST } from './performanceOptions';
import { PerformanceTable, type PerformanceRow } from './PerformanceTable';

const ROUTE = 'admin.adminActivities.onboardingActivities.performance';

/** How far new colleagues are, and those who do something for them. */
export function OnboardingPerformanceList({ location }: Pick<RouteViewProps, 'location'>) {
  const dispatch = useAppDispatch();
  const address = useListAddress(location, PERFORMANCE_LIST);
  const { choices, page, paging } = address;
  const term = useSearchTerm((choices.searchTerm ?? '').trim());
  // Only new colleagues are searched.
  const role = term ? NEW_HIRE : (choices.show ?? NEW_HIRE);
  const load = useCallback(() => {
    dispatch(onboardActivityActions.setSearchPerformanceTerm(term));
    return dispatch(performanceThunks.loadPerformanceList({ ...paging, filterBy: role }));
  }, [dispatch, paging, role, term]);
  const { state, answer, reload } = useLoad(load);
  const rows = useAppSelector(selectOnboardingPerformanceList);
  const count = useAppSelector(({ onboardActivity }) => onboardActivity.performance.count);

  const genPath = useCallback(
    ({ type = role, user }: PerformanceRow) =>
      `${appRoutes.genPath(ROUTE, { userID: String(user.id) })}?type=${type}`,
    [role],
  );
  const archive = useCallback(
    ({ id }: PerformanceRow): Command<Promise<void>> =>
      async (_dispatch, getState) => {
        const texts = {
          header: formatMessage({ id: 'label.success' }),
          message: formatMessage({ id: 'console.progress.archived' }),
        };
        await dispatch(performanceThunks.archiveOnePerformanceSummary(id, texts));
        // Others move up.
        if (getState().onboardActivity.performance.list.length === 0) reload();
      },
    [dispatch, reload],
  );
  if (!choices.show) return <Redirect to={address.genPath({ show: NEW_HIRE }, page)} />;
  return (
    <PerformanceList
      address={address}
      state={state}
      onRetry={reload}
      count={answer && count}
      roles={ONBOARDING_ROLES}
      role={role}
      isSearchLimited
    >
      <PerformanceTable rows={rows} genPath={genPath} onArchive={archive} />
    </PerformanceList>
  );
}

/** Who can't be named is left out. */
const selectOnboardingPerformanceList = createSelector(
  [
    ({ onboardActivity }: RootState) => onboardActivity.performance.list,
    ({ entities }: RootState) => entities.users.entities,
  ],
  (list, users): readonly PerformanceRow[] =>
    list.flatMap((summary) => {
      const user = users[summary.user];
      return user ? [{ ...summary, user }] : [];
    }),
);
