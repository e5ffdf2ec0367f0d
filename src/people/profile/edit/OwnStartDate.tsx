import { useState } from 'react';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import type { ProfileRecord } from '../records';
import { StartDateReason } from '../startDate/StartDateReason';
import { changeStartDate } from '../startDate/changeStartDate';
import { PROFILE_FORM } from './profileValues';

/** The first day of somebody new, who may still move it. That is saved at once, with the reason. */
export function OwnStartDate({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const reason = useAppSelector((state) => getFormValue(state, PROFILE_FORM, 'startDateMsg'));
  const hasReason = typeof reason === 'string' && reason.trim() !== '';
  const [error, setError] = useState('');

  const handleSelect = async (date: string, onAnswer: (isTaken: unknown) => void) => {
    if (!hasReason) {
      setError(formatMessage({ id: 'label.reason_select_new_date' }));
      return;
    }
    onAnswer(await dispatch(changeStartDate(PROFILE_FORM, user.id, date)));
  };
  return (
    <DateHourPickerField
      name="start_date"
      label={formatMessage({ id: 'ui.people.start_date' })}
      initialDate={user.start_date}
      changebackValue
      setStartingDate={(date, onAnswer) => void handleSelect(date, onAnswer)}
      beforeElement={
        <StartDateReason error={hasReason ? '' : error} onClick={() => setError('')} />
      }
    />
  );
}
