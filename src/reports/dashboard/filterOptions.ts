import type { FixedOption } from '../translateOptions';
import { HELPFUL_FEEDBACK_TEXTS, type HelpfulFeedback } from './helpfulFeedback';

/** No restriction, for what is true or false. */
export const ANY_OPTION = { key: 'any', text: 'console.interactions.any', value: 'any' } as const;

/** No restriction, for all others. */
export const ALL_OPTION = { key: 'all', text: 'console.interactions.all', value: 'all' } as const;

export const DEFLECTED_OPTIONS = [
  ALL_OPTION,
  { key: 'deflected', text: 'console.interactions.deflected', value: 'true' },
  { key: 'empty', text: 'console.interactions.empty', value: 'null' },
  { key: 'nonDeflected', text: 'console.interactions.non_deflected', value: 'false' },
] as const satisfies readonly FixedOption[];

export const BOOLEAN_FILTER_OPTIONS = [
  ANY_OPTION,
  { key: 'false', text: 'console.interactions.false', value: 'false' },
  { key: 'true', text: 'console.interactions.true', value: 'true' },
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
