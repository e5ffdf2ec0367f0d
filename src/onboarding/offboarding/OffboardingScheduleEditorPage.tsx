import { useCallback } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { BackLink } from '#/ui/panels/BackLink';
import { OFFBOARDING } from '../records';
import { EVERYBODY, type OffboardingSchedule } from './offboardingSchedule';
import { offboardingScheduleThunks } from './offboardingScheduleCommands';
import { OffboardingScheduleForm } from './OffboardingScheduleForm';
import styles from '../schedules/schedules.module.css';

interface OffboardingScheduleEditorPageProps {
  readonly scheduleID: number | 'new';
  /** A new schedule is made of the one with this id. */
  readonly isCopy: boolean;
}

const NEW_SCHEDULE: Partial<OffboardingSchedule> = { groups: [EVERYBODY] };

/** Opens one schedule. Give it a key of its address. */
export function OffboardingScheduleEditorPage({
  scheduleID,
  isCopy,
}: OffboardingScheduleEditorPageProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const load = useCallback(async (): Promise<Partial<OffboardingSchedule> | undefined> => {
    if (scheduleID === 'new') return NEW_SCHEDULE;
    const stored = await dispatch(offboardingScheduleThunks.loadSchedule(scheduleID));
    // One for new colleagues has a page of its own, and a save would make it one for people who leave.
    return stored.schedule_type === OFFBOARDING ? stored : undefined;
  }, [dispatch, scheduleID]);
  const { state, answer: schedule, failure, setAnswer, reload } = useLoad(load);
  const isGone = isHttpFailure(failure) && failure.status === 404 && !schedule;
  return (
    <>
      <div className={styles.way}>
        <BackLink to={appRoutes.genPath('admin.adminActivities.offboarding.schedule')} />
      </div>
      <LoadFrame
        state={isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!schedule}
        empty={formatMessage({ id: 'console.schedules.gone' })}
      >
        {schedule && (
          <OffboardingScheduleForm
            scheduleID={scheduleID}
            isCopy={isCopy}
            schedule={schedule}
            onStored={setAnswer}
            onReload={reload}
          />
        )}
      </LoadFrame>
    </>
  );
}
