import { useEffect } from 'react';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useAppDispatch } from '#/core/store/hooks';
import { readMoment, type AnnouncementFormValues } from '../../announcementForm';

const LONGEST_TIMER = 2 ** 31 - 1;

/** Checks the form again when the moment at which it should be sent has passed while somebody was still writing. */
export function useMomentPassed(schedule: AnnouncementFormValues['schedule'] | undefined): void {
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  useEffect(() => {
    const start = schedule && readMoment(schedule.start_date, schedule.start_time);
    const wait = start ? start.valueOf() - Date.now() : -1;
    if (wait < 0 || wait > LONGEST_TIMER) return undefined;
    // The same schedule as a new record: forms check themselves whenever a value changes.
    const timer = setTimeout(
      () => dispatch(formActions.change(form, 'schedule', { ...schedule })),
      wait + 1,
    );
    return () => clearTimeout(timer);
  }, [dispatch, form, schedule]);
}
