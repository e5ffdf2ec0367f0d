import { useCallback } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import type { ActivitySchedule } from '../records';
import { ScheduleListFrame } from '../schedules/ScheduleListFrame';
import { offboardingScheduleThunks } from './offboardingScheduleCommands';

/** What is planned for people who leave, a page at a time. */
export function OffboardingScheduleList({ location }: Pick<RouteViewProps, 'location'>) {
  const dispatch = useAppDispatch();
  const address = useListAddress(location, {
    perPage: 10,
    afterResize: 'first page',
    usualOrder: '-sys_date_updated',
  });
  const { paging, search } = address;
  const { state, answer, reload } = useLoad(
    useCallback(
      () =>
        dispatch(
          offboardingScheduleThunks.loadOffboardingSchedules({ ...paging, searchTerm: search }),
        ),
      [dispatch, paging, search],
    ),
  );
  const remove = useCallback(
    ({ id, name = '' }: ActivitySchedule): Command<Promise<void>> =>
      async () => {
        await dispatch(offboardingScheduleThunks.deleteScheduleActivity(id));
        dispatch(
          tellSuccess('console.schedules.deleted', {
            title: 'console.toast.success',
            values: { name },
          }),
        );
        reload();
      },
    [dispatch, reload],
  );
  return (
    <ScheduleListFrame
      area="offboarding"
      address={address}
      state={state}
      onRetry={reload}
      count={answer?.count}
      schedules={answer?.results ?? []}
      onDelete={remove}
    />
  );
}
