import { useState } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch } from '#/core/store/hooks';
import type { LoadState } from '#/core/store/loadState';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { UserPicture } from '#/people/avatars/UserPicture';
import { formatUserName } from '#/people/names/formatUserName';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { BackLink } from '#/ui/panels/BackLink';
import { groupByState, type PerformedActivity } from '../progress/progressSelectors';
import { NEW_HIRE } from '../records';
import { ActivityStateColumn } from './ActivityStateColumn';
import { escalateProgress } from './escalateProgress';
import styles from './performance.module.css';

interface PersonPerformanceProps {
  /** The role whose activities are shown. */
  readonly type: string;
  readonly state: LoadState;
  readonly onRetry: () => void;
  /** Absent until it is known. */
  readonly user: User | undefined;
  readonly manager: User | undefined;
  readonly jobRole: string | undefined;
  readonly activities: readonly PerformedActivity[];
  /** The list. */
  readonly backTo: string;
}

const COLUMNS = {
  active: 'ui.progress.active',
  delinquent: 'label.delinquent',
  overdue: 'label.overdue',
  completed: 'label.completed',
} as const;

/** Everything that one person has to do in one role, and who to turn to. */
export function PersonPerformance({
  type,
  state,
  onRetry,
  user,
  manager,
  jobRole,
  activities,
  backTo,
}: PersonPerformanceProps) {
  const { formatMessage, locale } = useIntl();
  const groups = groupByState(activities);
  const isLate = groups.overdue.length + groups.delinquent.length > 0;
  const facts = [
    { label: formatMessage({ id: 'console.activities.person_title' }), value: user?.title },
    { label: formatMessage({ id: 'label.job_role' }), value: jobRole },
    { label: formatMessage({ id: 'label.department' }), value: user?.department },
    { label: formatMessage({ id: 'label.manager' }), value: <ManagerLink manager={manager} /> },
    {
      label: formatMessage({ id: 'ui.people.start_date' }),
      value: formatLocalizedDate(user?.start_date, false, locale),
    },
  ];
  return (
    <>
      <div className={styles.actions}>
        <BackLink to={backTo} />
        <EscalateButton userID={user?.id} isOffered={isLate} />
      </div>
      <LoadFrame state={state} onRetry={onRetry} isEmpty={!user}>
        {user && (
          <>
            <div className={styles.head}>
              <UserPicture user={user} width={64} />
              <Header as="h2">
                <Link to={appRoutes.genPath('app.directory.detail', { userID: user.id })}>
                  {formatUserName(user)}
                </Link>
              </Header>
            </div>
            <FactList facts={facts.filter(({ value }) => value)} />
            <p className={styles.remaining}>
              {formatMessage(
                { id: 'message.count_remaining_activities' },
                { activitiesRemainingCount: groups.scheduled[0]?.count ?? 0 },
              )}
            </p>
            <div className={styles.columns}>
              {(Object.keys(COLUMNS) as (keyof typeof COLUMNS)[]).map((key) => (
                <ActivityStateColumn
                  key={key}
                  title={formatMessage({ id: COLUMNS[key] })}
                  activities={groups[key]}
                  isNewHire={type !== NEW_HIRE}
                />
              ))}
            </div>
          </>
        )}
      </LoadFrame>
    </>
  );
}

function ManagerLink({ manager }: { readonly manager: User | undefined }) {
  const { formatMessage } = useIntl();
  return manager ? (
    <Link to={appRoutes.genPath('app.directory.detail', { userID: manager.id })}>
      {formatUserName(manager)}
    </Link>
  ) : (
    <Link to={appRoutes.genPath('app.directory')}>
      {formatMessage({ id: 'console.progress.no_manager' })}
    </Link>
  );
}

interface EscalateButtonProps {
  readonly userID: number | undefined;
  /** Something is late. */
  readonly isOffered: boolean;
}

function EscalateButton({ userID, isOffered }: EscalateButtonProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isRunning, setRunning] = useState(false);
  const escalate = async () => {
    if (!userID) return;
    setRunning(true);
    // People hear of a failure from the client.
    await dispatch(escalateProgress(userID)).catch(passOver);
    setRunning(false);
  };
  return (
    <Button
      primary
      icon="bullhorn"
      disabled={!userID || !isOffered}
      loading={isRunning}
      onClick={() => void escalate()}
    >
      {formatMessage({ id: 'console.progress.escalate' })}
    </Button>
  );
}
