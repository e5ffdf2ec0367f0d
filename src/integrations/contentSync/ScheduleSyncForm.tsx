import type { ReactNode } from 'react';
import { Section } from '#/lumeno/Section';
import styles from './ScheduleSyncForm.module.css';
import { ScheduleSyncSettingsForm, type ScheduleSettingsProps } from './ScheduleSyncSettingsForm';

export interface ScheduleSyncFormProps extends ScheduleSettingsProps {
  /** Stands above the form: what came of the last sync. */
  readonly lastSync?: ReactNode;
  /** A sync is being started. */
  readonly isSyncLoading?: boolean;
}

/**
 * When content is fetched from somewhere else: on some days of the week, at one time.
 *
 * `<ScheduleSyncForm lastSync={<LastSyncResults ... />} isAlwaysEnabled selectedDays={days} timeOfDay="21:30" updateSchedule={save} />`
 */
export function ScheduleSyncForm({
  lastSync,
  isSyncLoading = false,
  ...settings
}: ScheduleSyncFormProps) {
  return (
    <Section aria-busy={isSyncLoading || undefined} className={styles.frame}>
      {lastSync}
      <ScheduleSyncSettingsForm {...settings} />
    </Section>
  );
}
