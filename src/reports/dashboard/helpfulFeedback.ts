import type { MessageId } from '#/i18n/messageIds';

/** What people said of an answer. These keys stand in addresses, the stored values in what is sent to the server. */
export const HELPFUL_FEEDBACK_KEYS = {
  helpful: 'helpful',
  more_help: 'more_help',
  needs_content_no_match: 'needs_content_no_match',
  needs_content_no_response: 'needs_content_no_response',
  no_feedback: 'no_feedback',
  non_helpful: 'non_helpful',
} as const;

export type HelpfulFeedback = keyof typeof HELPFUL_FEEDBACK_KEYS;

export const HELPFUL_FEEDBACK_VALUES: Readonly<Record<HelpfulFeedback, string>> = {
  helpful: 'helpful',
  more_help: 'more-help',
  needs_content_no_match: 'needs-content-no-match',
  needs_content_no_response: 'needs-content-no-response',
  no_feedback: '',
  non_helpful: 'not-helpful',
};

/** Names of the store's chart entries, and of the fields of its rows. People read `HELPFUL_FEEDBACK_TEXTS`. */
export const HELPFUL_FEEDBACK_LABELS = {
  helpful: 'Content Helpful',
  more_help: 'Content Accurate but asking for help',
  needs_content_no_match: 'Needs Content - No Match',
  needs_content_no_response: 'Needs Content - No Response',
  no_feedback: 'No Feedback',
  non_helpful: 'Content Needs Improvement',
  chart_title: 'User Feedback',
  feedback: 'Feedback',
} as const;

export const HELPFUL_FEEDBACK_TEXTS: Readonly<
  Record<keyof typeof HELPFUL_FEEDBACK_LABELS, MessageId>
> = {
  helpful: 'console.interactions.helpful',
  more_help: 'console.interactions.more_help',
  needs_content_no_match: 'console.interactions.no_match',
  needs_content_no_response: 'console.interactions.no_response',
  no_feedback: 'console.interactions.no_feedback',
  non_helpful: 'console.interactions.non_helpful',
  chart_title: 'console.interactions.user_feedback',
  feedback: 'console.interactions.feedback',
};

/** What a stored value is called. */
export function findFeedbackText(stored: string | null | undefined): MessageId | undefined {
  const kind = Object.values(HELPFUL_FEEDBACK_KEYS).find(
    (known) => HELPFUL_FEEDBACK_VALUES[known] === stored,
  );
  return kind && HELPFUL_FEEDBACK_TEXTS[kind];
}

/** As a filter: whatever people said, if they said anything. */
export const ANY_FEEDBACK_VALUE = 'feedback';
