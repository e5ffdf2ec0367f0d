import type { ComponentType } from 'react';
import { Section } from '#/lumeno/Section';
import styles from './ScheduleSyncForm.module.css';
import { ScheduleSyncSettingsForm, type ScheduleSettingsProps } from './ScheduleSyncSettingsForm';

export interface ScheduleSyncFormProps extends ScheduleSettingsProps {
  /** Stands above the form: what came of the last sync. */
  readonly LastSyncComponent?: ComponentType;
  /** A sync is being started. */
  readonly isSyncLoading?: boolean;
}

/**
 * When content is fetched from somewhere else: on some days of the week, at one time.
 *
 * `<ScheduleSyncForm LastSyncComponent={LastSync} isAlwaysEnabled selectedDays={days} timeOfDay="21:30" updateSchedule={save} />`
 */
export function ScheduleSyncForm({
  LastSyncComponent,
  isSyncLoading = false,
  ...settings
}: ScheduleSyncFormProps) {
  return (
    <Section aria-busy={isSyncLoading || undefined} className={styles.frame}>
      {LastSyncComponent && <LastSyncComponent />}
      <ScheduleSyncSettingsForm {...settings} />
    </Section>
  );
}
