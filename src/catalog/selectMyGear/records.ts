import type { FulfillmentAnswers, Product, ProductFamily } from '../records';

/** Whether it is chosen is worked out from the ids that are chosen in its step, and never stored. */
interface Choice {
  readonly hasFulfillmentQuestions: boolean;
  readonly isSelected?: boolean;
}

export interface GearProduct extends Choice {
  readonly type: 'PRODUCT';
  readonly entity: Product;
}

export interface GearVariant extends Choice {
  readonly entity: ProductFamily['products'][number];
}

/** One variant of a product is to be picked. */
export interface GearFamily {
  readonly type: 'PRODUCT_FAMILY';
  readonly items: readonly GearVariant[];
  /** The whole record of the first variant, which stands for all. */
  readonly representativeEntity: Product;
}

export type GearItem = GearProduct | GearFamily;

export interface GearBundle {
  readonly type: 'PRODUCT_BUNDLE';
  /** One of `BUNDLE_SELECTION_MODES`. */
  readonly selects: string;
  readonly items: readonly GearItem[];
}

export type GearStep = GearItem | GearBundle;

/** What was chosen so far, with one entry a step, as the workflow's request keeps it. */
export interface GearProgress {
  readonly currentStep: number | null;
  /** In the order in which they were chosen. */
  readonly selectedProductIDs: readonly (readonly number[])[];
  /** By product: its rank in the cart. */
  readonly weights: readonly Readonly<Record<string, number>>[];
  /** By product, then by question. */
  readonly fulfillmentAnswers: readonly Readonly<Record<string, FulfillmentAnswers>>[];
}
