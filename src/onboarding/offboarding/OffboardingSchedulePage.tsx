import type { RouteViewProps } from '#/core/routes/routeView';
import { OffboardingScheduleEditorPage } from './OffboardingScheduleEditorPage';
import { OffboardingScheduleList } from './OffboardingScheduleList';
import { SCHEDULE_COPY_ACTION } from './offboardingSchedule';

/** What happens on which day around somebody's last one: all schedules, or the one that the address names. */
export function OffboardingSchedulePage({
  params: { scheduleID, action },
  location,
}: RouteViewProps<'admin.adminActivities.offboarding.schedule'>) {
  if (!scheduleID) return <OffboardingScheduleList location={location} />;
  const isNew = scheduleID === 'new';
  return (
    <OffboardingScheduleEditorPage
      key={`${scheduleID} ${action}`}
      scheduleID={isNew ? 'new' : Number(scheduleID)}
      isCopy={!isNew && action === SCHEDULE_COPY_ACTION}
    />
  );
}
