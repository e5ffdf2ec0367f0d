import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useEffectEvent, useState } from 'react';
import type { FormErrors } from '#/core/forms/formRecord';
import { toText } from '#/lumeno/data/toText';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { TextArea } from '#/ui/kit/TextArea';
import styles from './ScheduleSyncForm.module.css';
import { isTimeWithin, writeTime } from './timeOfDay';
import { WeekDayButtons } from './WeekDayButtons';

/** What the form hands over. The list of places has the name that its owner gave it. */
export interface ScheduleSyncValues {
  readonly weekDays: readonly string[];
  readonly timeDay: string;
  /** Absent where the schedule is always on. */
  readonly scheduleSyncCheckbox?: boolean;
  readonly [field: string]: unknown;
}

export interface ScheduleSettingsProps {
  /** There is no switch for the schedule. */
  readonly isAlwaysEnabled?: boolean;
  /** How that switch stands. */
  readonly isEnabledScheduleSync?: boolean;
  readonly isLoading?: boolean;
  readonly selectedDays?: readonly string[];
  /** As people here read the clock: "21:30". */
  readonly timeOfDay?: string;
  readonly minHourLimit?: string;
  readonly maxHourLimit?: string;
  readonly scheduleSyncDescription?: string;
  readonly shouldDisplaySpaces?: boolean;
  /** Which places of the source the content comes from. */
  readonly spaces?: {
    readonly fieldName: string;
    readonly label: string;
    readonly description?: string;
    readonly value?: string;
  };
  /** Both get the same values at the same time; the form waits for the two, and says nothing of their failures. */
  readonly updateSchedule?: (values: ScheduleSyncValues) => unknown;
  readonly toggleSchedule?: (values: ScheduleSyncValues) => unknown;
  /** Both have worked. */
  readonly onSaved?: () => void;
  /** Without it nobody is offered to empty the schedule. Of a failure people hear from the client. */
  readonly resetScheduleSync?: () => Promise<void>;
}

const NO_DAYS: readonly string[] = [];

export function ScheduleSyncSettingsForm({
  isAlwaysEnabled = false,
  isEnabledScheduleSync = false,
  isLoading = false,
  selectedDays = NO_DAYS,
  timeOfDay = '',
  minHourLimit,
  maxHourLimit,
  scheduleSyncDescription,
  shouldDisplaySpaces = false,
  spaces,
  updateSchedule,
  toggleSchedule,
  onSaved,
  resetScheduleSync,
}: ScheduleSettingsProps) {
  const { formatMessage } = useIntl();
  const list = shouldDisplaySpaces ? spaces : undefined;
  const isOn = (values: ScheduleSyncValues) =>
    isAlwaysEnabled || values.scheduleSyncCheckbox === true;
  const isInTime = (time: string) => isTimeWithin(time, minHourLimit, maxHourLimit);

  const initialValues: ScheduleSyncValues = {
    weekDays: selectedDays,
    timeDay: timeOfDay,
    ...(!isAlwaysEnabled && { scheduleSyncCheckbox: isEnabledScheduleSync }),
    ...(list && { [list.fieldName]: list.value ?? '' }),
  };
  const form = useLocalForm<ScheduleSyncValues>({
    initialValues,
    enableReinitialize: 'merge',
    isInitialValid: true,
    validate: (values): FormErrors => {
      if (!isOn(values)) return {};
      return {
        ...(values.weekDays.length === 0 && { weekDays: true }),
        ...(!(values.timeDay && isInTime(values.timeDay)) && { timeDay: true }),
      };
    },
    onSubmit: async (values) => {
      await Promise.all([updateSchedule?.(values), toggleSchedule?.(values)]);
      setSaved(values);
      onSaved?.();
    },
  });
  const { values, setFieldValue } = form;

  // The server may write things in its own way. What was typed meanwhile stays.
  const [saved, setSaved] = useState<ScheduleSyncValues>();
  const takeWhatIsStored = useEffectEvent((sent: ScheduleSyncValues) => {
    for (const [name, value] of Object.entries(initialValues)) {
      if (isEqual(values[name], sent[name])) setFieldValue(name, value);
    }
  });
  useEffect(() => {
    if (saved) takeWhatIsStored(saved);
  }, [saved]);
  const [isResetting, setResetting] = useState(false);
  const reset = async (resetSchedule: () => Promise<void>) => {
    setResetting(true);
    try {
      await resetSchedule();
      // Also what somebody had chosen before.
      setFieldValue('weekDays', NO_DAYS);
      setFieldValue('timeDay', '');
    } catch (error) {
      passOver(error);
    } finally {
      setResetting(false);
    }
  };
  const isClosed = isLoading || isResetting || !isOn(values);
  return (
    <Form
      className={styles.form}
      data-unsaved={form.dirty || undefined}
      onSubmit={form.handleSubmit}
    >
      <Header as="h3">{formatMessage({ id: 'console.sync.settings' })}</Header>
      {!isAlwaysEnabled && (
        <Checkbox
          id="schedule_checkbox"
          name="scheduleSyncCheckbox"
          label={formatMessage({ id: 'console.sync.enable' })}
          checked={values.scheduleSyncCheckbox ?? false}
          onChange={({ target }) => setFieldValue('scheduleSyncCheckbox', target.checked)}
        />
      )}
      {list && (
        <Field label={list.label} hint={list.description}>
          <TextArea
            name={list.fieldName}
            rows={6}
            // Typed before the list is known, it would take its place.
            disabled={list.value === undefined}
            value={toText(values[list.fieldName])}
            onChange={({ target }) => setFieldValue(list.fieldName, target.value)}
          />
        </Field>
      )}
      <div className={styles.schedule}>
        <div>
          <WeekDayButtons
            label={formatMessage({ id: 'console.sync.schedule' })}
            required={isOn(values)}
            chosen={values.weekDays}
            disabled={isClosed || form.isSubmitting}
            onChange={(days) => setFieldValue('weekDays', days)}
          />
          {scheduleSyncDescription && <p className={styles.hint}>{scheduleSyncDescription}</p>}
        </div>
        <Field
          label={formatMessage({ id: 'console.sync.time' })}
          required={isOn(values)}
          error={
            isOn(values) &&
            values.timeDay !== '' &&
            !isInTime(values.timeDay) &&
            formatMessage(
              { id: 'console.sync.time_limits' },
              { earliest: writeTime(minHourLimit), latest: writeTime(maxHourLimit) },
            )
          }
        >
          <Input
            type="time"
            name="timeDay"
            min={minHourLimit}
            max={maxHourLimit}
            disabled={isClosed}
            // Whoever saves with Enter keeps the focus.
            readOnly={form.isSubmitting}
            value={values.timeDay}
            onChange={({ target }) => setFieldValue('timeDay', target.value)}
          />
        </Field>
      </div>
      <div className={styles.buttons}>
        <Button
          id="save_button"
          type="submit"
          primary
          loading={form.isSubmitting}
          disabled={!form.isSubmitting && (isLoading || isResetting || !form.isValid)}
        >
          {formatMessage({ id: 'label.save' })}
        </Button>
        {resetScheduleSync && selectedDays.length > 0 && (
          <Button
            basic
            negative
            loading={isResetting}
            onClick={() => void reset(resetScheduleSync)}
          >
            {formatMessage({ id: 'console.sync.reset' })}
          </Button>
        )}
      </div>
      <LeaveQuestion isDirty={form.dirty} />
    </Form>
  );
}
