import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue } from '#/core/forms/formSelectors';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import type { ActivityTemplate, ScheduledTemplateEntry } from '../records';
import { DaysField } from '../schedules/DaysField';
import styles from '../schedules/schedules.module.css';
import {
  checkDepartureTiming,
  NO_TIMING,
  readDays,
  TIMING_NAMES,
  type DepartureTiming,
  type DepartureTimingValues,
} from './departureTiming';
import { offboardingPlacementThunks } from './offboardingPlacementCommands';

interface DepartureTimingDialogProps {
  readonly template: ActivityTemplate;
  /** The activity at its old place. Without it, the template is added. */
  readonly moved?: ScheduledTemplateEntry;
  /** Absent for a schedule that isn't stored: then nothing of this is, either. */
  readonly scheduleID?: number;
  /** All activities of the schedule. */
  readonly entries: readonly ScheduledTemplateEntry[];
  /** Gets the activity at its new place. */
  readonly onPlaced: (entry: ScheduledTemplateEntry) => void;
  readonly onClose: () => void;
}

const FORM = 'DepartureTimingForm';

const LABELS = {
  days_before_departure_day: 'console.timing.days_before_departure',
  day_of_departure: 'console.timing.on_departure_day',
  days_after_departure_day: 'console.timing.days_after_departure',
} as const;

/** Asks when an activity comes: so many days before somebody's last day, on it, or after it. */
export function DepartureTimingDialog({
  template,
  moved,
  scheduleID,
  entries,
  onPlaced,
  onClose,
}: DepartureTimingDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();

  /** Ticks this one alone, or none. What was typed for another one goes. */
  const choose = (chosen: DepartureTiming, isOn: boolean) => {
    for (const [name, value] of Object.entries(NO_TIMING)) {
      dispatch(
        formActions.change(FORM, name, isOn && name === `${chosen}_selected` ? true : value),
      );
    }
  };
  const submit = async (values: FormValues) => {
    const days = readDays(values as unknown as DepartureTimingValues);
    const place = { template, days, scheduleID, entries };
    const { createActivityInterval, updateActivityInterval } = offboardingPlacementThunks;
    const result = await dispatch(
      moved ? updateActivityInterval({ ...place, moved }) : createActivityInterval(place),
    );
    if ('alreadyExist' in result) {
      const message = formatMessage({ id: 'console.timing.taken' });
      dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      throw new ToldFailure(undefined);
    }
    dispatch(tellSuccess('console.timing.added'));
    onPlaced(result);
  };
  return (
    <StoreFormDialog
      form={FORM}
      subject={template.id}
      size="small"
      initialValues={{ ...NO_TIMING }}
      validate={(values) => checkDepartureTiming(values as unknown as DepartureTimingValues)}
      title={
        moved
          ? formatMessage({ id: 'console.timing.activity' }, { name: template.title })
          : formatMessage({ id: 'console.timing.activity_details' })
      }
      submitLabel={formatMessage({ id: moved ? 'label.update' : 'label.add' })}
      onSubmit={submit}
      onClose={onClose}
    >
      <p>
        {formatMessage({
          id: moved ? 'console.timing.change_departure' : 'console.timing.choose_departure',
        })}
      </p>
      {TIMING_NAMES.map((timing) => (
        <div key={timing} className={styles.choice}>
          <CheckboxField
            name={`${timing}_selected`}
            label={formatMessage({ id: LABELS[timing] })}
            onChange={(isOn) => {
              choose(timing, Boolean(isOn));
              return false;
            }}
          />
          {timing !== 'day_of_departure' && <DepartureDaysField timing={timing} />}
        </div>
      ))}
    </StoreFormDialog>
  );
}

function DepartureDaysField({ timing }: { readonly timing: DepartureTiming }) {
  const { formatMessage } = useIntl();
  const isOn = useAppSelector((state) => getFormValue(state, FORM, `${timing}_selected`) === true);
  return (
    <FormField
      name={timing}
      component={DaysField}
      label={formatMessage({ id: LABELS[timing] })}
      disabled={!isOn}
    />
  );
}
