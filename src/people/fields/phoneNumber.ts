import { minBy } from 'es-toolkit/array';
import { PHONE_COUNTRIES, type PhoneCountry } from './phoneCountries';
import { applyMask, countDigits } from './phoneMask';

/** A telephone number as people's records hold it. */
export interface PhoneNumberValue {
  /** With its "+". */
  readonly country_code?: string;
  readonly country_iso?: string | null;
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

interface TypedNumber {
  readonly number: string;
  readonly country: PhoneCountry;
}

/** What is stored of what somebody typed, pasted, or the browser filled in. A country's code in front of it chooses that country. */
export function readTypedNumber(text: string, chosen: PhoneCountry): TypedNumber {
  const typed = text.replaceAll('-', '');
  const isBeginning = ({ value: code }: PhoneCountry) => typed !== code && code.startsWith(typed);
  if (typed.startsWith('+') && isBeginning(chosen)) return { number: typed, country: chosen };
  const named = typed.startsWith(chosen.value) ? chosen : findByCode(typed);
  // The code is still being typed.
  if (typed.startsWith('+') && !named && PHONE_COUNTRIES.some(isBeginning)) {
    return { number: typed, country: chosen };
  }
  const country = named ?? chosen;
  const { mask } = country;
  const number = named ? typed.slice(named.value.length).trimStart() : typed;
  return { number: mask ? number.replace(/\D/g, '').slice(0, countDigits(mask)) : number, country };
}

/** Of several countries that share a code, or whose code goes on, the one with the shortest. */
function findByCode(typed: string): PhoneCountry | undefined {
  return minBy(
    PHONE_COUNTRIES.filter(({ value: code }) => typed.startsWith(code)),
    ({ value: code }) => code.length,
  );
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
