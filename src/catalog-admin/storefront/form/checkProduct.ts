import { hasErrors } from '#/core/forms/formSelectors';
import type { RootState } from '#/core/store/rootState';
import type { MessageId } from '#/i18n/messageIds';
import { CHAT_STARTS, PRODUCT_FORM, REQUEST_METHODS, type ProductValues } from '../productValues';

/** How long these texts may be. */
export const LONGEST = { description: 1000, short_description: 140 } as const;

/** What is missing or wrong in the form of a product. */
export function checkProduct(values: ProductValues): Readonly<Record<string, MessageId>> {
  const isChat = values.request_method === REQUEST_METHODS.OPEN_TELLWYN_CHAT;
  const isIntent = values.tellwyn_chat === CHAT_STARTS.TARGET_INTENT;
  return {
    ...(!values.name.trim() && { name: 'label.title_error' }),
    ...(isWrong(values.description, LONGEST.description) && {
      description: 'label.description_error',
    }),
    ...(isWrong(values.short_description, LONGEST.short_description) && {
      short_description: 'label.short_description_error',
    }),
    ...(!values.category && { category: 'label.category_error' }),
    ...(!values.subcategory && { subcategory: 'label.subcategory_error' }),
    ...(!values.request_method && { request_method: 'console.product.no_request_method' }),
    ...(Number(values.price) < 0 && { price: 'console.product.negative_price' }),
    ...(Number(values.recurring_price) < 0 && {
      recurring_price: 'console.product.negative_recurring_price',
    }),
    ...(Number(values.cost) < 0 && { cost: 'console.product.negative_cost' }),
    ...(isChat &&
      isIntent &&
      !values.target_intent && { target_intent: 'console.product.no_intent' }),
    ...(isChat &&
      !isIntent &&
      !values.tellwyn_url.trim() && { tellwyn_url: 'console.product.no_url' }),
  };
}

/** Whether the form is there, and nothing in it is missing or wrong. One that isn't drawn yet can't be published. */
export function isProductComplete({ form: forms }: RootState): boolean {
  const form = forms[PRODUCT_FORM];
  return form !== undefined && !hasErrors(form.syncErrors);
}

function isWrong(text: string, longest: number): boolean {
  const { length } = text.trim();
  return length === 0 || length > longest;
}
