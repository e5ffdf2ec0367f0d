/*
 * Shows a date picker with a field for the reason above it, and saves the picked day once both are
 * acceptable. The reason lives in the store's form, where `checkReason` judges it, while the date
 * is checked only at the moment of picking. `changeStartDate` then reads the reason from the same
 * form, so the form's name ties these steps together.
 */
import { useState } from 'react';
import { dayjs } from '#/core/dates/dateLibrary';
import { isFormValid } from '#/core/forms/formSelectors';
import type { FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { formatMessage as say } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { DateHourPickerField } from '#/ui/calendar/DateHourPickerField';
import { readStoredDate } from '#/ui/calendar/storedDate';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { changeStartDate } from './changeStartDate';
import { StartDateReason } from './StartDateReason';

interface StartDateDialogProps {
  readonly user: User;
  readonly open: boolean;
  readonly onClose: () => void;
}

const FORM = 'DirectoryContactProfile';
const LONGEST_REASON = 300;

/** Lets those who look after a new colleague move the first day, with a reason. */
export function StartDateDialog({ user, open, onClose }: StartDateDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isValid = useAppSelector((state) => isFormValid(state, FORM));
  const [error, setError] = useState('');

  const handleSelect = async (date: string, onAnswer: (isTaken: unknown) => void) => {
    // A bad date shows a message, and a missing reason blocks the call too. In both cases
    // `onAnswer` isn't called; otherwise it gets false when saving failed.
    const isPossible = isPossibleStart(date, user.start_date);
    setError(isPossible ? '' : formatMessage({ id: 'message.select_valid_date' }));
    if (isPossible && isValid) onAnswer(await dispatch(changeStartDate(FORM, user.id, date)));
  };
  return (
    <ErrorForm hidden form={FORM} validate={checkReason}>
      <DateHourPickerField
        name="start_date"
        title={formatMessage({ id: 'ui.people.start_date' })}
        initialDate={user.start_date}
        enablePastDate={false}
        open={open}
        onClose={onClose}
        isValid={isValid}
        formError={error}
        changebackValue
        setStartingDate={(date, onAnswer) => void handleSelect(date, onAnswer)}
        beforeElement={<StartDateReason synchroError />}
      />
    </ErrorForm>
  );
}

/** Whoever has begun can only begin later than that, everybody else not before today. */
function isPossibleStart(date: string, current: string | null | undefined): boolean {
  const picked = readStoredDate(date);
  const today = dayjs();
  // Without a first day today stands in, which leads to the rule for those who haven't begun. If
  // today is 10 March, somebody who began on 1 March can move to the 5th, but somebody due on the
  // 20th can't go below the 10th.
  const start = readStoredDate(current) ?? today;
  if (!picked) return false;
  return today.isAfter(start, 'day') ? picked.isAfter(start) : !picked.isBefore(today, 'day');
}

function checkReason({ startDateMsg }: FormValues) {
  const reason = typeof startDateMsg === 'string' ? startDateMsg.trim() : '';
  if (!reason) return { startDateMsg: say({ id: 'label.reason_select_new_date' }) };
  // The trimmed text counts: 300 characters pass, 301 don't. An empty object means that nothing is
  // wrong.
  if (reason.length <= LONGEST_REASON) return {};
  const values = { characters: LONGEST_REASON };
  return { startDateMsg: say({ id: 'message.reason_up_to_characters', values }) };
}
