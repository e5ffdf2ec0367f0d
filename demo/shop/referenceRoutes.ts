/*
 * Serves the reference catalog for reading and copies products from it into the company's own
 * shop. A POST answers at once and leaves the work to a timer, which then either copies whole
 * products or fills chosen fields into existing ones. Each finished product is announced over a
 * socket to the person who asked. The link in `sys_dpc_parent` ties a copy to its model, and both
 * later copies and the product list go by it.
 */
import { orNotFound, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { nextId } from '../engine/resource';
import type { User } from '../people/users';
import type { World } from '../world';
import { answerProducts } from './answerProducts';
import { describeFamily } from './ReferenceCatalog';
import type { Shelf } from './shelves';
import { KEEPERS } from './shop';
import { createImage, type StockItem } from './stock';

const ROOT = 'catalog/v0.1/pdpc';
const TWICE = { isFilterEncodedTwice: true };

/** How long a copy takes, in milliseconds. */
const COPYING = 1500;

/** The catalog that all companies copy from. */
export function addReferenceRoutes(world: World): void {
  const { routes, shop } = world;
  const { reference } = shop;
  /** Eids of what is being copied. */
  const underWay = new Set<string>();
  const get = (path: string, answer: (call: Call<User>) => unknown) =>
    routes.get(`${ROOT}/${path}`, (call) => {
      requireGroup(call, ...KEEPERS);
      return answer(call);
    });

  const showShelf = ({ id, name, parent }: Shelf) => ({
    id,
    name,
    // As text, unlike the company's own.
    parent: parent === null ? null : String(parent),
    children: reference.shelves.filter((shelf) => shelf.parent === id).map((shelf) => shelf.id),
  });
  const listShelves = (address: URL, isListed: (shelf: Shelf) => boolean) =>
    answerList(reference.shelves.filter(isListed).map(showShelf), address, TWICE);
  get('category', ({ address }) => listShelves(address, () => true));
  get('category/top', ({ address }) => listShelves(address, ({ parent }) => parent === null));
  // Text that isn't a number becomes NaN, which equals no id, and so ends as not found. The
  // children of an unknown shelf are an empty list instead.
  get('category/:id', ({ params }) =>
    showShelf(orNotFound(reference.shelves.find(({ id }) => id === Number(params.id)))),
  );
  get('category/:id/children', ({ address, params }) =>
    listShelves(address, ({ parent }) => parent === Number(params.id)),
  );

  get('product', ({ address }) => {
    const query = address.searchParams;
    const links = shop.products.all().map(({ sys_dpc_parent: link }) => link?.eid);
    const owned = new Set([...links, ...underWay]);
    // Owned products appear only with `inc_owned=1`.
    const offered = reference.products
      .all()
      .filter(({ eid }) => query.get('inc_owned') === '1' || !owned.has(eid));
    return answerProducts(offered, address);
  });
  get('product/:id', ({ params }) => orNotFound(reference.products.get(params.id)));
  get('poption_set', ({ address }) =>
    answerList(
      reference.families.all().map((family) => ({ ...family })),
      address,
      TWICE,
    ),
  );
  get('poption_set/:id', ({ params }) => orNotFound(reference.families.get(params.id)));

  routes.post('catalog/v0.1/dpci', (call) => {
    requireGroup(call, ...KEEPERS);
    const { copy_unlinked: unlinked, fields, products } = call.body;
    // Eids that the reference doesn't know drop out silently. Without a list of products nothing
    // is wanted, and the answer is still 202.
    const wanted = reference.products
      .all()
      .filter(({ eid }) => Array.isArray(products) && products.includes(eid));
    // Whether there is a list decides between the two ways of copying. An empty list counts too:
    // it takes over no field but still renews the link.
    const chosen = Array.isArray(fields) ? fields.map(String) : undefined;
    const eids = Array.isArray(unlinked) ? unlinked : [];
    for (const { eid } of wanted) underWay.add(eid);
    // The callback runs without a pause, so no request comes between the end of `underWay` and the
    // new link. `unref` lets the process end while a copy is pending.
    setTimeout(() => {
      for (const model of wanted) {
        underWay.delete(model.eid);
        const copy = chosen ? fillFrom(world, model, chosen, eids) : copyProduct(world, model);
        // Nothing in the shop could be filled, so nobody is told.
        if (!copy) continue;
        const body = JSON.stringify({ product_id: copy.id });
        world.sockets.push('DpcProductUpdateComplete', body, [call.user.id]);
      }
    }, COPYING).unref();
    return new Reply(202, { products_requested: wanted.map(({ eid }) => eid) });
  });
}

/** Renews the copy of a product, or makes one, which isn't for sale yet. */
function copyProduct({ clock, shop }: World, model: StockItem): StockItem {
  const { products } = shop;
  const old = products.all().find(({ sys_dpc_parent: link }) => link?.eid === model.eid);
  const id = old?.id ?? nextId(products);
  const family = findOwnFamily({ shop }, model);
  // The model goes first and the company's own values over it. A renewal therefore keeps id, eid,
  // price, status and creation date, but overwrites texts such as the name.
  const copy = products.put({
    ...model,
    id,
    eid: old?.eid ?? clock.newId(),
    category: findOwnShelves({ shop }, model.category),
    category_all: findOwnShelves({ shop }, model.category_all),
    images: copyImages(model, id),
    price: old?.price ?? null,
    product_family: family?.id ?? null,
    pf_info: family ? { id: family.id } : null,
    status: old?.status ?? 'DRAFT',
    snow_url: old?.snow_url ?? null,
    sys_date_created: old?.sys_date_created ?? clock.now(),
    sys_dpc_parent: { eid: model.eid, last_import_date: clock.now(), created_by_dpc: true },
  });
  // Has to follow `put`, so that the new copy is among the members. With four variants copied in a
  // row, a new family is described with one, two, three and then four members.
  if (family) {
    const members = products.all().filter((one) => one.product_family === family.id);
    shop.families.put(describeFamily(family.id, family.name, family.options ?? {}, members));
  }
  return copy;
}

/** Takes some fields over into products of the company's own, which are linked from then on. */
function fillFrom(
  { clock, shop: { products } }: World,
  model: StockItem,
  fields: readonly string[],
  unlinked: readonly unknown[],
): StockItem | undefined {
  const old = products
    .all()
    .find(({ eid, sys_dpc_parent: link }) => unlinked.includes(eid) || link?.eid === model.eid);
  if (!old) return undefined;
  const taken = Object.entries(model).filter(([name]) => fields.includes(name));
  // The link stands last, so no chosen field can replace it. Images are made anew because those of
  // the model carry the model's product id.
  return products.put({
    ...old,
    ...Object.fromEntries(taken),
    ...(fields.includes('images') && { images: copyImages(model, old.id) }),
    sys_dpc_parent: {
      eid: model.eid,
      last_import_date: clock.now(),
      created_by_dpc: old.sys_dpc_parent?.created_by_dpc ?? false,
    },
  });
}

function copyImages({ images, name }: StockItem, id: number) {
  return images.map(({ image_960: address }, view) =>
    createImage(id, view, name, address ?? undefined),
  );
}

/** Shelves are known by their names. */
function findOwnShelves({ shop }: Pick<World, 'shop'>, ids: readonly number[]): number[] {
  // Shelves are paired by their place in the two lists, so both must keep the same order. One
  // without a counterpart is dropped by the empty list.
  const { reference, shelves } = shop;
  return reference.shelves
    .filter(({ id }) => ids.includes(id))
    .flatMap(({ id }) => {
      const index = reference.shelves.findIndex((shelf) => shelf.id === id);
      return shelves[index]?.id ?? [];
    });
}

function findOwnFamily({ shop }: Pick<World, 'shop'>, { product_family: id }: StockItem) {
  const model = shop.reference.families.get(id);
  if (!model) return undefined;
  // The first variant creates the family and the later ones find it by name. It starts without
  // products, since the model's list holds those of the reference; `copyProduct` fills it in.
  const known = shop.families.all().find(({ name }) => name === model.name);
  return known ?? shop.families.put({ ...model, id: nextId(shop.families), products: [] });
}
