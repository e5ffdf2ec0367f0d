import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ScheduleSyncForm } from '#/integrations/contentSync/ScheduleSyncForm';
import { toLocalTime } from '#/integrations/contentSync/timeOfDay';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { LastVtnSync } from './LastVtnSync';
import { useVtnScheduleEnabled } from './useVtnScheduleEnabled';
import { useVtnSyncSchedule } from './useVtnSyncSchedule';

/** The platform's own library of answers: when it came last, and when it comes again. */
export function VtnContentSyncSettings() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_global_settings' }));
  const dispatch = useAppDispatch();
  const schedule = useVtnSyncSchedule();
  const enabled = useVtnScheduleEnabled();
  const loads = [schedule, enabled];
  return (
    <>
      {loads.some(({ state }) => state === 'failed') && (
        <LoadFailure
          header={formatMessage({ id: 'console.sync.schedule_failed' })}
          onTry={() => {
            for (const load of loads) if (load.state === 'failed') load.reload();
          }}
        />
      )}
      <ScheduleSyncForm
        lastSync={<LastVtnSync />}
        isEnabledScheduleSync={enabled.isScheduleEnabled}
        // What nobody knows can't be changed.
        isLoading={!schedule.scheduleSync || enabled.isScheduleEnabled === undefined}
        minHourLimit={toLocalTime('18:00')}
        maxHourLimit={toLocalTime('06:00')}
        scheduleSyncDescription={formatMessage({ id: 'console.sync.vtn_limits' })}
        selectedDays={schedule.scheduleSync?.days_of_week}
        timeOfDay={schedule.scheduleSync?.scheduled_time}
        updateSchedule={schedule.updateSchedule}
        toggleSchedule={enabled.toggleSchedule}
        onSaved={() => dispatch(tellSuccess('console.sync.schedule_saved'))}
      />
    </>
  );
}
