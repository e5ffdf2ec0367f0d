import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { List } from '#/ui/kit/List';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ActivityItem } from '../activities/ActivityItem';
import { formatDeadlineLabel } from '../formatDeadlineLabel';
import { CountedTitle } from '../progress/CountedTitle';
import type { PerformedActivity } from '../progress/progressSelectors';
import { PROGRESS_STATES } from '../records';
import styles from './performance.module.css';

/** So many are in sight at first. */
const FIRST_COUNT = 2;

interface ActivityStateColumnProps {
  readonly title: string;
  readonly activities: readonly PerformedActivity[];
  /** Somebody else is new: each activity says for whom it is. */
  readonly isNewHire?: boolean;
}

/** What somebody has to do, as far as it stands equally. */
export function ActivityStateColumn({
  title,
  activities,
  isNewHire = false,
}: ActivityStateColumnProps) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const named = activities.filter(({ template }) => template);
  const shown = isOpen ? named : named.slice(0, FIRST_COUNT);
  return (
    <Boundaries>
      <section className={styles.column} aria-label={title}>
        <Header as="h3" size="small">
          <CountedTitle count={named.length || undefined}>{title}</CountedTitle>
        </Header>
        {named.length === 0 && (
          <NoticeMessage
            content={formatMessage({ id: 'console.progress.no_tasks' }, { state: title })}
          />
        )}
        <List aria-label={title}>
          {shown.map((activity) => (
            <ActivityItem
              key={activity.key}
              template={activity.template ?? {}}
              meta={
                activity.state === PROGRESS_STATES.COMPLETE
                  ? undefined
                  : formatDeadlineLabel(activity)
              }
              {...(isNewHire &&
                activity.user_requested && {
                  attachedHeader: formatMessage(
                    { id: 'console.progress.new_hire' },
                    { name: formatUserName(activity.user_requested) },
                  ),
                })}
            />
          ))}
        </List>
        {shown.length < named.length && (
          <Button basic fluid onClick={() => setOpen(true)}>
            {formatMessage({ id: 'label.load_more' })}
          </Button>
        )}
      </section>
    </Boundaries>
  );
}
