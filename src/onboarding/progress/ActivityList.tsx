import { useEffect } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { List } from '#/ui/kit/List';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ActivityItem } from '../activities/ActivityItem';
import { formatDeadlineLabel } from '../formatDeadlineLabel';
import type { PerformedActivity } from './progressSelectors';

interface ActivityListProps {
  readonly title: string;
  readonly activities: readonly PerformedActivity[];
}

/** Activities that have come equally far. */
export function ActivityList({ title, activities }: ActivityListProps) {
  const { formatMessage } = useIntl();
  useEffect(() => {
    for (const { id, template } of activities) {
      if (!template) console.warn(`Activity ${id} does not have an assigned template`);
    }
  }, [activities]);
  if (activities.length === 0) {
    return <NoticeMessage content={formatMessage({ id: 'label.no_activities_are' })} />;
  }
  return (
    <List aria-label={title}>
      {activities.map(
        (activity) =>
          activity.template && (
            <ActivityItem
              key={activity.id}
              template={activity.template}
              meta={formatDeadlineLabel(activity)}
            />
          ),
      )}
    </List>
  );
}
