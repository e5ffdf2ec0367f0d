import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';

/** What people call a type of place or department, such as "postal_code"; nothing for types of the company's own. */
export function translateTypeName(intl: ViewIntl, typeName: string): string | undefined {
  // The catalogue's word is that for the state of a case.
  if (typeName === 'state') return intl.formatMessage({ id: 'ui.people.federal_state' });
  const id = `label.${typeName}` as MessageId;
  const text = intl.formatMessage({ id });
  return text.includes('label.') ? undefined : text;
}
