import { prepareKey } from './formatMessage';
import type { MessageId } from './messageIds';

/** The id of a text whose key comes from data: `toMessageId('category', 'Office Supplies')`. It may have no text. */
export function toMessageId(group: 'category' | 'label', name: string): MessageId {
  const key = prepareKey(name);
  return (group === 'label' ? `label.${key}` : `category.${key}`) as MessageId;
}
