import { useIntl } from '#/i18n/useIntl';
import { EntryMenu } from '#/ui/actions/EntryMenu';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Header } from '#/ui/kit/Header';
import { List } from '#/ui/kit/List';
import type {
  IntervalGroup,
  ScheduledActivity,
} from '../activities/groupScheduleTemplatesByInterval';
import { TemplateItem } from '../activities/TemplateItem';
import styles from './schedules.module.css';

interface ScheduleIntervalSectionProps {
  readonly group: IntervalGroup;
  /** What can be done with an activity; nothing where the schedule is only read. */
  readonly menu?: readonly MenuEntry<ScheduledActivity>[];
}

/** The activities of a schedule that come at the same time. */
export function ScheduleIntervalSection({ group, menu = [] }: ScheduleIntervalSectionProps) {
  const { formatMessage } = useIntl();
  const { title, activities } = group;
  return (
    <section className={styles.interval}>
      <Header as="h3" size="small" className={styles.timing}>
        {title}
      </Header>
      <List className={styles.activities} aria-label={title}>
        {activities.map((activity) => (
          <TemplateItem
            key={activity.key}
            template={activity}
            headerAction={
              menu.length > 0 && (
                <EntryMenu
                  entries={menu}
                  subject={activity}
                  aria-label={formatMessage(
                    { id: 'console.schedules.actions_for' },
                    { name: activity.title },
                  )}
                />
              )
            }
          />
        ))}
      </List>
    </section>
  );
}
