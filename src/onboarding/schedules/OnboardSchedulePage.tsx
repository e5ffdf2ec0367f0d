import { useCallback, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { isPlacedIn } from '../saveSchedule';
import { scheduleThunks } from '../scheduleCommands';
import { OnboardScheduleEditor } from './OnboardScheduleEditor';
import { OnboardScheduleList } from './OnboardScheduleList';
import styles from './schedules.module.css';
import { useTemplateChoice } from './useTemplateChoice';

const ROUTE = 'admin.adminActivities.onboardingActivities.schedule';

/** What new colleagues get on which day: all schedules, or the one that the address names. */
export function OnboardSchedulePage({
  params: { scheduleID, action },
  location,
}: RouteViewProps<typeof ROUTE>) {
  if (!scheduleID) return <OnboardScheduleList location={location} />;
  return <OpenSchedule scheduleID={scheduleID} action={action} />;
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
    onboardActivity.schedule.list.find(({ id }) => String(id) === scheduleID),
  );
  const held = useAppSelector(({ onboardActivity }) => onboardActivity.schedule.templateSelected);
  // A late answer may bring those of another schedule.
  const entries = useMemo(
    () => held.filter((entry) => isPlacedIn(entry, scheduleID)),
    [held, scheduleID],
  );
  const { state, reload } = useLoad(
    useCallback(
      async () =>
        isNew
          ? dispatch(scheduleThunks.openNewSchedule())
          : dispatch(scheduleThunks.loadOneScheduleActivity(Number(scheduleID))),
      [dispatch, isNew, scheduleID],
    ),
  );
  const isKnown = isNew || schedule !== undefined;
  return (
    <>
      <div className={styles.way}>
        <Button basic icon="chevron left" render={<Link to={appRoutes.genPath(ROUTE)} />}>
          {formatMessage({ id: 'label.back' })}
        </Button>
      </div>
      <LoadFrame state={isKnown ? 'ready' : state} onRetry={reload} isEmpty={!isKnown}>
        <OnboardScheduleEditor
          key={`${scheduleID} ${action}`}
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
