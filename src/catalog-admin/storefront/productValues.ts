import { omit } from 'es-toolkit/object';
import { getSecondaryCategory } from '#/catalog/getSecondaryCategory';
import type { Amount, Product } from '#/catalog/records';
import { pickChanges } from '#/core/forms/pickChanges';
import type { ProductFormValues } from '../productRecord';

/** How people get a product. */
export const REQUEST_METHODS = {
  OPEN_TELLWYN_CHAT: 'open_tellwyn_chat',
  TRADITIONAL_STORE_ITEM: 'traditional_store_item',
} as const;

/** What a chat about a product begins with. */
export const CHAT_STARTS = { TARGET_INTENT: 'target_intent', TELLWYN_URL: 'tellwyn_url' } as const;

/** The form in which a product is described. */
export const PRODUCT_FORM = 'CatalogDetailForm';

/** In these, people type. */
export const TYPED_FIELDS = [
  'name',
  'description',
  'short_description',
  'brand_name',
  'model_name',
  'model_no',
  'price',
  'recurring_price',
  'cost',
  'specifications',
  'tellwyn_url',
] as const;

export type ProductValues = ReturnType<typeof readProductValues>;

/** A product as its form shows it. Without one, what a new product begins with. */
export function readProductValues(product: Partial<Product> = {}) {
  const { category = [], target_intent: intent, tellwyn_url: url } = product;
  return {
    name: product.name || '',
    category: (product.category_all && (getSecondaryCategory(product) ?? category[0])) || 0,
    subcategory: category[0] ?? 0,
    request_method: (intent || url
      ? REQUEST_METHODS.OPEN_TELLWYN_CHAT
      : REQUEST_METHODS.TRADITIONAL_STORE_ITEM) as string,
    tellwyn_chat: (!intent && url ? CHAT_STARTS.TELLWYN_URL : CHAT_STARTS.TARGET_INTENT) as string,
    target_intent: intent || null,
    launch_tellwyn_url: product.launch_tellwyn_url ?? false,
    tellwyn_url: url || '',
    description: product.description || '',
    short_description: product.short_description || '',
    brand_name: product.brand_name || '',
    model_name: product.model_name || '',
    model_no: product.model_no || '',
    price: writeAmount(product.price),
    recurring_price: writeAmount(product.recurring_price),
    recurring_price_time_period: product.recurring_price_time_period || 'WEEKLY',
    cost: writeAmount(product.cost),
    specifications: product.specifications || '',
  };
}

/** The same without what only the form knows: how people get the product is read from what it opens. */
export function readStoredValues(product: Product) {
  return omit(readProductValues(product), ['request_method', 'tellwyn_chat']);
}

/** What the server keeps of the form. A product for the cart has nothing that would open a chat instead. */
export function toProductRecord({
  request_method: method,
  tellwyn_chat: _start,
  category: _category,
  ...record
}: ProductValues): ProductFormValues {
  return method === REQUEST_METHODS.OPEN_TELLWYN_CHAT
    ? record
    : { ...record, target_intent: null, tellwyn_url: null };
}

/** What the server has to be told of a product whose form was changed. */
export function describeChanges(values: ProductValues, before: ProductValues): ProductFormValues {
  const record = toProductRecord(values);
  const changes = pickChanges(record, toProductRecord(before));
  // The form shows a period also where none is stored yet.
  return 'recurring_price' in changes
    ? { ...changes, recurring_price_time_period: record.recurring_price_time_period }
    : changes;
}

/** The server writes "1,249.00", which no number field takes. A text, so that 0 isn't taken for nothing. */
function writeAmount(amount: Amount | undefined): string {
  return String(amount ?? '').replaceAll(',', '');
}
