/*
 * Draws the part of the form that sends an announcement later and, if wanted, again on chosen
 * weekdays until an end. Two kinds of state meet here: the dates lie in the form under schedule,
 * while the switches belong to the parent and change through onSwitch. A switch can therefore be
 * on while its fields are still empty, and turning it off has to clear them as well. An
 * announcement with an ETA can't have its schedule switched.
 */
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Fields } from '#/ui/kit/Fields';
import type { AnnouncementFormValues } from '../../announcementForm';
import type { FormSwitches } from '../findProblems';
import { FormSection } from '../FormSection';
import styles from '../manage.module.css';
import { useMomentPassed } from './useMomentPassed';
import { WeekdayButtons } from './WeekdayButtons';

type Schedule = AnnouncementFormValues['schedule'];

/**
 * The end and the expiry go together with the weekdays, because their fields are drawn only while
 * recurring is on. Values left behind would stay in the form with no field to change them.
 */
const NO_REPETITION = { recurrence: [], end_date: '', end_time: '', auto_expire_days: 0 };
const EXPIRY_DAYS = [1, 2, 3, 4, 5, 6, 7].map((value) => ({ value, text: String(value) }));

interface AnnouncementScheduleSectionProps {
  readonly switches: FormSwitches;
  /**
   * Gets just the switches that change; the others are to stay as they are.
   */
  readonly onSwitch: (changes: Partial<FormSwitches>) => void;
}

/** Sends it later, and on some days again. */
export function AnnouncementScheduleSection({
  switches: { hasEta, isScheduled, isRecurring },
  onSwitch,
}: AnnouncementScheduleSectionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const schedule = useStoreField('schedule').input.value as Schedule;
  // Writes the whole schedule, built on the record of this render. Two calls in one handler would
  // both start from that same record and the second would undo the first, so fields that change
  // together belong in one call.
  const change = (changes: Partial<Schedule>) =>
    dispatch(formActions.change(form, 'schedule', { ...schedule, ...changes }));
  // With undefined the hook sets no timer, so a schedule that is off doesn't make the form check
  // itself again.
  useMomentPassed(isScheduled ? schedule : undefined);

  // Turning it on writes no dates; the required fields just appear empty. Recurring is switched
  // off in both directions, so scheduling opens without the repetition.
  const toggleSchedule = () => {
    if (isScheduled) change({ ...NO_REPETITION, start_date: '', start_time: '' });
    onSwitch({ isScheduled: !isScheduled, isRecurring: false });
  };
  const toggleRecurring = () => {
    if (isRecurring) change(NO_REPETITION);
    onSwitch({ isRecurring: !isRecurring });
  };
  // Keeps the end from falling before a newly chosen start. Dates are compared as text, which
  // works because the year comes first, then month and day. With an end on 2027-03-05, a start on
  // 2027-03-08 clears the end date and time; a start on 2027-03-05 keeps the date but clears the
  // time, which might now be too early; a start on 2027-03-03 changes neither. The start goes into
  // the same change, so the handler has written everything when it returns false.
  const startOn = (day: unknown) => {
    const start_date = String(day);
    const { end_date, end_time } = schedule;
    const isLater = end_date !== '' && start_date > end_date;
    change({
      start_date,
      end_date: isLater ? '' : end_date,
      end_time: isLater || start_date === end_date ? '' : end_time,
    });
    return false;
  };

  // Compared with start_date as text below, so both must be in the same format.
  const today = dayjs().format(DATE_FORMATS.DATE_FORMAT);
  // The current minute has already begun and would count as past, so the earliest time offered
  // today is the next one: at 12:00:30 that is 12:01.
  const nextMinute = dayjs().add(1, 'minute').format(DATE_FORMATS.TIME_FORMAT);
  // Zero days means that the card doesn't expire; ticking that checkbox begins with 1.
  const { start_date, start_time, end_date, auto_expire_days: days } = schedule;
  // Two empty dates are equal as well, hence the first test.
  const isOneDay = end_date !== '' && end_date === start_date;
  // The time fields limit each other only when start and end share a day. The start then goes up
  // to the end time and the end begins at the start time; otherwise, or while the other time is
  // empty, the day's own bounds 00:00 and 23:59 apply. While no start date is chosen, the start
  // time is limited as if it were today.
  return (
    <FormSection title={formatMessage({ id: 'label.scheduling' })}>
      <div className={styles.option}>
        <Checkbox
          id="schedule_checkbox"
          label={formatMessage({ id: 'ui.announcements.send_later' })}
          checked={isScheduled}
          disabled={hasEta}
          onChange={toggleSchedule}
        />
        {isScheduled && (
          <div className={styles.panel}>
            <p className={styles.hint}>{formatMessage({ id: 'label.scheduling_description' })}</p>
            <Fields layout="equal">
              <FormField
                name="schedule.start_date"
                type="date"
                required
                label={formatMessage({ id: 'label.start_date' })}
                min={today}
                onChange={startOn}
              />
              <FormField
                name="schedule.start_time"
                type="time"
                required
                label={formatMessage({ id: 'label.start_time' })}
                min={!start_date || start_date === today ? nextMinute : '00:00'}
                max={(isOneDay && schedule.end_time) || '23:59'}
                {...SHOWN_AT_ONCE}
              />
            </Fields>
            <Checkbox
              id="recurring_checkbox"
              label={formatMessage({ id: 'label.recurring' })}
              checked={isRecurring}
              onChange={toggleRecurring}
            />
            {isRecurring && (
              <>
                <WeekdayButtons
                  chosen={schedule.recurrence}
                  onChange={(recurrence) => change({ recurrence })}
                />
                <Fields layout="equal">
                  <FormField
                    name="schedule.end_date"
                    type="date"
                    required
                    label={formatMessage({ id: 'label.end_date' })}
                    min={start_date || today}
                  />
                  <FormField
                    name="schedule.end_time"
                    type="time"
                    required
                    label={formatMessage({ id: 'label.end_time' })}
                    min={(isOneDay && start_time) || '00:00'}
                    {...SHOWN_AT_ONCE}
                  />
                </Fields>
                <div className={styles.expiry}>
                  <Checkbox
                    id="expire_card_checkbox"
                    label={formatMessage({ id: 'label.expire_card_after' })}
                    checked={days > 0}
                    onChange={() => change({ auto_expire_days: days > 0 ? 0 : 1 })}
                  />
                  {days > 0 && (
                    <>
                      <Dropdown
                        size="small"
                        aria-label={formatMessage({ id: 'label.days' })}
                        options={EXPIRY_DAYS}
                        value={days}
                        onChange={(value) => change({ auto_expire_days: value })}
                      />
                      {formatMessage({ id: days === 1 ? 'label.day_2' : 'label.days' })}
                    </>
                  )}
                </div>
                <p className={styles.hint}>
                  {formatMessage({ id: 'label.expire_card_description' })}
                </p>
              </>
            )}
          </div>
        )}
      </div>
    </FormSection>
  );
}

/** Moments that can't be are told while they are being chosen. */
const SHOWN_AT_ONCE = { showErrorsWithoutSubmitting: true };
