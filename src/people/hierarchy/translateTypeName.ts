import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';

/** What people call a type of place or department, such as "postal_code"; nothing for types of the company's own. */
export function translateTypeName(intl: ViewIntl, typeName: string): string | undefined {
  const id = `label.${typeName}` as MessageId;
  const text = intl.formatMessage({ id });
  return text.includes('label.') ? undefined : text;
}
