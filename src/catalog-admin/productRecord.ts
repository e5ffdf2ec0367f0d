import type { Product } from '#/catalog/records';

/** What the form of a product holds. */
export type ProductFormValues = Partial<
  Pick<
    Product,
    | 'name'
    | 'short_description'
    | 'description'
    | 'specifications'
    | 'brand_name'
    | 'model_name'
    | 'model_no'
    | 'price'
    | 'cost'
    | 'recurring_price'
    | 'recurring_price_time_period'
    | 'target_intent'
    | 'tellwyn_url'
    | 'launch_tellwyn_url'
  >
> & {
  /** The shelf on which it stands. */
  readonly subcategory?: number | null;
};

/** What the server stores for a field that was emptied; the others stay as they were written. */
const EMPTY: Readonly<Record<string, null | false>> = {
  price: null,
  cost: null,
  recurring_price: null,
  recurring_price_time_period: null,
  target_intent: null,
  tellwyn_url: null,
  launch_tellwyn_url: false,
};

const TEXTS = [
  'name',
  'short_description',
  'description',
  'specifications',
  'brand_name',
  'model_name',
  'model_no',
] as const;

/** Only the fields that are given: what isn't named stays as it is on the server. */
export function describeProduct(values: ProductFormValues): Readonly<Record<string, unknown>> {
  const given = values as Readonly<Record<string, unknown>>;
  const body: Record<string, unknown> = {};
  for (const name of TEXTS) if (name in given) body[name] = given[name];
  for (const [name, empty] of Object.entries(EMPTY)) {
    if (name in given) body[name] = given[name] || empty;
  }
  if ('subcategory' in given) body.category = [values.subcategory || null];
  return body;
}

/** As `describeProduct`, for a product that is new: what isn't given is empty. */
export function describeNewProduct(values: ProductFormValues): Readonly<Record<string, unknown>> {
  const blank = Object.fromEntries(
    [...Object.keys(EMPTY), 'subcategory'].map((name) => [name, null]),
  );
  return describeProduct({ ...blank, ...values });
}
