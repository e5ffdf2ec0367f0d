import type { PhoneNumberValue } from '../fields/phoneNumber';

/** Calls the number where the device can. Only with the country's code does it reach people from everywhere. */
export function PhoneLink({ phone }: { readonly phone: PhoneNumberValue }) {
  const { country_code: code, number } = phone;
  return <a href={`tel:${code ?? ''}${number}`}>{[code, number].filter(Boolean).join(' ')}</a>;
}
