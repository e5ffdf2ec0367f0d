import { useCallback } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { formatMessage as write } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { ListChoice } from '#/lumeno/admin/page/ListChoice';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { onboardActivityActions } from '../onboardActivityActions';
import type { ActivitySchedule } from '../records';
import { scheduleThunks } from '../scheduleCommands';
import { useSearchTerm } from '../useSearchTerm';
import { ScheduleListFrame } from './ScheduleListFrame';

const SCHEDULE_SORT_ORDERS = {
  '-sys_date_updated': 'label.date_updated_newest',
  sys_date_updated: 'label.date_updated_oldest',
  status: 'label.status_A_Z',
  '-status': 'label.status_Z_A',
  name: 'label.schedule_name_A_Z',
  '-name': 'label.schedule_name_Z_A',
} as const;

const NEWEST_FIRST = '-sys_date_updated';

/** What is planned for new colleagues. */
export function OnboardScheduleList({ location }: Pick<RouteViewProps, 'location'>) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_onboarding_activities_schedule' }));
  const dispatch = useAppDispatch();
  const address = useListAddress(location, { perPage: 24, usualOrder: NEWEST_FIRST });
  const { paging, search } = address;
  const term = useSearchTerm(search);
  const load = useCallback(async () => {
    dispatch(onboardActivityActions.setSearchScheduleTerm(term));
    dispatch(onboardActivityActions.resetTemplateInterval());
    const { searchTerm, loadScheduleActivityList } = scheduleThunks;
    const end = await dispatch(term ? searchTerm(paging) : loadScheduleActivityList(paging));
    return end ?? 'there';
  }, [dispatch, paging, term]);
  const { state, answer, reload } = useLoad(load);
  const { count, list } = useAppSelector(({ onboardActivity }) => onboardActivity.schedule);

  const remove = useCallback(
    ({ id, name = '' }: ActivitySchedule): Command<Promise<void>> =>
      async (_dispatch, getState) => {
        const texts = {
          header: write({ id: 'label.success' }),
          message: write({ id: 'console.schedules.deleted', values: { name } }),
        };
        await dispatch(scheduleThunks.deleteOneScheduleActivity(id, texts));
        // Others move up.
        if (getState().onboardActivity.schedule.list.length === 0) reload();
      },
    [dispatch, reload],
  );
  return (
    <ScheduleListFrame
      area="onboardingActivities"
      address={address}
      state={state}
      onRetry={reload}
      count={answer && count}
      schedules={list}
      onDelete={remove}
      filters={
        <ListChoice
          label={formatMessage({ id: 'label.sort_by' })}
          options={SCHEDULE_SORT_ORDERS}
          value={paging.orderBy ?? NEWEST_FIRST}
          onChange={(orderBy) => address.change({ orderBy })}
        />
      }
    />
  );
}
