import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

export interface PasswordRuleSwitches {
  readonly disableCaseCheck?: boolean;
  readonly disableNumberCheck?: boolean;
  readonly disableSpecialCheck?: boolean;
  readonly disableConfirmation?: boolean;
}

interface PasswordRule {
  readonly text: MessageId;
  readonly isPassed: boolean;
}

const SPECIAL = /[$&+,:;=?@#|'<>.^*()%!-]/;

/** The rules that apply, in the order in which they are shown, and which of them a password keeps. */
export function checkPassword(
  password: string,
  confirmation: string,
  minimum: number,
  switches: PasswordRuleSwitches = {},
): readonly PasswordRule[] {
  const rules: readonly (PasswordRule & { readonly isOff?: boolean })[] = [
    {
      text: 'message.password_must_be_atleast_characters_long',
      isPassed: password.length >= minimum,
    },
    {
      text: 'message.password_must_contain_one_lowercase_one_uppercase',
      isPassed: /[A-Z]/.test(password) && /[a-z]/.test(password),
      isOff: switches.disableCaseCheck,
    },
    {
      text: 'message.password_must_contain_one_number',
      isPassed: /[0-9]/.test(password),
      isOff: switches.disableNumberCheck,
    },
    {
      text: 'message.password_must_contain_one_special_character',
      isPassed: SPECIAL.test(password),
      isOff: switches.disableSpecialCheck,
    },
    {
      text: 'message.passwords_must_match',
      isPassed: password !== '' && password === confirmation,
      isOff: switches.disableConfirmation,
    },
  ];
  return rules.filter(({ isOff }) => !isOff);
}

/** The value beside a password's own that says whether all rules are kept. */
export function getPassedName(name: string): string {
  return `${name}_validationPassed`;
}

/** For the check of a form with a `PasswordRuleChecklist`: the form is valid once every rule is kept. */
export function validatePasswordField(values: FormValues, name: string): FormErrors {
  const isPassed = values[getPassedName(name)] === true;
  return isPassed ? {} : { [name]: formatMessage({ id: 'ui.password.refused' }) };
}
