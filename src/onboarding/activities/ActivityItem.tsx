import { classNames } from '#/ui/kit/classNames';
import { ListItem, type ListItemProps } from '#/ui/lists/ListItem';
import { ONBOARD_ACTIVITY_CATEGORIES } from '../activityCategories';
import type { ActivityTemplate } from '../records';
import styles from './ActivityItem.module.css';

interface ActivityItemProps extends Omit<ListItemProps, 'header' | 'description' | 'image'> {
  readonly template: Partial<ActivityTemplate>;
  /** Its text can be read elsewhere, so the first lines will do. */
  readonly isBrief?: boolean;
}

/** An activity as a card of a `List`. Its private notes stand above it, unless something else does. */
export function ActivityItem({ template, isBrief = false, ...rest }: ActivityItemProps) {
  const { id, title, description, private_notes: notes } = template;
  const category = template.category ?? '';
  const Icon = ONBOARD_ACTIVITY_CATEGORIES[category]?.image;
  return (
    <ListItem
      isCard
      className={classNames(
        isBrief ? styles.brief : styles.whole,
        rest.ribbon != null && styles.marked,
      )}
      attachedHeader={notes || undefined}
      {...rest}
      // Without a name it can still be opened.
      header={title || (id && `#${id}`)}
      description={description || undefined}
      image={
        Icon && (
          <div className={styles.picture}>
            <Icon />
          </div>
        )
      }
    />
  );
}
