import { useCallback } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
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
  const load = useCallback(
    async (): Promise<Partial<OffboardingSchedule>> =>
      scheduleID === 'new'
        ? NEW_SCHEDULE
        : dispatch(offboardingScheduleThunks.loadSchedule(scheduleID)),
    [dispatch, scheduleID],
  );
  const { state, answer: schedule, setAnswer, reload } = useLoad(load);
  return (
    <>
      <div className={styles.way}>
        <Button
          basic
          icon="chevron left"
          render={<Link to={appRoutes.genPath('admin.adminActivities.offboarding.schedule')} />}
        >
          {formatMessage({ id: 'label.back' })}
        </Button>
      </div>
      <LoadFrame state={state} onRetry={reload} isEmpty={!schedule}>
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
