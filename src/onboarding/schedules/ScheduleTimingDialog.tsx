import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { placementThunks, type TimingKind } from '../placementCommands';
import type { ScheduleInterval } from '../records';
import { DaysField } from './DaysField';
import styles from './schedules.module.css';
import { checkTiming, findTiming, TIMINGS, toTimingForm, type TimingValues } from './timingForm';

interface ScheduleTimingDialogProps {
  readonly scheduleID: number | 'new';
  /** "copy" while a copy of the schedule is being made. */
  readonly action?: string;
  readonly templateID: number;
  /** When it comes now. Without it, the template is added. */
  readonly interval?: ScheduleInterval;
  /** Of an activity that is there already. */
  readonly title?: string;
  readonly onClose: () => void;
}

const LABELS = {
  day_before: 'console.timing.day_before_start',
  first_day: 'console.timing.on_first_day',
  day_after: 'console.timing.day_after_start',
} as const;

/** Asks when new colleagues get an activity: so many days before their first day, on it, or after it. */
export function ScheduleTimingDialog({
  scheduleID,
  action,
  templateID,
  interval,
  title: name,
  onClose,
}: ScheduleTimingDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const form = `ScheduleTemplateForm_${interval?.id ?? 'new'}`;

  const choose = (chosen: TimingKind) => {
    for (const timing of TIMINGS) {
      dispatch(formActions.change(form, `${timing}_selected`, timing === chosen));
    }
  };
  const submit = async (values: FormValues) => {
    const typed = values as unknown as TimingValues;
    const timing = findTiming(typed) ?? 'first_day';
    // "07" is the same day as "7".
    const days = String(Number(typed[timing]));
    const isLocal = scheduleID === 'new' || action !== undefined;
    const result = await dispatch(
      interval
        ? placementThunks.updateActivityInterval(timing, days, interval.id, templateID, isLocal)
        : placementThunks.createActivityInterval(timing, days, templateID, scheduleID, action),
    );
    if (result?.alreadyExist) {
      const message = formatMessage({ id: 'console.timing.taken' });
      dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      throw new ToldFailure(undefined);
    }
    dispatch(tellSuccess('console.timing.added'));
  };
  return (
    <StoreFormDialog
      form={form}
      subject={templateID}
      size="small"
      initialValues={{ ...toTimingForm(interval) }}
      validate={(values) => checkTiming(values as unknown as TimingValues)}
      title={
        name
          ? formatMessage({ id: 'console.timing.activity' }, { name })
          : formatMessage({ id: 'console.timing.activity_details' })
      }
      submitLabel={formatMessage({ id: interval ? 'label.update' : 'label.add' })}
      onSubmit={submit}
      onClose={onClose}
    >
      <p>{formatMessage({ id: interval ? 'console.timing.change' : 'console.timing.choose' })}</p>
      {TIMINGS.map((timing) => (
        <div key={timing} className={styles.choice}>
          <CheckboxField
            name={`${timing}_selected`}
            label={formatMessage({ id: LABELS[timing] })}
            onChange={(isOn) => {
              if (isOn) choose(timing);
            }}
          />
          {timing !== 'first_day' && (
            <FormField
              name={timing}
              component={DaysField}
              label={formatMessage({ id: LABELS[timing] })}
              onChange={() => choose(timing)}
            />
          )}
        </div>
      ))}
    </StoreFormDialog>
  );
}
