import { PRODUCT_STATUSES } from '#/catalog/records';
import type { MessageId } from '#/i18n/messageIds';

/** What the states of products and bundles are called, in the order in which people choose from them. */
export const STATUS_WORDS: Readonly<Record<string, MessageId>> = {
  [PRODUCT_STATUSES.DRAFT]: 'label.draft',
  [PRODUCT_STATUSES.ACTIVE]: 'label.active',
  [PRODUCT_STATUSES.INACTIVE]: 'label.inactive',
  [PRODUCT_STATUSES.ARCHIVED]: 'label.archived',
};
