import { useMemo } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import {
  groupScheduleTemplatesByInterval,
  type ScheduledActivity,
} from '../activities/groupScheduleTemplatesByInterval';
import { placementThunks } from '../placementCommands';
import type { ScheduledTemplateEntry, ScheduleInterval } from '../records';
import { ScheduleIntervalSection } from './ScheduleIntervalSection';
import styles from './schedules.module.css';

interface ScheduledActivitiesProps {
  readonly entries: readonly ScheduledTemplateEntry[];
  readonly state: LoadState;
  readonly onRetry: () => void;
  /** The schedule isn't stored yet, and what changes here neither. */
  readonly isLocal: boolean;
  /** They are moving into the stored schedule: for a moment this one has none. */
  readonly isSaving: boolean;
  /** Asks for another time. Without it, the activities are only read. */
  readonly onMove?: (placement: {
    readonly template: ScheduledActivity;
    readonly interval: ScheduleInterval;
  }) => void;
}

/** What people get of a schedule, day after day. */
export function ScheduledActivities({
  entries,
  state,
  onRetry,
  isLocal,
  isSaving,
  onMove,
}: ScheduledActivitiesProps) {
  const { formatMessage } = useIntl();
  const groups = groupScheduleTemplatesByInterval(entries);
  const menu = useMemo<readonly MenuEntry<ScheduledActivity>[]>(
    () =>
      onMove
        ? [
            {
              icon: 'edit',
              text: 'label.edit',
              opensDialog: true,
              run: (activity) => async () =>
                onMove({ template: activity, interval: activity.interval }),
            },
            {
              icon: 'trash',
              text: 'label.delete',
              isNegative: true,
              run: (activity) => remove(activity, isLocal),
            },
          ]
        : [],
    [isLocal, onMove],
  );
  return (
    <LoadFrame
      state={state}
      onRetry={onRetry}
      isEmpty={groups.length === 0 && !isSaving}
      empty={formatMessage({ id: 'console.schedules.add_first' })}
    >
      <div className={styles.intervals}>
        {groups.map((group) => (
          <ScheduleIntervalSection key={group.title} group={group} menu={menu} />
        ))}
      </div>
    </LoadFrame>
  );
}

function remove(
  { interval, templateID, title: name }: ScheduledActivity,
  isLocal: boolean,
): Command<Promise<void>> {
  return async (dispatch) => {
    await dispatch(placementThunks.deleteOneTemplateSelected(interval.id, templateID, isLocal));
    dispatch(tellSuccess('console.schedules.removed', { values: { name } }));
  };
}
