import type { EntityId } from '#/core/entities/entityRecords';

export const PRODUCT_STATUSES = {
  DRAFT: 'DRAFT',
  ACTIVE: 'ACTIVE',
  INACTIVE: 'INACTIVE',
  ARCHIVED: 'ARCHIVED',
} as const;

/** The orders of a product list, as the server takes them. */
export const PRODUCT_SORT_ORDERS = {
  NAME: 'name',
  NEGATIVE_NAME: '-name',
  NEGATIVE_SYS_DATE_CREATED: '-sys_date_created',
  SYS_DATE_CREATED: 'sys_date_created',
} as const;

/** A shelf of the shop. Its product counts are those of what can be ordered. */
export interface CatalogCategory {
  readonly id: number;
  readonly name: string;
  /** From the top, with colons: "Hardware:Laptops". */
  readonly path?: string;
  readonly parent?: unknown;
  /** Of a shelf that stands below another. */
  readonly parent_id?: number | null;
  /** Ids of the shelves below it. */
  readonly children?: readonly number[];
  readonly num_active_products?: number;
  /** All variants of a product counted once. */
  readonly num_active_products_squashed?: number;
  /** Also those that can't be ordered: drafts, and what was taken off. */
  readonly num_products?: number;
  readonly sys_custom_fields?: {
    readonly image?: string | null;
    readonly icon?: string | null;
  } | null;
}

/** One thing in which the variants of a product differ: {option: "Colour", value: "Red"}. */
export interface ProductFamilyOption {
  readonly option_id?: number;
  readonly option: string;
  readonly value: string;
}

/** An amount as the server writes it: "1,249.00". Read it with `readAmount`. */
export type Amount = string | number | null;

/** A product of the company's own catalog. */
export interface Product {
  readonly id: number;
  readonly eid?: string;
  readonly name?: string;
  readonly short_description?: string | null;
  readonly description?: string | null;
  readonly specifications?: string | null;
  readonly brand_name?: string | null;
  readonly model_name?: string | null;
  readonly model_no?: string | null;
  readonly price?: Amount;
  readonly cost?: Amount;
  readonly recurring_price?: Amount;
  readonly recurring_price_time_period?: string | null;
  readonly status?: string;
  /** The shelf on which it stands, as a list of one. */
  readonly category?: readonly number[];
  /** That shelf and the one above it. */
  readonly category_all?: readonly number[];
  /** Set when it is one of several variants. */
  readonly product_family?: number | null;
  readonly pf_info?: { readonly id?: number | null } | null;
  readonly pf_options?: readonly ProductFamilyOption[];
  readonly images?: readonly ProductImage[];
  /** The agent's intent that takes the order, in place of the cart. */
  readonly target_intent?: string | null;
  /** An address that is opened in place of the cart. */
  readonly tellwyn_url?: string | null;
  readonly launch_tellwyn_url?: boolean;
  readonly review_summary?: { readonly stars?: number | null } | null;
  /** A short note beside the price. */
  readonly notification?: string | null;
  readonly quantity?: number;
  /** Its address in the connected service desk. */
  readonly snow_url?: string | null;
  /** The product of the reference catalog that it was copied from. */
  readonly sys_dpc_parent?: {
    readonly eid: string;
    readonly last_import_date?: string | null;
    /** Whether the product was made by the copy, or is older and was only filled by it. */
    readonly created_by_dpc?: boolean;
  } | null;
  readonly sys_date_created?: string;
  /** Its place in the first list that brought it. */
  readonly _index?: number;
}

export interface ProductImage {
  readonly id: number;
  /** The product. */
  readonly qvr_catalog?: number;
  readonly qvr_catalog_name?: string;
  readonly image_480?: string | null;
  readonly image_960?: string | null;
  readonly image_custom?: string | null;
  readonly thumbnail?: string | null;
  readonly caption?: string | null;
  readonly description?: string | null;
  readonly ordering?: number;
}

/** All variants of a product. */
export interface ProductFamily {
  readonly id: number;
  readonly products: readonly (Pick<Product, 'eid' | 'model_no' | 'pf_options'> & {
    readonly id: number;
  })[];
  /** What they differ in, by the option's id: {7: "Colour"}. */
  readonly options?: Readonly<Record<string, string>>;
}

/** How a question about an order is answered. */
export const FULFILLMENT_OPTION_TYPES = {
  CHECK_BOX: 'CHECK_BOX',
  DATE: 'DATE',
  MULTIPLE_CHOICE: 'MULTIPLE_CHOICE',
  /** With a record of a table in the connected service desk. */
  REFERENCE: 'REFERENCE',
  TEXT: 'TEXT',
} as const;

/** A question that whoever orders a product answers. */
export interface FulfillmentOption {
  readonly id: number;
  readonly url?: string;
  readonly type: string;
  readonly question: string;
  readonly choices?: readonly {
    readonly id: EntityId;
    readonly description: string;
    readonly value: string;
  }[];
  readonly default_value?: string | null;
  readonly table_name?: string | null;
  readonly column_name?: string | null;
  /** Narrows the table's records. */
  readonly reference_qual_condition?: string | null;
}

/** An administrator's answer to a question for everybody: nobody is asked any more. */
export interface DefaultAnswer {
  readonly id: number;
  /** The question. */
  readonly option: number;
  readonly product?: number;
  readonly value: string;
}

/** Answers by question. */
export type FulfillmentAnswers = Readonly<Record<string, unknown>>;

export const BUNDLE_STATUS = {
  ACTIVE: 'ACTIVE',
  ARCHIVED: 'ARCHIVED',
  DRAFT: 'DRAFT',
  INACTIVE: 'INACTIVE',
} as const;

/** How many items of a bundle somebody takes. */
export const BUNDLE_SELECTION_MODES = {
  SELECT_ALL: 'SELECT_ALL',
  SELECT_ANY: 'SELECT_ANY',
  SELECT_ONE: 'SELECT_ONE',
} as const;

/** Of items that are being put together, and of the steps in which people choose. A stored item calls a bundle "BUNDLE". */
export const BUNDLE_ITEM_TYPES = {
  PRODUCT: 'PRODUCT',
  PRODUCT_BUNDLE: 'PRODUCT_BUNDLE',
  PRODUCT_FAMILY: 'PRODUCT_FAMILY',
} as const;

export type BundleItemType = keyof typeof BUNDLE_ITEM_TYPES;

/** Catalog items that are offered as a whole. */
export interface Bundle {
  readonly id: number;
  readonly name?: string;
  readonly description?: string | null;
  readonly status?: string;
  /** Offered to people by their job role. */
  readonly role_bundle?: boolean;
  /** One of `BUNDLE_SELECTION_MODES`. */
  readonly selects?: string;
  /** What a bundle inside another is for, such as "hardware". */
  readonly tags?: string | null;
  readonly items?: readonly BundleItem[];
  readonly child_bundles?: readonly number[];
  readonly products?: readonly number[];
  readonly images?: readonly BundleImage[];
  readonly cost?: Amount;
  readonly price?: Amount;
  readonly recurring_price?: Amount;
  readonly recurring_price_time_period?: string | null;
  readonly sys_date_created?: string;
}

export interface BundleImage {
  readonly id: number;
  readonly image_480?: string | null;
  readonly image_960?: string | null;
  readonly thumbnail?: string | null;
  readonly caption?: string | null;
  readonly description?: string | null;
  readonly ordering?: number;
}

/** Tell what it holds by the reference that is set, and not by its type. */
export interface BundleItem {
  readonly id: number;
  readonly type: string;
  /** The bundle that holds it. */
  readonly parent?: number;
  readonly product?: number | null;
  readonly product_family?: number | null;
  readonly bundle?: number | null;
  /** Its place in the bundle. */
  readonly weight?: number;
  readonly display?: boolean;
  readonly status?: string;
}

/** A picture that was picked for something not created yet. */
export interface TemporaryImage {
  readonly id: number;
  /** The file as a data address. */
  readonly image_480: string;
}

/** The bundles that people of each job role may see, by the role's name. */
export type BundlePermissions = Readonly<
  Record<string, { readonly id: number; readonly bundles?: readonly number[] }>
>;

/** Whether a cart is still being filled, or ordered. */
export const CART_STATUS = { CREATED: 'CREATED', SUBMITTED: 'SUBMITTED' } as const;

export interface Cart {
  readonly id: number;
  readonly eid?: string;
  readonly url?: string | null;
  readonly status: string;
  readonly requester?: number | null;
  readonly assigned_to?: number | null;
  /** Whose cart it is. */
  readonly requested_for?: number | null;
  /** How many things lie in it. */
  readonly num_sum_items?: number | null;
}

export interface CartItem {
  readonly id: number;
  readonly cart?: number;
  readonly product: number;
  readonly quantity: number;
  readonly weight?: number | null;
}

/** Something ordered and not received yet: a cart that was submitted. */
export interface PendingOrder {
  readonly id: number;
  readonly ref_num?: string | null;
  readonly status?: string;
  readonly items?: readonly {
    readonly id: EntityId;
    readonly product_name?: string | null;
    readonly quantity?: number;
  }[];
}

/** One line of such an order, with the whole product. */
export interface PendingOrderItem {
  readonly id: number;
  readonly product: Product | null;
  readonly quantity?: number;
  readonly item_status?: string | null;
  readonly ref_num?: string | null;
}

/** A thing that the company has given to somebody. */
export interface Asset {
  readonly id: number;
  readonly assigned_user?: number | null;
  readonly lifecycle?: string;
  /** How often a program is used. */
  readonly usage_frequency?: string | null;
  readonly serial_number?: string | null;
  readonly product?: number | null;
  readonly product_name?: string | null;
  readonly product_short_description?: string | null;
  readonly product_images?: readonly ProductImage[];
  /** Names of the shelves of its product; a null stands for none. */
  readonly categories_all?: readonly (string | null)[];
  readonly date_acquired?: string | null;
  readonly date_warranty_expires?: string | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    bundles: Bundle;
    orders: PendingOrder;
    productImages: ProductImage;
    products: Product;
  }
}
