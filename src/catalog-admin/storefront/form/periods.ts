import type { MessageId } from '#/i18n/messageIds';

/** How often a recurring price is paid, in the order in which people choose. */
export const PERIODS: Readonly<Record<string, MessageId>> = {
  WEEKLY: 'console.product.weekly',
  BI_WEEKLY: 'console.product.bi_weekly',
  DAILY: 'console.product.daily',
  MONTHLY: 'console.product.monthly',
  YEARLY: 'console.product.yearly',
};
