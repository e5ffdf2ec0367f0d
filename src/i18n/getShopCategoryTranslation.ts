import { prepareKey } from './formatMessage';
import type { MessageId } from './messageIds';
import type { ViewIntl } from './useIntl';

/** A catalog category's name in the language of a view. A company's own category keeps its name. */
export function getShopCategoryTranslation(intl: ViewIntl, name?: string | null): string {
  if (!name) return '';
  // `toMessageId` would bring all labels along, for everybody who opens the shop.
  const id = `category.${prepareKey(name)}` as MessageId;
  const text = intl.formatMessage({ id });
  return text === id ? name : text;
}
