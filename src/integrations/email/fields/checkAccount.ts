/*
 * Checks the values of an account's form and returns one text for each faulty field.
 */
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { formatMessage } from '#/i18n/formatMessage';

/** What any account needs, and what else is `required`. */
export function checkAccount(values: FormValues, required: readonly string[] = []): FormErrors {
  const missing = ['name', 'email_address', ...required].filter((name) => !values[name]);
  // The missing fields are spread last, so an empty address is reported as required, not as
  // invalid.
  return {
    ...(!EMAIL_REGEX.test(String(values.email_address)) && {
      email_address: formatMessage({ id: 'console.inboxes.invalid_email' }),
    }),
    ...Object.fromEntries(missing.map((name) => [name, formatMessage({ id: 'ui.form.required' })])),
  };
}
