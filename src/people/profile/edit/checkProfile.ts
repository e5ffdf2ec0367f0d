import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import type { PhoneNumberValue } from '../../fields/phoneNumber';

/** What keeps the form from being saved, the first thing only. */
export function checkProfile(values: FormValues): FormErrors {
  for (const [field, findProblem] of CHECKS) {
    const text = findProblem(values[field]);
    if (text) return { [field]: text };
  }
  return {};
}

type Check = readonly [field: string, findProblem: (value: unknown) => string | false];

const CHECKS: readonly Check[] = [
  ['first_name', (name) => !name && say('ui.login.value_missing')],
  ['last_name', (name) => !name && say('ui.login.value_missing')],
  ['office_location', (place) => getLength(place) > 30 && say('ui.profile.longer_than', 30)],
  ['computer_type', (type) => !type && say('ui.profile.no_computer')],
  ['mobile_type', (type) => !type && say('ui.profile.no_mobile')],
  ['work_phone', checkPhone],
  ['mobile_phone', checkPhone],
  ['home_phone', checkPhone],
  ['nickname', (name) => getLength(name) > 300 && say('ui.profile.at_most', 300)],
];

function checkPhone(value: unknown): string | false {
  const { country_iso: iso, number } = (value ?? {}) as PhoneNumberValue;
  const fewest = iso === 'US' ? 9 : 2;
  if (!number || number.length > fewest) return false;
  return say(iso === 'US' ? 'ui.profile.us_phone_short' : 'ui.profile.phone_short');
}

function say(id: MessageId, count?: number): string {
  return formatMessage({ id, values: { count } });
}

export function getLength(text: unknown): number {
  return typeof text === 'string' ? text.length : 0;
}
