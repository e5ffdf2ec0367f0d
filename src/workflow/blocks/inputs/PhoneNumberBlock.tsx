/*
 * Keeps a phone number in the form as a record and checks it before the form goes on. An effect
 * first turns a plain text or a missing value into such a record, which the field then edits. The
 * check comes from usePhoneCheck and is registered under the same id.
 */
import { useEffect } from 'react';
import type { FieldCheck } from '#/core/forms/FieldChecks';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { PHONE_COUNTRIES, type PhoneCountry } from '#/people/fields/phoneCountries';
import {
  EMPTY_PHONE_NUMBER,
  isPhoneNumberComplete,
  type PhoneNumberValue,
} from '#/people/fields/phoneNumber';
import { PhoneNumberField } from '#/people/fields/PhoneNumberField';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import type { phoneNumberDefinition } from './inputDefinitions';

export function PhoneNumberBlock({
  id,
  template,
  inputRequired,
  labelText,
  placeholder,
  readOnly,
}: BlockProps<typeof phoneNumberDefinition>) {
  const error = useBlockError();
  const { value, onChange } = useStoreField(id).input;
  // Null is ruled out separately, because typeof calls it an object, too.
  const isRecord = typeof value === 'object' && value !== null;
  // The text "555" becomes an empty record with 555 as its number, and a missing value becomes the
  // empty record. Once a record is stored the effect returns at once, which keeps it from writing
  // again and again.
  useEffect(() => {
    if (isRecord) return;
    const number = typeof value === 'string' ? value : '';
    onChange({ ...EMPTY_PHONE_NUMBER, number });
  }, [isRecord, value, onChange]);
  // Registered on every drawing; a read-only field passes undefined.
  useFieldCheck(id, usePhoneCheck(inputRequired, readOnly));
  return (
    <BodyClassName className={template}>
      <BlockFrame>
        <PhoneNumberField
          name={id}
          label={labelText}
          placeholder={placeholder}
          required={inputRequired && !readOnly}
          readOnly={readOnly}
          formError={error}
        />
      </BlockFrame>
    </BodyClassName>
  );
}

/** Of all others any digits will do. */
const UNITED_STATES = PHONE_COUNTRIES[0] as PhoneCountry;

/** A number is all there or not there at all. */
function usePhoneCheck(isRequired: boolean, readOnly: boolean): FieldCheck | undefined {
  const { formatMessage } = useIntl();
  // What can't be edited isn't checked, so an incomplete number there doesn't hold anybody up.
  if (readOnly) return undefined;
  return (value) => {
    // The check may meet a field that has no value yet, which then counts as a number not given.
    const phone = (value ?? {}) as PhoneNumberValue;
    // An empty number is an error only if one is required. Otherwise this gives false, which
    // stands for no error.
    if (!phone.number) return isRequired && formatMessage({ id: 'ui.form.empty' });
    const isComplete = isPhoneNumberComplete(phone, UNITED_STATES);
    return !isComplete && formatMessage({ id: 'ui.profile.us_phone_short' });
  };
}
