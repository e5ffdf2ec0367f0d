/*
 * Builds a complete catalog in its constructor: shelves, products, families of variants and the
 * drawings for their images. Shelves must come first, because each entry of the goods table names
 * its shelf by a path that is looked up among them. While the products are being made, families
 * and drawings are filled along the way. Ids are handed out in table order, so an entry inserted
 * in the middle renumbers the products after it.
 */
import type { Clock } from '../engine/clock';
import { Table } from '../engine/records';
import { toEid } from '../desk/teams';
import { drawPicture } from './pictures';
import { REFERENCE_GOODS, type ReferenceGoods } from './referenceTable';
import { WALLS, type Shelf } from './shelves';
import { createImage, type StockFamily, type StockItem } from './stock';

/** They are the numbers of the company's own things, too: neither catalog knows of the other's. */
const FIRST_PRODUCT = 811;
const FIRST_FAMILY = 701;
/**
 * A company shelf 412 becomes 12 here, and its parent is shifted alike. A top shelf's null parent
 * stays null.
 */
const SHELVES_BEFORE_OWN = 400;

/** What the platform's maker keeps for all companies to copy. */
export class ReferenceCatalog {
  readonly shelves: readonly Shelf[];
  readonly products: Table<StockItem>;
  readonly families = new Table<StockFamily>();
  readonly drawings = new Map<string, string>();

  /** It has the same shelves as the company, with numbers of its own. */
  constructor(ownShelves: readonly Shelf[], model: StockItem, clock: Clock) {
    this.shelves = ownShelves.map((shelf) => ({
      ...shelf,
      id: shelf.id - SHELVES_BEFORE_OWN,
      parent: shelf.parent && shelf.parent - SHELVES_BEFORE_OWN,
    }));
    // Each option name once, in order of first appearance. The position plus one is the option's
    // id, so an option has the same id in every family that uses it.
    const options = [
      ...new Set(REFERENCE_GOODS.flatMap(([, { comesIn }]) => comesIn?.options ?? [])),
    ];
    let id = FIRST_PRODUCT;
    this.products = new Table(
      REFERENCE_GOODS.flatMap(([place, goods], index) => {
        const created = clock.ago({ days: 20 + index * 2 });
        // Goods without variants count as having a single one without values, and so give one
        // product.
        const variants = goods.comesIn?.variants ?? [[]];
        const names = goods.comesIn?.options ?? [];
        // The family is stored further down, so the size still counts only earlier ones: the first
        // gets 701, the next 702.
        const family = goods.comesIn ? FIRST_FAMILY + this.families.size : null;
        const products = variants.map((values, position) => ({
          ...this.#describe(place, goods, id + position, model),
          model_no: `${goods.maker.slice(0, 2).toUpperCase()}-${id + position}`,
          product_family: family,
          pf_info: family === null ? null : { id: family },
          pf_options: names.flatMap((option, column) => {
            // Values belong to the option names by position. An empty or missing value leaves that
            // option out of the product.
            const value = values[column];
            return value ? [{ option_id: options.indexOf(option) + 1, option, value }] : [];
          }),
          sys_date_created: created,
        }));
        if (family !== null) {
          const known = names.map((name) => [options.indexOf(name) + 1, name]);
          this.families.put(
            describeFamily(family, goods.name, Object.fromEntries(known), products),
          );
        }
        // Moves on only after the family is stored. Three variants from 811 take 811 to 813, and
        // the next entry begins at 814.
        id += variants.length;
        return products;
      }),
    );
  }

  #describe(place: string, goods: ReferenceGoods, id: number, model: StockItem): StockItem {
    const { colour, line, maker, name, picture, specifications = '', status = 'ACTIVE' } = goods;
    const cut = place.indexOf('/');
    // A path reads 'top/shelf'. The second name is searched only below the first, so shelves under
    // different tops may share a name.
    const top = this.shelves.find(
      ({ name: one, parent }) => parent === null && one === place.slice(0, cut),
    );
    const shelf = this.shelves.find(
      (one) => one.parent === top?.id && one.name === place.slice(cut + 1),
    );
    // A path that leads nowhere stops the whole construction, so no product is left without a
    // shelf.
    if (!top || !shelf) throw new Error(`There is no shelf "${place}".`);
    const images = [false, true].map((isNear, view) => {
      // The same key stores the drawing and forms the image's address, so both have to change
      // together. Product 811 gets r811-0 and, seen from near, r811-1.
      const key = `r${id}-${view}`;
      const wall = WALLS[top.name] ?? CREAM_WALL;
      this.drawings.set(key, drawPicture({ name: picture, colour, wall }, isNear));
      return createImage(id, view, name, `/api/demo/goods/${key}/`);
    });
    // The model comes first and fills the fields not set here; those below must follow it to take
    // effect.
    return {
      ...model,
      id,
      eid: toEid(500_000 + id),
      name,
      short_description: line,
      description: line,
      specifications,
      brand_name: maker,
      model_name: name,
      price: null,
      recurring_price: null,
      recurring_price_time_period: null,
      category: [shelf.id],
      category_all: [top.id, shelf.id],
      images,
      notification: '',
      review_summary: null,
      snow_url: null,
      status,
      target_intent: null,
      tellwyn_url: null,
    };
  }
}

/**
 * Used only while a catalog is being built, so it may stand below the class.
 */
const CREAM_WALL = '#f0e2cb';

export function describeFamily(
  id: number,
  name: string,
  options: Readonly<Record<string, string>>,
  products: readonly StockItem[],
): StockFamily {
  return {
    id,
    name,
    options,
    products: products.map(({ eid, id: product, model_no, pf_options }) => ({
      id: product,
      eid,
      model_no,
      pf_options,
    })),
  };
}
