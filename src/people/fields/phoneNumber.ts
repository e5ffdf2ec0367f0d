import { PHONE_COUNTRIES, type PhoneCountry } from './phoneCountries';
import { applyMask, countDigits } from './phoneMask';

/** A telephone number as people's records hold it. */
export interface PhoneNumberValue {
  /** With its "+". */
  readonly country_code?: string;
  readonly country_iso?: string;
  readonly number?: string | null;
  /** Whether colleagues may see it. */
  readonly public?: boolean;
}

/** What a form begins with where there is no number yet. */
export const EMPTY_PHONE_NUMBER: PhoneNumberValue = {
  country_code: '+1',
  country_iso: 'US',
  number: '',
  public: false,
};

export function findPhoneCountry(
  { country_iso: iso }: PhoneNumberValue,
  defaultCountry: PhoneCountry,
): PhoneCountry {
  return PHONE_COUNTRIES.find((country) => country.iso === iso) ?? defaultCountry;
}

export function writePhoneNumber({ number }: PhoneNumberValue, { mask }: PhoneCountry): string {
  if (!number) return '';
  return mask && !number.startsWith('+') ? applyMask(number, mask) : number;
}

/** What is stored of what somebody typed, or the browser filled in with the country's code. */
export function readTypedNumber(text: string, { mask, value: code }: PhoneCountry): string {
  const typed = text.replaceAll('-', '');
  // The code is still being typed.
  if (typed.startsWith('+') && typed !== code && code.startsWith(typed)) return typed;
  const number = typed.startsWith(code) ? typed.slice(code.length).trimStart() : typed;
  return mask ? number.replace(/\D/g, '').slice(0, countDigits(mask)) : number;
}

/** The record with a newly typed number. One without a country gets that of its code, or the default. */
export function changePhoneNumber(
  value: PhoneNumberValue,
  number: string,
  defaultCountry: PhoneCountry,
): PhoneNumberValue {
  const { country_code: code, country_iso: iso } = value;
  if (iso && code) return { ...value, number };
  const country = PHONE_COUNTRIES.find((one) => one.value === code) ?? defaultCountry;
  return { ...value, number, country_iso: country.iso, country_code: country.value };
}

export function isPhoneNumberComplete(value: PhoneNumberValue, { mask }: PhoneCountry): boolean {
  const number = value.number ?? '';
  if (value.country_iso !== 'US') return number !== '';
  return number.replaceAll('-', '').length === countDigits(mask ?? '');
}
