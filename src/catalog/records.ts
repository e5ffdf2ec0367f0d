import type { EntityId } from '#/core/entities/entityRecords';

/** Whether a cart is still being filled, or ordered. */
export const CART_STATUS = { CREATED: 'CREATED', SUBMITTED: 'SUBMITTED' } as const;

/** A product of the company's own catalog. */
export interface Product {
  readonly id: number;
  readonly eid?: string;
  readonly name?: string;
  readonly short_description?: string;
  readonly description?: string;
  readonly status?: string;
  readonly images?: readonly ProductImage[];
  /** Its place in the first list that brought it. */
  readonly _index?: number;
}

export interface ProductImage {
  readonly id: number;
  readonly image_480?: string | null;
  readonly image_960?: string | null;
  readonly image_custom?: string | null;
  readonly thumbnail?: string | null;
  readonly ordering?: number;
}

/** Catalog items that are offered as a whole. */
export interface Bundle {
  readonly id: number;
  readonly name?: string;
  readonly status?: string;
  readonly items?: readonly BundleItem[];
}

export interface BundleItem {
  readonly id: number;
  readonly type: string;
  readonly product?: number | null;
  readonly product_family?: number | null;
  readonly bundle?: number | null;
}

/** A picture that was picked for something not created yet. */
export interface TemporaryImage {
  readonly id: number;
  /** The file as a data address. */
  readonly image_480: string;
}

/** Something ordered and not received yet. */
export interface PendingOrder {
  readonly id: number;
  readonly ref_num?: string;
  readonly status?: string;
  readonly items?: readonly {
    readonly id: EntityId;
    readonly product_name?: string;
    readonly quantity?: number;
  }[];
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    bundles: Bundle;
    orders: PendingOrder;
    productImages: ProductImage;
    products: Product;
  }
}
