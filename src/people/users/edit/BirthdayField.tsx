/*
 * Shows the birthday of the form around it as text, or as a picker of month and day while editing.
 * Both read the store's field `date_of_birth`.
 */
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { Field } from '#/ui/kit/Field';
import { MonthDayPicker } from '../../fields/MonthDayPicker';
import { formatBirthday } from '../../profile/formatBirthday';
import type { UserSectionProps } from './UserField';

export function BirthdayField({ isEditing }: UserSectionProps) {
  const { formatMessage, locale } = useIntl();
  const { input } = useStoreField('date_of_birth');
  const label = formatMessage({ id: 'label.birthday' });
  if (isEditing) return <MonthDayPicker input={input} label={label} isOptional keepsMonthEnd />;
  // `formatBirthday` gives undefined for a missing or invalid date, which then reads as
  // unavailable.
  return (
    <Field label={label}>
      {formatBirthday(input.value as string | null, locale) ??
        formatMessage({ id: 'console.users.unavailable' })}
    </Field>
  );
}
