import {
  addPrefix,
  AUDIT,
  createAddress,
  createEid,
  createPage,
  createResults,
  type Samples,
} from './samples';

/** A cart that has been ordered. */
const SUBMITTED = 'SUBMITTED';

const ITEM = {
  id: 61,
  eid: createEid(61),
  url: createAddress('api/catalog/v0.1/citem/61/'),
  cart: 60,
  product: 51,
  product_name: 'Laptop 14',
  item_status: 'PENDING',
  quantity: 1,
  weight: 0,
  bundle: null,
};

const PRODUCTS = createPage(
  ...[51, 52].map((id) => ({
    id,
    name: `Laptop ${id}`,
    brand_name: 'Sample',
    cost: '1200.00',
    recurring_price: '0.00',
    images: [],
  })),
);

export const CATALOG_SAMPLES: Samples = addPrefix('api_catalog_v0_1_', {
  bitem: {},
  bitem_71: {},
  bitem_72: {},
  bundle: {},
  bundle_81: {},
  bundle_82: { placeholder: true },
  cart: createResults({ id: 60, items: [{ product: 51 }], status: SUBMITTED }),
  citem: createResults({
    id: 60,
    eid: createEid(60),
    url: createAddress('api/catalog/v0.1/cart/60/'),
    status: SUBMITTED,
    ref_num: null,
    assigned_to: 8,
    requested_for: 8,
    requester: 8,
    card_template: 5,
    product: 51,
    num_items: 1,
    num_sum_items: 1,
    items: createResults(ITEM),
  }),
  dpci: createResults({ eid: createEid(90) }),
  fulfillment_option: createResults({ name: 'color', question: 'Which colour?', type: 'text' }),
  pdpc_category_top: createPage({
    ...AUDIT,
    id: 40,
    eid: createEid(40),
    url: createAddress('api/catalog/v0.1/pdpc_category/40/'),
    name: 'Computers',
    description: 'Laptops and desktops',
    path: 'computers',
    slug: 'computers',
    status: 'ACTIVE',
    num_products: 2,
    children: [41, 42],
    images: [],
    parent: null,
    parent_id: null,
    sys_dpc_parent: null,
  }),
  pdpc_product: PRODUCTS,
  pdpc_product_51: { product_family: 50 },
  product: { ...PRODUCTS },
  product_51: ITEM,
  product_52: { name: 'Laptop 52', category: [41], category_all: [40, 41] },
  product_51_change_status: createResults({ eid: createEid(51) }),
  product_image_55: {},
});
