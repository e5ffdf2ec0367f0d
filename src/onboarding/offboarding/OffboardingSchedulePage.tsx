import type { RouteViewProps } from '#/core/routes/routeView';
import { SCHEDULE_COPY_ACTION } from './offboardingSchedule';
import { OffboardingScheduleEditorPage } from './OffboardingScheduleEditorPage';

/** What happens on which day around somebody's last one: the schedule that the address names, a copy of it, or a new one. */
export function OffboardingSchedulePage({
  params: { scheduleID, action },
}: RouteViewProps<'admin.adminActivities.offboarding.schedule'>) {
  const isNew = scheduleID === 'new';
  return (
    <OffboardingScheduleEditorPage
      key={`${scheduleID} ${action}`}
      scheduleID={isNew ? 'new' : Number(scheduleID)}
      isCopy={!isNew && action === SCHEDULE_COPY_ACTION}
    />
  );
}
