import { toMessageId } from './toMessageId';
import type { ViewIntl } from './useIntl';

/** A catalog category's name in the language of a view. A company's own category keeps its name. */
export function getShopCategoryTranslation(intl: ViewIntl, name?: string | null): string {
  if (!name) return '';
  const id = toMessageId('category', name);
  const text = intl.formatMessage({ id });
  return text === id ? name : text;
}
