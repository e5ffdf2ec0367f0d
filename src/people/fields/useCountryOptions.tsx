/*
 * Turns the table of phone countries into dropdown options, worded and sorted for the current
 * locale and rebuilt only when that changes. English keeps the table's own texts and order; other
 * languages take region names from Intl, with the table's text as a fallback.
 */
import { useMemo } from 'react';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { useIntl } from '#/i18n/useIntl';
import { CountryFlag } from './CountryFlag';
import { PHONE_COUNTRIES } from './phoneCountries';

/** Most numbers are from these. */
const FIRST = 3;

/** The countries of telephone numbers, named in the person's language. */
export function useCountryOptions() {
  const { locale } = useIntl();
  return useMemo(() => {
    const language = toLanguageTag(locale);
    const isEnglish = language.startsWith('en');
    const names = new Intl.DisplayNames(language, { type: 'region' });
    const options = PHONE_COUNTRIES.map(({ iso, key, text, value }) => ({
      value: iso,
      text: isEnglish ? text : (names.of(iso) ?? text),
      shortText: value,
      image: <CountryFlag code={key} />,
    }));
    if (isEnglish) return options;
    const { compare } = new Intl.Collator(language);
    // The first three stay on top unsorted. The slice is a new array, so sorting leaves the
    // options themselves in order.
    const others = options.slice(FIRST).sort((one, other) => compare(one.text, other.text));
    return [...options.slice(0, FIRST), ...others];
  }, [locale]);
}
