/*
 * Turns the list of goods into product records, families, drawings and role limits, which the shop
 * then puts into its tables. Each of the goods becomes one product, or one for each variant with a
 * family around them. Pictures are drawn under keys that the image addresses repeat, so the two
 * must be built alike. Ids follow from the order of the goods, and moving a row changes them.
 */
import type { Product, ProductFamily } from '#/catalog/records';
import { toEid } from '../desk/teams';
import type { Clock } from '../engine/clock';
import { GOODS, type Goods } from './goods';
import { drawPicture } from './pictures';
import { WALLS, type Shelf } from './shelves';

/** A product's whole record. */
export type StockItem = Omit<Required<Product>, '_index' | 'quantity' | 'status'> & {
  readonly status: string;
  readonly sys_date_created: string;
};

export type StockFamily = ProductFamily & { readonly name: string };

export interface Stock {
  readonly products: readonly StockItem[];
  readonly families: readonly StockFamily[];
  /** The picture behind an address such as "811-0". */
  readonly drawings: ReadonlyMap<string, string>;
  /** The job roles that may have a product; the others are for everybody. */
  readonly rolesByProduct: ReadonlyMap<number, readonly string[]>;
}

/**
 * Single goods and first variants count from here by their row, further variants from 1001. The
 * ranges stay apart for up to 190 goods, as 811 + 190 is 1001.
 */
const FIRST_PRODUCT = 811;
const FIRST_VARIANT = 1001;
const FIRST_FAMILY = 701;

/** Puts the goods on their shelves, each variant as a product of its own. */
export function createStock(shelves: readonly Shelf[], clock: Clock): Stock {
  const products: StockItem[] = [];
  const families: StockFamily[] = [];
  const drawings = new Map<string, string>();
  const rolesByProduct = new Map<number, readonly string[]>();
  let lastVariant = FIRST_VARIANT - 1;

  for (const [index, [place, goods]] of GOODS.entries()) {
    // The first entry names the option and the rest are variants. Goods without any get an empty
    // option and no family.
    const [option, ...variants] = goods.comesIn ?? [''];
    // Counts the families made so far, so the first is 701. The push below has to happen before
    // the next row.
    const family = variants.length > 0 ? FIRST_FAMILY + families.length : null;
    // One variant with a colour is enough to leave the option out of the short descriptions.
    const isSeen = variants.some(({ colour }) => colour);
    const shelf = findShelf(shelves, place);
    const wall = WALLS[shelf.top.name] ?? '#ffffff';
    // Single goods go through once as `undefined`, so both kinds share the same steps.
    const members = (variants.length > 0 ? variants : [undefined]).map((variant, position) => {
      // If the third row is the first with variants and has three, they become 813, 1001 and 1002.
      const id = position === 0 ? FIRST_PRODUCT + index : (lastVariant += 1);
      const picture = { name: goods.picture, colour: variant?.colour ?? goods.colour, wall };
      // An app looks the same from near.
      const views = goods.picture.endsWith('App') ? [false] : [false, true];
      for (const [view, isNear] of views.entries()) {
        drawings.set(`${id}-${view}`, drawPicture(picture, isNear));
      }
      if (goods.onlyFor) rolesByProduct.set(id, goods.onlyFor);
      // `describe` supplies the common fields, and those below complete it. The first row was
      // created 400 days ago and each next one 5 days later.
      return {
        ...describe(goods, id, clock.ago({ days: 400 - index * 5 })),
        name: position === 0 || !variant ? goods.name : `${goods.name}, ${lower(variant.value)}`,
        // What no picture shows has to be said: a cart has only these words.
        short_description:
          variant && !isSeen ? `${option}: ${variant.value}. ${goods.line}` : goods.line,
        price: variant?.price ?? goods.price,
        category: [shelf.id],
        category_all: [shelf.top.id, shelf.id],
        product_family: family,
        pf_info: family === null ? null : { id: family },
        pf_options: variant ? [{ option_id: family ?? 0, option, value: variant.value }] : [],
        images: views.map((_, view) => createImage(id, view, goods.name)),
      };
    });
    products.push(...members);
    if (family !== null) {
      const list = members.map(({ eid, id, model_no, pf_options }) => ({
        id,
        eid,
        model_no,
        pf_options,
      }));
      const options = { [family]: option };
      families.push({ id: family, name: goods.name, options, products: list });
    }
  }
  return { products, families, drawings, rolesByProduct };
}

export function createImage(productId: number, view: number, name: string, address?: string) {
  // Without an address it points to the drawing of this product and view, in the form of the keys
  // in `drawings`. Copies from the reference pass their own address.
  const picture = address ?? `/api/demo/goods/${productId}-${view}/`;
  return {
    id: productId * 10 + view,
    qvr_catalog: productId,
    qvr_catalog_name: name,
    image_480: picture,
    image_960: picture,
    image_custom: picture,
    thumbnail: picture,
    description: '',
    ordering: view,
  };
}

function describe(goods: Goods, id: number, created: string) {
  return {
    id,
    eid: toEid(id),
    description: goods.text ?? goods.line,
    specifications: goods.specifications ?? '',
    brand_name: goods.note === 'made here' ? 'Aldermoor' : '',
    model_name: '',
    model_no: '',
    cost: null,
    recurring_price: goods.recurring?.[0] ?? null,
    recurring_price_time_period: goods.recurring?.[1] ?? null,
    status: goods.status ?? 'ACTIVE',
    target_intent: goods.intent ?? null,
    tellwyn_url: goods.address ?? null,
    launch_tellwyn_url: false,
    review_summary: goods.stars ? { stars: goods.stars } : null,
    notification: goods.note ?? '',
    sys_dpc_parent: null,
    snow_url: `https://aldermoor.service-now.example/catalog/${id}`,
    sys_date_created: created,
  };
}

/** By a path such as "Furniture/Chairs"; a name may hold a slash, too. */
function findShelf(shelves: readonly Shelf[], path: string) {
  // Compares whole paths instead of splitting them. A shelf at the top has no parent and never
  // matches, so goods must stand one level down.
  for (const shelf of shelves) {
    const top = shelves.find(({ id }) => id === shelf.parent);
    if (top && `${top.name}/${shelf.name}` === path) return { ...shelf, top };
  }
  throw new Error(`There is no shelf "${path}".`);
}

/** "Black ash" stands after a comma as "black ash"; "XL" and "German" stay. */
function lower(value: string): string {
  // Only the first letter changes, so a value that begins with a digit stays as it is.
  return /^(English|German|Portuguese|Japanese|[A-Z]+)$/.test(value)
    ? value
    : value.charAt(0).toLowerCase() + value.slice(1);
}
