import { useCallback, useMemo } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { BackLink } from '#/ui/panels/BackLink';
import { OFFBOARDING } from '../records';
import { isPlacedIn } from '../saveSchedule';
import { scheduleThunks } from '../scheduleCommands';
import { OnboardScheduleEditor } from './OnboardScheduleEditor';
import styles from './schedules.module.css';
import { useTemplateChoice } from './useTemplateChoice';

const ROUTE = 'admin.adminActivities.onboardingActivities.schedule';

/** What new colleagues get on which day: the schedule that the address names, a copy of it, or a new one. */
export function OnboardSchedulePage({
  params: { scheduleID = 'new', action },
}: RouteViewProps<typeof ROUTE>) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_onboarding_activities_schedule' }));
  return <OpenSchedule key={`${scheduleID} ${action}`} scheduleID={scheduleID} action={action} />;
}

interface OpenScheduleProps {
  readonly scheduleID: string;
  readonly action?: string;
}

function OpenSchedule({ scheduleID, action }: OpenScheduleProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const choice = useTemplateChoice();
  const isNew = scheduleID === 'new';
  const schedule = useAppSelector(({ onboardActivity }) =>
    onboardActivity.schedule.list.find(
      // One for people who leave has a page of its own.
      ({ id, schedule_type: type }) => String(id) === scheduleID && type !== OFFBOARDING,
    ),
  );
  const held = useAppSelector(({ onboardActivity }) => onboardActivity.schedule.templateSelected);
  // A late answer may bring those of another schedule.
  const entries = useMemo(
    () => held.filter((entry) => isPlacedIn(entry, scheduleID)),
    [held, scheduleID],
  );
  const { state, failure, reload } = useLoad(
    useCallback(
      async () =>
        isNew
          ? dispatch(scheduleThunks.openNewSchedule())
          : dispatch(scheduleThunks.loadOneScheduleActivity(Number(scheduleID))),
      [dispatch, isNew, scheduleID],
    ),
  );
  const isKnown = isNew || schedule !== undefined;
  const isGone = isHttpFailure(failure) && failure.status === 404;
  return (
    <>
      <div className={styles.way}>
        <BackLink to={appRoutes.genPath(ROUTE)} />
      </div>
      <LoadFrame
        state={isKnown || isGone ? 'ready' : state}
        onRetry={reload}
        isEmpty={!isKnown}
        empty={formatMessage({ id: 'console.schedules.gone' })}
      >
        <OnboardScheduleEditor
          scheduleID={isNew ? 'new' : Number(scheduleID)}
          isCopy={!isNew && action === 'copy'}
          schedule={schedule}
          entries={entries}
          state={state}
          onRetry={reload}
          choice={choice}
        />
      </LoadFrame>
    </>
  );
}
