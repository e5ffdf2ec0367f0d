import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { InputField, type InputFieldProps } from '#/ui/fields/InputField';
import { Field } from '#/ui/kit/Field';

/** A day and its time. Records with a bare day have it shown from its beginning, and keep it as it is. */
export function MomentField({ input, readOnly, ...rest }: InputFieldProps) {
  const { locale } = useIntl();
  const stored = typeof input.value === 'string' ? input.value : '';
  const isDay = stored.length === 10;
  const shown = isDay ? `${stored}T00:00` : stored.slice(0, 16);
  if (readOnly) {
    const moment = readDate(shown, { locale });
    return (
      <Field label={rest.label}>
        {moment.isValid() ? moment.format(isDay ? 'LL' : 'LL LT') : '-'}
      </Field>
    );
  }
  return (
    <InputField
      {...rest}
      type="datetime-local"
      input={{
        ...input,
        value: shown,
        onBlur: (value) => input.onBlur(value === shown ? undefined : value),
      }}
    />
  );
}
