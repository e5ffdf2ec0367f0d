/*
 * Registers the routes that read and change bundles, the items they hold and their pictures. Items
 * and pictures have no store of their own: they live in arrays inside a bundle, so a change to one
 * finds its bundle, copies it with a new array and puts the copy back. Edits of fields and items
 * go through shop.putBundle, while new bundles and pictures go straight to bundles.put. Handlers
 * that write call requireGroup with KEEPERS before they look anything up; the reading ones don't.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import type { StockBundle } from './bundles';
import { KEEPERS } from './shop';

const CATALOG = 'catalog/v0.1';
const TWICE = { isFilterEncodedTwice: true };

/** Bundles, what they hold, and their pictures. */
export function addBundleRoutes({ clock, files, routes, shop }: World): void {
  const { bundles } = shop;
  // Missing, empty and zero values become null, so an item can tell "holds nothing of this kind"
  // from a real number: "12" gives 12, "" gives null.
  const toId = (value: unknown) => (value ? Number(value) : null);
  // Takes over only what the body mentions. A field left out yields no key at all, so spreading
  // the result over a bundle keeps the old value; an undefined key would wipe it out.
  const readFields = (body: Fields) => ({
    ...(body.name !== undefined && { name: toText(body.name) }),
    ...(body.description !== undefined && { description: toText(body.description) }),
    ...(body.selects !== undefined && { selects: toText(body.selects) }),
    ...(body.status !== undefined && { status: toText(body.status) }),
  });

  routes.get(`${CATALOG}/bundle`, ({ address }) => answerList(bundles.all(), address, TWICE));
  routes.get(`${CATALOG}/bundle/:id`, ({ params }) => orNotFound(bundles.get(params.id)));
  routes.post(`${CATALOG}/bundle`, (call) => {
    requireGroup(call, ...KEEPERS);
    const isRoleBundle = Boolean(call.body.role_bundle);
    // The defaults come first and the fields of the body last, so what was sent wins over the
    // blank name, DRAFT and SELECT_ALL.
    const bundle: StockBundle = {
      id: nextId(bundles),
      name: '',
      description: '',
      status: 'DRAFT',
      role_bundle: isRoleBundle,
      selects: 'SELECT_ALL',
      tags: isRoleBundle ? 'parent' : '',
      items: [],
      child_bundles: [],
      products: [],
      images: [],
      cost: null,
      price: null,
      recurring_price: null,
      recurring_price_time_period: null,
      sys_date_created: clock.now(),
      ...readFields(call.body),
    };
    // Checked after the merge, so a missing name and an empty one are both refused, and nothing
    // has been stored by then.
    if (!bundle.name) throw new Refusal(400, 'A bundle needs a name.', 'name');
    return new Reply(201, bundles.put(bundle));
  });
  routes.patch(`${CATALOG}/bundle/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const bundle = orNotFound(bundles.get(call.params.id));
    // Only name, description, selects and status can change here. The number, the items and
    // role_bundle come from the stored bundle, whatever the body says.
    return shop.putBundle({ ...bundle, ...readFields(call.body) });
  });

  // Finds the bundle by looking through the items of each one. A number that isn't there, or text
  // that isn't a number, ends as not found.
  const findHolder = ({ params }: Pick<Call<unknown>, 'params'>) =>
    orNotFound(bundles.all().find(({ items }) => items.some(({ id }) => id === Number(params.id))));
  const listItems = () => bundles.all().flatMap(({ items }) => items);
  routes.get(`${CATALOG}/bitem`, ({ address }) => answerList(listItems(), address, TWICE));
  routes.post(`${CATALOG}/bitem`, (call) => {
    requireGroup(call, ...KEEPERS);
    const { body } = call;
    const bundle = orNotFound(bundles.get(Number(body.parent)));
    // The number is one above the highest in any bundle, not just in this one, because findHolder
    // goes by the item's number alone. With 90100 and 90101 as the only items, the next is 90102;
    // with none, it is 1.
    const item = {
      id: Math.max(0, ...listItems().map(({ id }) => id)) + 1,
      parent: bundle.id,
      type: toText(body.type),
      product: toId(body.product),
      product_family: toId(body.product_family),
      bundle: toId(body.bundle),
      weight: Number(body.weight) || 0,
      display: Boolean(body.display),
      status: 'ACTIVE',
    };
    if (!item.product && !item.product_family && !item.bundle)
      throw new Refusal(400, 'An item needs something to hold.');
    shop.putBundle({ ...bundle, items: sortByWeight([...bundle.items, item]) });
    return new Reply(201, item);
  });
  routes.patch(`${CATALOG}/bitem/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const bundle = findHolder(call);
    const items = bundle.items.map((item) =>
      item.id === Number(call.params.id) ? { ...item, weight: Number(call.body.weight) } : item,
    );
    shop.putBundle({ ...bundle, items: sortByWeight(items) });
    // Looks in the list from before sorting, which holds the same objects, so the answer carries
    // the new weight.
    return items.find(({ id }) => id === Number(call.params.id));
  });
  routes.delete(`${CATALOG}/bitem/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const bundle = findHolder(call);
    const items = bundle.items.filter(({ id }) => id !== Number(call.params.id));
    shop.putBundle({ ...bundle, items });
    return new Reply(204);
  });

  routes.post(`${CATALOG}/bimage`, async (call) => {
    requireGroup(call, ...KEEPERS);
    const file = call.files.image_960;
    if (!file) throw new Refusal(400, 'No picture came with this.', 'image_960');
    const { url } = await files.store(file);
    // Read only after the picture is stored. The copy below is made from the bundle as it is after
    // the wait, so a change made meanwhile isn't overwritten.
    const bundle = orNotFound(bundles.get(toText(call.body.bundle)));
    const image = {
      id: Math.max(0, ...bundles.all().flatMap(({ images }) => images.map(({ id }) => id))) + 1,
      image_960: url,
      thumbnail: url,
      caption: '',
      description: toText(call.body.description),
      ordering: Number(call.body.ordering) || 0,
    };
    bundles.put({ ...bundle, images: [...bundle.images, image] });
    return new Reply(201, image);
  });
  routes.delete(`${CATALOG}/bimage/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    // Used twice below: to find the bundle with this picture, and to drop the picture from it.
    const isIt = ({ id }: { readonly id: number }) => id === Number(call.params.id);
    const bundle = orNotFound(bundles.all().find(({ images }) => images.some(isIt)));
    bundles.put({ ...bundle, images: bundle.images.filter((image) => !isIt(image)) });
    return new Reply(204);
  });
}

/**
 * Returns a new array and leaves the given one alone, as stored bundles are readonly. Equal
 * weights keep their order, so an added item comes after those that weigh the same.
 */
function sortByWeight<Item extends { readonly weight: number }>(items: readonly Item[]): Item[] {
  return items.toSorted((left, right) => left.weight - right.weight);
}
