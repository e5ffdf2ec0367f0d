import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import type { ViewIntl } from '#/i18n/useIntl';

export const SUPPORT_FORM = 'SupportForm';
export const MESSAGE_LIMIT = 1000;

/** What a message is about, as the support team reads it in its subject. */
export const SUPPORT_FEEDBACK_TYPES = {
  HELP: 'Help with Quarvel',
  BUG: 'Bug with Quarvel',
} as const;

/** Something that was typed and taken away again is missed in other words than something that never was. */
export function checkSupportForm(
  { msgFeedback }: FormValues,
  { formatMessage }: ViewIntl,
): FormErrors {
  if (typeof msgFeedback === 'string' && msgFeedback.trim()) return {};
  const isUntouched = msgFeedback === undefined;
  const id = isUntouched ? 'label.field_can_not_empty' : 'label.bundle_description_error';
  return { msgFeedback: formatMessage({ id }) };
}
