import { useEffect, useEffectEvent, type ChangeEvent, type ReactNode } from 'react';
import { FieldError } from '#/ui/fields/FieldError';
import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { PHONE_COUNTRIES, type PhoneCountry } from './phoneCountries';
import { applyMask } from './phoneMask';
import {
  changePhoneNumber,
  findPhoneCountry,
  isPhoneNumberComplete,
  readTypedNumber,
  writePhoneNumber,
  type PhoneNumberValue,
} from './phoneNumber';
import styles from './PhoneNumberField.module.css';
import { useCountryOptions } from './useCountryOptions';

type Binding = Pick<BoundFieldProps, 'formError' | 'input' | 'meta' | 'readOnly' | 'required'>;

export interface PhoneNumberInputProps extends Binding {
  readonly label?: ReactNode;
  /** Otherwise an example of the country's numbers. */
  readonly placeholder?: string;
  /** Whose it is, for browsers that fill it in: "mobile tel-national". */
  readonly autoComplete?: string;
  /** Where a number is from that doesn't say it. */
  readonly defaultCountry?: PhoneCountry;
}

/**
 * A telephone number with its country, inside a form, which has to hold a record for it, as `EMPTY_PHONE_NUMBER`:
 * `<PhoneNumberField name="work_phone" label="Work Phone" />`
 */
export function PhoneNumberField(props: FormFieldProps<PhoneNumberInputProps>) {
  return <FormField {...props} component={PhoneNumberInput} />;
}

function PhoneNumberInput({ input, ...rest }: PhoneNumberInputProps) {
  const isRecord = typeof input.value === 'object' && input.value !== null;
  return isRecord ? (
    <Phone {...rest} input={input} value={input.value as PhoneNumberValue} />
  ) : null;
}

function Phone({
  input,
  value,
  meta,
  label,
  placeholder,
  autoComplete = 'false',
  formError,
  required,
  readOnly = false,
  defaultCountry = PHONE_COUNTRIES[0] as PhoneCountry,
}: PhoneNumberInputProps & { readonly value: PhoneNumberValue }) {
  const { formatMessage } = useIntl();
  const options = useCountryOptions();
  useCorrection(value, input.onChange);

  const text = label ?? formatMessage({ id: 'label.phone_number' });
  if (readOnly) {
    return (
      <Field label={text} controlId={input.name}>
        <Input readOnly transparent value={`${value.country_code ?? ''}${value.number ?? ''}`} />
      </Field>
    );
  }
  const country = findPhoneCountry(value, defaultCountry);
  const moveTo = ({ iso, value: code }: PhoneCountry): PhoneNumberValue => ({
    ...value,
    country_iso: iso,
    country_code: code,
  });
  const chooseCountry = (iso: string) => {
    const chosen = PHONE_COUNTRIES.find((one) => one.iso === iso);
    if (chosen) input.onChange(moveTo(chosen));
  };
  const handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const { number, country: from } = readTypedNumber(event.target.value, country);
    keepCaret(event.target, from);
    const known = from === country ? value : moveTo(from);
    input.onChange(changePhoneNumber(known, number, defaultCountry));
  };
  const checkError = meta?.submitFailed && typeof meta.error === 'string' ? meta.error : '';
  const errors = [...new Set([checkError, formError])].filter(Boolean);
  const isFine = !meta?.error && !formError && isPhoneNumberComplete(value, country);
  return (
    <Field
      label={text}
      controlId={input.name}
      required={required}
      error={
        errors.length > 0 &&
        errors.map((error) => (
          <FieldError key={error} error={error} inputName={input.name} pointing="above" />
        ))
      }
    >
      <div className={styles.row}>
        <Dropdown
          id={`${input.name}-country`}
          className={styles.country}
          aria-label={formatMessage({ id: 'label.country' })}
          options={options}
          value={country.iso}
          onChange={chooseCountry}
        />
        <Input
          fluid
          type="tel"
          name={input.name}
          autoComplete={autoComplete}
          icon={isFine ? 'check' : undefined}
          placeholder={placeholder || country.placeholder}
          value={writePhoneNumber(value, country)}
          onChange={handleChange}
          onFocus={input.onFocus}
          onBlur={() => input.onBlur()}
        />
      </div>
    </Field>
  );
}

/** Older records write the country small, and don't say who may see the number. */
function useCorrection(value: PhoneNumberValue, onChange: (value: PhoneNumberValue) => void) {
  const correct = useEffectEvent(() => {
    const { public: isPublic = false } = value;
    const iso = value.country_iso ?? '';
    if (value.public === isPublic && iso === iso.toUpperCase()) return;
    onChange({ ...value, country_iso: iso.toUpperCase(), public: isPublic });
  });
  useEffect(() => correct(), []);
}

/** Whoever mends a digit in the middle goes on there, although the pattern writes the number anew. */
function keepCaret(element: HTMLInputElement, { mask }: PhoneCountry) {
  const { value, selectionStart } = element;
  if (!mask || selectionStart === null || selectionStart === value.length) return;
  const place = applyMask(value.slice(0, selectionStart), mask).length;
  queueMicrotask(() => element.setSelectionRange(place, place));
}
