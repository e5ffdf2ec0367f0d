/*
 * Supplies the choices for the filters of the dashboard. The fixed lists hold message ids that are
 * still to be translated, while the functions turn loaded records into options with their final
 * text. Most of those lists go through `listWithAll`, which puts the translated "All" first.
 * Records that are not there yet give a list without choices of their own, not an error.
 */
import type { ViewIntl } from '#/i18n/useIntl';
import { translateOptions, type FixedOption, type ReportOption } from '../translateOptions';
import { HELPFUL_FEEDBACK_TEXTS, type HelpfulFeedback } from './helpfulFeedback';

/** No restriction, for what is true or false. */
export const ANY_OPTION = { key: 'any', text: 'console.interactions.any', value: 'any' } as const;

/** No restriction, for all others. */
export const ALL_OPTION = { key: 'all', text: 'console.interactions.all', value: 'all' } as const;

/**
 * `readInteractionFilters` checks addresses against these values, so one that is changed here is
 * no longer understood in older addresses. `'null'` is text like the others.
 */
export const DEFLECTED_OPTIONS = [
  ALL_OPTION,
  { key: 'deflected', text: 'console.interactions.deflected', value: 'true' },
  { key: 'empty', text: 'console.filter.empty', value: 'null' },
  { key: 'nonDeflected', text: 'console.interactions.non_deflected', value: 'false' },
] as const satisfies readonly FixedOption[];

export const BOOLEAN_FILTER_OPTIONS = [
  ANY_OPTION,
  { key: 'false', text: 'console.filter.false', value: 'false' },
  { key: 'true', text: 'console.filter.true', value: 'true' },
] as const satisfies readonly FixedOption[];

const FEEDBACK_ORDER: readonly HelpfulFeedback[] = [
  'helpful',
  'more_help',
  'needs_content_no_response',
  'needs_content_no_match',
  'non_helpful',
  'no_feedback',
];

export const HELPFUL_FEEDBACK_OPTIONS: readonly FixedOption[] = [
  ALL_OPTION,
  ...FEEDBACK_ORDER.map((key) => ({ key, text: HELPFUL_FEEDBACK_TEXTS[key], value: key })),
];

/** "All", and whatever there is, in the order of its text. */
function listWithAll(options: readonly ReportOption[], intl: ViewIntl): readonly ReportOption[] {
  // Sorts by the rules of the user's language. "All" is added outside the sorting and so stays on
  // top.
  const { compare } = new Intl.Collator(intl.locale);
  return [
    ...translateOptions([ALL_OPTION], intl),
    ...options.toSorted((a, b) => compare(a.text, b.text)),
  ];
}

export function toServiceDepartmentOptions(
  departments: readonly { readonly id: number | string; readonly name?: string }[] | undefined,
  intl: ViewIntl,
): readonly ReportOption[] {
  // A department without a name gets an empty text and value.
  const options = departments?.map(({ id, name = '' }) => ({
    key: String(id),
    text: name,
    value: name,
  }));
  return listWithAll(options ?? [], intl);
}

/** Several departments may have one name. Interactions know the name only. */
export function toEmployeeDepartmentOptions(
  departments: readonly { readonly key: number | string; readonly text: string }[] | null,
  intl: ViewIntl,
): readonly ReportOption[] {
  // A `Map` keeps the last key set for a name, so the list is reversed to let the first department
  // win: of 1 "IT" and 2 "IT", the option gets the key `'1'`.
  const byName = new Map(departments?.toReversed().map(({ key, text }) => [text, String(key)]));
  return listWithAll(
    [...byName].map(([text, key]) => ({ key, text, value: text })),
    intl,
  );
}

export function toCountryOptions(
  codes: readonly string[] | undefined,
  intl: ViewIntl,
): readonly ReportOption[] {
  return listWithAll(codes?.map((code) => ({ key: code, text: code, value: code })) ?? [], intl);
}

/** In the given order, and without "All". */
export function toLanguageOptions(
  languages: readonly { readonly code: string; readonly language: string }[] | undefined,
): readonly ReportOption[] {
  return (languages ?? []).map(({ code, language }) => ({
    key: code,
    text: language,
    value: code,
  }));
}
