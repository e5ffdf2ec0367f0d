/*
 * Works out which fields keep the form from being saved. The values alone can't tell a part that
 * is off from one just switched on and still empty, so the switches come in beside them:
 * readSwitches derives their first state from stored values, and findProblems takes the current
 * one. A falsy entry in the result means no problem.
 */
import { dayjs } from '#/core/dates/dateLibrary';
import type { FormErrors } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import type { AnnouncementFormValues } from '../announcementForm';
import { readMoment } from '../announcementForm';
import { isActionButtonValid } from '../announcementSelectors';
import { ANNOUNCEMENT_TYPES, type AnnouncementActionButton } from '../records';

/** Parts of the form that are switched on before anything stands in them. */
export interface FormSwitches {
  readonly hasEta: boolean;
  readonly isScheduled: boolean;
  readonly isRecurring: boolean;
}

export function readSwitches({ eta_date, schedule }: AnnouncementFormValues): FormSwitches {
  return {
    hasEta: eta_date !== '',
    isScheduled: schedule.start_date !== '',
    isRecurring: schedule.recurrence.length > 0,
  };
}

/** What keeps an announcement from being saved, in the places of the fields: `true` where something is missing. */
export function findProblems(values: AnnouncementFormValues, switches: FormSwitches): FormErrors {
  // A survey is judged by actions, the other types by action. A button without a type counts as
  // not wanted and passes, and an empty list passes too, because every() holds for it.
  return {
    subject: !values.subject?.trim(),
    eta_time: switches.hasEta && !(values.eta_date && values.eta_time),
    ...(values.type === ANNOUNCEMENT_TYPES.SURVEY.value
      ? { actions: !values.actions.every(isComplete) }
      : { action: !values.action.every((button) => !button.type || isComplete(button)) }),
    schedule: findScheduleProblems(values.schedule, switches),
  };
}

function isComplete(button: AnnouncementActionButton): boolean {
  return isActionButtonValid(button.type, { ...button, button_text: button.button_text || '' });
}

function findScheduleProblems(
  schedule: AnnouncementFormValues['schedule'],
  { isScheduled, isRecurring }: FormSwitches,
): FormErrors {
  // While scheduling is off, whatever dates remain are not looked at.
  if (!isScheduled) return {};
  const start = readMoment(schedule.start_date, schedule.start_time);
  const end = readMoment(schedule.end_date, schedule.end_time);
  // An unreadable start leaves both comparisons undefined, and start_time then falls back to true
  // for missing. An end equal to the start is not reversed, as isBefore is strict. The end is
  // required only when recurring, but one that is given must not precede the start either way.
  const isPast = start?.isBefore(dayjs());
  const isReversed = start && end?.isBefore(start);
  return {
    start_time: isPast ? formatMessage({ id: 'ui.announcements.past' }) : !start,
    end_time: isReversed
      ? formatMessage({ id: 'ui.announcements.end_before_start' })
      : isRecurring && !end,
    recurrence: isRecurring && schedule.recurrence.length === 0,
  };
}
