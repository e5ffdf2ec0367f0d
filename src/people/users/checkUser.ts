/*
 * Checks the values of a person's form and returns a translated message for each field that has a
 * problem. The small checks return a message id or false, and only the ids become messages. Both
 * the page for a new person and the one for editing use it.
 */
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

/** What an administrator has to mend before somebody's record can be saved. */
export function checkUser(values: FormValues): FormErrors {
  // An empty email gets "required", since `checkAddress` lets empty text pass. That same leniency
  // keeps the second address optional.
  const problems: Readonly<Record<string, MessageId | false>> = {
    email: checkName(values['email']) || checkAddress(values['email']),
    secondary_email: checkAddress(values['secondary_email']),
    first_name: checkName(values['first_name']),
    last_name: checkName(values['last_name']),
    ...checkPasswords(values),
  };
  return Object.fromEntries(
    Object.entries(problems).flatMap(([field, id]) => (id ? [[field, formatMessage({ id })]] : [])),
  );
}

function checkName(value: unknown): MessageId | false {
  return readText(value) === '' && 'ui.form.required';
}

function checkAddress(value: unknown): MessageId | false {
  const address = readText(value);
  return address !== '' && !EMAIL_REGEX.test(address) && 'console.users.invalid_email';
}

function readText(value: unknown): string {
  return typeof value === 'string' ? value.trim() : '';
}

function checkPasswords({
  control_center_password: password = '',
  confirm_control_center_password: confirmation = '',
}: FormValues): Readonly<Record<string, MessageId | false>> {
  // Absent fields count as empty and so match. With "abc" typed and no confirmation, the message
  // asks for one; with "abd" it says that they differ.
  if (password === confirmation) return {};
  return {
    confirm_control_center_password: confirmation
      ? 'console.users.other_password'
      : 'console.users.confirm_password',
  };
}
