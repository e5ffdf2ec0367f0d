/*
 * Builds the whole state of the shop in memory and decides who may see or order what. The
 * constructor stocks the shelves, sets up the reference catalog from them, links what was copied,
 * and then adds permissions, bundles, equipment and default answers. The order matters, since
 * later steps search the tables that earlier ones filled. Afterwards, requests read products
 * through checks that join status, role and permission rules.
 */
import type { DefaultAnswer } from '#/catalog/records';
import { Refusal } from '../engine/call';
import type { Clock } from '../engine/clock';
import { Table } from '../engine/records';
import type { Places, User } from '../people/users';
import { createBundles, listContents, listRolesByBundle, type StockBundle } from './bundles';
import { createEquipment, type Equipment } from './equipment';
import { Permissions } from './Permissions';
import { ANSWERED, QUESTIONS } from './questions';
import { ReferenceCatalog } from './ReferenceCatalog';
import { createShelves, type Shelf } from './shelves';
import { createStock, type StockFamily, type StockItem } from './stock';

/** Who puts things on the shelves, and sees also what isn't for sale. */
export const KEEPERS = ['CATALOG_MANAGER', 'ADMIN'] as const;

/** The shop as it stands: what there is, for whom, and who has been given what. */
export class Shop {
  /**
   * Set before the body of the constructor runs, which relies on it from its first line.
   */
  readonly shelves: readonly Shelf[] = createShelves();
  readonly products: Table<StockItem>;
  readonly families: Table<StockFamily>;
  readonly bundles: Table<StockBundle>;
  readonly defaultAnswers: Table<Required<DefaultAnswer>>;
  readonly equipment: Table<Equipment>;
  readonly drawings: ReadonlyMap<string, string>;
  readonly reference: ReferenceCatalog;
  readonly permissions: Permissions;

  constructor(clock: Clock, places: Places) {
    const stock = createStock(this.shelves, clock);
    this.products = new Table(stock.products);
    this.families = new Table(stock.families);
    // The first product serves the reference catalog as its model, so an empty stock can't go on.
    const [model] = stock.products;
    if (!model) throw new Error('The shop is empty.');
    this.reference = new ReferenceCatalog(this.shelves, model, clock);
    this.drawings = new Map([...stock.drawings, ...this.reference.drawings]);
    // Needs both the products and the reference, and so comes after them.
    this.#linkCopies(clock.ago({ days: 30 }));
    this.permissions = new Permissions(places);
    this.permissions.restrictProducts(stock.rolesByProduct);
    this.permissions.restrictToBerlin(
      this.findBuyable(['Gym on the top floor']).map(({ id }) => id),
    );
    this.bundles = new Table(createBundles(stock.products, clock.ago({ days: 200 })));
    for (const [id, roles] of listRolesByBundle()) this.permissions.offerBundle(id, roles);
    this.equipment = new Table(createEquipment(stock.products, this.shelves, clock));
    // The id comes from the product alone, such as 8110 for product 811, so a product can have
    // just one default answer. An answer whose question isn't found adds nothing, because it has
    // no goods.
    this.defaultAnswers = new Table(
      ANSWERED.flatMap(({ question, value }) => {
        const found = QUESTIONS.find((candidate) => candidate.question === question);
        return this.findBuyable(found?.goods ?? []).map((product) => ({
          id: product.id * 10,
          option: found?.id ?? 0,
          product: product.id,
          value,
        }));
      }),
    );
  }

  /** All variants of the goods with these names. */
  findBuyable(names: readonly string[]): readonly StockItem[] {
    // Only the first variant bears the plain name; the others are called "name, value" and come in
    // through the family. Null families are dropped first, or one single product would bring in
    // all other single ones.
    const named = this.products.all().filter(({ name }) => names.includes(name));
    const families = named.map(({ product_family: family }) => family).filter(Boolean);
    return this.products
      .all()
      .filter((one) => named.includes(one) || families.includes(one.product_family));
  }

  isKeeper({ groups }: User): boolean {
    return KEEPERS.some((group) => groups.includes(group));
  }

  /** Some things were copied from the reference catalog once, and kept their names. */
  #linkCopies(day: string): void {
    for (const { eid, name } of this.reference.products.all()) {
      // The name must match exactly, and only the first such product gets the link.
      const copy = this.products.all().find((product) => product.name === name);
      const link = { eid, last_import_date: day, created_by_dpc: true };
      if (copy) this.products.put({ ...copy, sys_dpc_parent: link });
    }
  }

  putBundle(bundle: StockBundle): StockBundle {
    // The contents are worked out anew from the present products and replace what the bundle
    // brought along.
    return this.bundles.put({ ...bundle, ...listContents(bundle, this.products.all()) });
  }

  /** What is for sale, and for this person. */
  maySee(product: StockItem, user: User): boolean {
    // Keepers pass before status and rules are looked at, so they see drafts too.
    return this.isKeeper(user) || (product.status === 'ACTIVE' && this.#isFor(user, product));
  }

  /** What is gone isn't found, and what isn't for this person is refused. */
  getFor(user: User, id: unknown): StockItem {
    const product = this.products.get(Number(id));
    if (product && this.maySee(product, user)) return product;
    // Only an active product can be refused as not for this person. A draft is answered like one
    // that doesn't exist.
    if (product?.status === 'ACTIVE') throw new Refusal(403, 'This is not for you.');
    throw new Refusal(404, 'This is no longer in the shop.');
  }

  /** For the cart: whoever keeps the shop can't buy either what isn't for sale. */
  getForSale(user: User, id: unknown): StockItem {
    const product = this.products.get(Number(id));
    if (product?.status === 'ACTIVE' && this.#isFor(user, product)) return product;
    const name = product?.name ?? 'This';
    throw new Refusal(400, `${name} can't be ordered any more.`, 'product');
  }

  #isFor(user: User, { id }: StockItem): boolean {
    const rules = this.permissions.listRules('qvrproduct', id);
    // No rules means that everybody may have it; restricting starts with the first rule.
    return rules.length === 0 || this.permissions.admits(user, rules);
  }
}
