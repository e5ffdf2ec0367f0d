import { useMemo } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import {
  groupScheduleTemplatesByInterval,
  type ScheduledActivity,
} from '../activities/groupScheduleTemplatesByInterval';
import type { ScheduledTemplateEntry } from '../records';
import { ScheduleIntervalSection } from '../schedules/ScheduleIntervalSection';
import styles from '../schedules/schedules.module.css';
import { offboardingPlacementThunks } from './offboardingPlacementCommands';

interface DepartureActivitiesProps {
  readonly entries: readonly ScheduledTemplateEntry[];
  readonly state: LoadState;
  readonly onRetry: () => void;
  /** Of a schedule that isn't stored yet, nothing is stored here either. */
  readonly kind: 'stored' | 'copy' | 'new';
  readonly readOnly: boolean;
  /** Asks for another time. */
  readonly onMove: (entry: ScheduledTemplateEntry) => void;
  readonly onDeleted: (entry: ScheduledTemplateEntry) => void;
}

/** What people get of a schedule, day after day around their last one. */
export function DepartureActivities({
  entries,
  state,
  onRetry,
  kind,
  readOnly,
  onMove,
  onDeleted,
}: DepartureActivitiesProps) {
  const { formatMessage } = useIntl();
  const menu = useMemo<readonly MenuEntry<ScheduledActivity>[]>(() => {
    const find = ({ interval, templateID }: ScheduledActivity) =>
      entries.find(
        (entry) => entry.interval.id === interval.id && entry.template.id === templateID,
      );
    const remove =
      (activity: ScheduledActivity): Command<Promise<void>> =>
      async (dispatch) => {
        const entry = find(activity);
        if (!entry) return;
        if (kind === 'stored') {
          await dispatch(offboardingPlacementThunks.deleteScheduleToTemplate(entry));
        }
        const values = { name: activity.title };
        dispatch(tellSuccess('console.schedules.removed', { values }));
        onDeleted(entry);
      };
    return [
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        run: (activity) => async () => {
          const entry = find(activity);
          if (entry) onMove(entry);
        },
      },
      { icon: 'trash', text: 'label.delete', isNegative: true, run: remove },
    ];
  }, [entries, kind, onDeleted, onMove]);

  if (kind === 'new') {
    return <NoticeMessage content={formatMessage({ id: 'console.offboarding.save_first' })} />;
  }
  const groups = groupScheduleTemplatesByInterval(entries);
  return (
    <>
      {kind === 'copy' && (
        <NoticeMessage content={formatMessage({ id: 'console.offboarding.not_copied' })} />
      )}
      <LoadFrame
        state={state}
        onRetry={onRetry}
        isEmpty={groups.length === 0}
        empty={formatMessage({ id: 'console.offboarding.add_first' })}
      >
        <div className={styles.intervals}>
          {groups.map((group) => (
            <ScheduleIntervalSection
              key={group.title}
              group={group}
              menu={readOnly ? undefined : menu}
            />
          ))}
        </div>
      </LoadFrame>
    </>
  );
}
