import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import type { ActivitySchedule } from '../records';

interface ScheduleWordsProps {
  readonly schedule: Partial<ActivitySchedule>;
  readonly readOnly: boolean;
  /** The name that stays where nobody writes another. */
  readonly keptName?: string;
}

/** What a schedule is called, and what it is for. */
export function ScheduleWords({ schedule, readOnly, keptName }: ScheduleWordsProps) {
  const { formatMessage } = useIntl();
  const name = formatMessage({ id: 'label.schedule_name' });
  const description = formatMessage({ id: 'label.schedule_description' });
  if (readOnly) {
    return (
      <FactList
        facts={[
          { label: name, value: schedule.name },
          { label: description, value: schedule.description, isWide: true },
        ]}
      />
    );
  }
  return (
    <>
      <FormField
        name="name"
        required
        label={name}
        placeholder={keptName || formatMessage({ id: 'console.schedules.name_hint' })}
      />
      <FormField
        name="description"
        component={TextAreaField}
        required
        rows={3}
        label={description}
        placeholder={formatMessage({ id: 'label.enter_description' })}
      />
    </>
  );
}
