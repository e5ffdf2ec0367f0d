import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { SmallPicture } from '#/people/directory/SmallPicture';
import { formatUserName } from '#/people/names/formatUserName';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { List } from '#/ui/kit/List';
import { Loader } from '#/ui/kit/Loader';
import { ListItem } from '#/ui/lists/ListItem';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { formatDeadlineLabel } from '../formatDeadlineLabel';
import { NEW_HIRE, PROGRESS_STATES } from '../records';
import styles from './progress.module.css';
import { groupByState, type PerformedActivity } from './progressSelectors';
import { usePersonProgress } from './usePersonProgress';

const GROUPS = {
  delinquent: 'label.delinquent',
  overdue: 'label.overdue',
  active: 'label.remaining',
  completed: 'label.completed',
} as const;

/** A new colleague is late: what with, and the way to talk to them. */
export function OnboardingActivitiesEscalate({
  params: { userID },
}: RouteViewProps<'app.toDo.onboardingActivitiesEscalate'>) {
  const { formatMessage } = useIntl();
  const { activities, isKnown, reload, state, user } = usePersonProgress(userID, NEW_HIRE);
  const groups = groupByState(activities);
  const late = groups.delinquent.length + groups.overdue.length;
  const isLoading = !isKnown && state === 'loading';
  const name = formatUserName(user ?? {});
  return (
    <Boundaries>
      <BodyClassName className="main-padding main-active" />
      <MainPanel>
        <BackTitleMenu
          title={
            isLoading
              ? formatMessage({ id: 'category.loading' })
              : formatMessage(
                  { id: 'label.no_of_activities_overdue' },
                  { activitiesOverdueCount: late },
                )
          }
        />
        <div className={styles.page}>
          {user && (
            <List>
              <ListItem
                isCard
                to={appRoutes.genPath('app.directory.detail', { userID })}
                image={<SmallPicture user={user} />}
                name={formatMessage(
                  { id: /s$/i.test(name) ? 'ui.progress.profile_after_s' : 'ui.progress.profile' },
                  { name },
                )}
              />
            </List>
          )}
          {isLoading && <Loader size="large" />}
          {state === 'failed' && (
            <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={reload} />
          )}
          {isKnown && (
            <>
              <Header as="h3">{formatMessage({ id: 'ui.progress.details' })}</Header>
              {(Object.keys(GROUPS) as (keyof typeof GROUPS)[]).map((key) => (
                <ShortList
                  key={key}
                  title={formatMessage({ id: GROUPS[key] })}
                  activities={groups[key]}
                />
              ))}
            </>
          )}
          <Button
            primary
            icon="chat"
            className={styles.chat}
            loading={!user}
            disabled={!user}
            render={
              user && (
                <Link to={appRoutes.genPath('app.messages.navigation.direct.user', { userID })} />
              )
            }
          >
            {formatMessage({ id: 'label.chat' })}
          </Button>
        </div>
      </MainPanel>
    </Boundaries>
  );
}

interface ShortListProps {
  readonly title: string;
  readonly activities: readonly PerformedActivity[];
}

function ShortList({ title, activities }: ShortListProps) {
  const named = activities.filter(({ template }) => template);
  if (named.length === 0) return null;
  return (
    <section>
      <Header as="h4">{title}</Header>
      <ul className={styles.lines}>
        {named.map((activity) => (
          <li key={activity.id}>
            <b>{activity.template?.title}</b>
            {activity.state !== PROGRESS_STATES.COMPLETE &&
              withLabel('', formatDeadlineLabel(activity))}
          </li>
        ))}
      </ul>
    </section>
  );
}
