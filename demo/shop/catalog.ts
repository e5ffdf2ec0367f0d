/*
 * Registers the catalog's routes: shelves, products and their pictures, questions and default
 * answers, job roles and the search while typing. The routes for bundles, permissions and
 * reference data are added from here by their own functions. What a user sees of the goods in
 * shelves, product lists and search goes through listFor, so the counts on a shelf follow the same
 * rule as the lists. Changes are made by copying a stored product, deriving the fields that depend
 * on others, and putting the copy back.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import { nextId } from '../engine/resource';
import { answerProducts } from './answerProducts';
import { addBundleRoutes } from './bundleRoutes';
import { JOB_ROLES } from './jobRoles';
import { addPermissionRoutes } from './permissionRoutes';
import { QUESTIONS, searchTable } from './questions';
import { addReferenceRoutes } from './referenceRoutes';
import type { Shelf } from './shelves';
import { KEEPERS } from './shop';
import { squash } from './squash';
import { createImage, type StockItem } from './stock';
import type { World } from '../world';
import { hasWords } from '../people/search';
import type { User } from '../people/users';

const CATALOG = 'catalog/v0.1';
const TWICE = { isFilterEncodedTwice: true };

/** The shop's shelves, what stands on them, what buyers are asked, and the bundles that jobs choose from. */
export function addCatalogRoutes(world: World): void {
  const { open, routes, shop } = world;

  open.get('demo/goods/:picture', ({ params }) => {
    const drawing = orNotFound(shop.drawings.get(params.picture ?? ''));
    // A browser may keep a drawing for an hour (3600 seconds) before it asks again.
    const headers = { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' };
    return new Reply(200, drawing, headers);
  });

  // Describes one shelf as this user sees it; the counts can differ from one user to the next.
  const showShelf = ({ id, name, parent, picture }: Shelf, user: User) => {
    const below = shop.shelves.filter((shelf) => shelf.parent === id);
    // Goes by category_all, which also names the shelf above, so a top shelf counts what stands on
    // the shelves below it.
    const products = listFor(world, user).filter(({ category_all: all }) => all.includes(id));
    const active = products.filter(({ status }) => status === 'ACTIVE');
    // The path has at most two parts, joined by a colon: a shelf "Chairs" below "Furniture"
    // becomes "Furniture:Chairs". A top shelf finds no parent, and the filter drops the gap, so
    // its path is just its name.
    return {
      id,
      name,
      path: [shop.shelves.find((shelf) => shelf.id === parent)?.name, name]
        .filter(Boolean)
        .join(':'),
      parent: parent === null ? null : { id: parent },
      parent_id: parent,
      children: below.map((shelf) => shelf.id),
      num_products: products.length,
      num_active_products: active.length,
      num_active_products_squashed: squash(active).length,
      sys_custom_fields: { image: `/images/catalog/catalog-${picture}.svg`, icon: '' },
    };
  };
  const listShelves = ({ address, user }: Call<User>, shelves: readonly Shelf[]) =>
    answerList(
      shelves.map((shelf) => showShelf(shelf, user)),
      address,
      TWICE,
    );
  routes.get(`${CATALOG}/category`, (call) => listShelves(call, shop.shelves));
  routes.get(`${CATALOG}/category/top`, (call) =>
    listShelves(
      call,
      shop.shelves.filter(({ parent }) => parent === null),
    ),
  );
  // Only the shelves directly below are listed. An unknown number gives an empty list, not an
  // error.
  routes.get(`${CATALOG}/category/:id/children`, (call) =>
    listShelves(
      call,
      shop.shelves.filter(({ parent }) => parent === Number(call.params.id)),
    ),
  );

  addProductRoutes(world);
  addQuestionRoutes(world);

  routes.get(`${CATALOG}/poption_set/:id`, ({ params }) =>
    orNotFound(shop.families.get(params.id)),
  );
  addBundleRoutes(world);
  addPermissionRoutes(world);
  addReferenceRoutes(world);

  routes.get('qvruser/v0.1/job_role', ({ address }) => answerList(JOB_ROLES, address, TWICE));
  routes.get('qvruser/v0.1/job_role/:id', ({ params }) =>
    orNotFound(JOB_ROLES.find(({ id }) => id === Number(params.id))),
  );

  // The shelves are looked up before the words are compared, because the names of the shelves are
  // searched too. A product can therefore be found by its shelf even if neither its name nor its
  // description has the word.
  routes.get('search/v0.1/typeahead/catalog', ({ address, user }) =>
    squash(listFor(world, user))
      .filter(({ status }) => status === 'ACTIVE')
      .map((product) => ({
        pk: product.id,
        display_value: product.name,
        description: product.short_description,
        image: product.images[0]?.thumbnail ?? null,
        category: shop.shelves
          .filter(({ id }) => product.category.includes(id))
          .map(({ id, name, parent }) => ({ pk: id, parent, label: name })),
      }))
      .filter(({ category, description, display_value: name }) =>
        hasWords(address, name, description, ...category.map(({ label }) => label)),
      ),
  );
}

function addProductRoutes({ clock, files, routes, shop }: World): void {
  const path = `${CATALOG}/product`;
  // listFor needs nothing of the world but the shop.
  const world = { shop };
  // Checks the group before the lookup and returns the product, so the handlers for a change start
  // with both done.
  const keep = (call: Call<User>) => {
    requireGroup(call, ...KEEPERS);
    return orNotFound(shop.products.get(call.params.id));
  };

  routes.get(path, ({ address, user }) => answerProducts(listFor(world, user), address));
  routes.get(`${path}/:id`, ({ params, user }) => shop.getFor(user, params.id));
  routes.patch(`${path}/:id`, (call) => {
    const product = keep(call);
    // The category is taken out of the other fields because category_all has to be derived along
    // with it. If none was sent, the old one is put through shelve again.
    const { category = product.category, ...fields } = call.body as Partial<StockItem>;
    // The order of the spreads counts. The sent fields replace the stored ones, then writeAmounts
    // replaces the raw amounts among them, and shelve sets both category fields last, so a
    // category_all in the body has no effect.
    return shop.products.put({
      ...product,
      ...fields,
      ...writeAmounts(fields),
      ...shelve(category),
    });
  });
  routes.post(`${path}/:id/change_status`, (call) => {
    const status = toText(call.body.status);
    shop.products.put({ ...keep(call), status });
    return { status };
  });
  routes.post(path, (call) => {
    requireGroup(call, ...KEEPERS);
    // The first product is the pattern for a new one, so that fields nobody sent still have a
    // value. In a shop without products there is no pattern, and the answer is not found.
    const [model] = shop.products.all();
    const id = nextId(shop.products);
    const { category = [], ...fields } = call.body as Partial<StockItem>;
    // What belongs to the pattern alone is reset here: its number, pictures, family, options,
    // notice and reviews. A field missing from this list is inherited from the first product, so a
    // new field of that kind must be added.
    const blank = {
      ...orNotFound(model),
      id,
      eid: clock.newId(),
      images: [],
      pf_info: null,
      pf_options: [],
      product_family: null,
      notification: '',
      review_summary: null,
      status: 'DRAFT',
      sys_date_created: clock.now(),
    };
    // Spread in the same order as for a change, with the blank product in place of the stored one.
    // A product sent without a category stands on no shelf.
    const product = { ...blank, ...fields, ...writeAmounts(fields), ...shelve(category) };
    return new Reply(201, shop.products.put(product));
  });
  const shelve = (category: readonly number[]) => {
    // Only the first category decides. With shelf 12 below shelf 3, [12] gives category_all [3,
    // 12]; the top shelf 3 itself gives [3, 3]. An empty list or an unknown shelf gives an empty
    // category_all.
    const shelf = shop.shelves.find(({ id }) => id === category[0]);
    return { category, category_all: shelf ? [shelf.parent ?? shelf.id, shelf.id] : [] };
  };

  const images = `${CATALOG}/product_image`;
  // Pictures are kept inside their products, so this gathers them afresh on each call. Each copy
  // also carries the family of its product.
  const listImages = () =>
    shop.products
      .all()
      .flatMap(({ images: own, product_family: family }) =>
        own.map((image) => ({ ...image, qvr_catalog_product_family: family })),
      );
  // A picture is asked for by its number alone, so its product is found by searching. This works
  // only while numbers are unique across products.
  const findOwner = (imageId: string | undefined) =>
    orNotFound(
      shop.products.all().find(({ images: own }) => own.some(({ id }) => id === Number(imageId))),
    );
  routes.get(images, ({ address }) => answerList(listImages(), address, TWICE));
  routes.post(images, async (call) => {
    requireGroup(call, ...KEEPERS);
    // Either size will do; image_480 is preferred when both have come.
    const file = call.files.image_480 ?? call.files.image_960;
    if (!file) throw new Refusal(400, 'No picture came with this.', 'image_960');
    const product = orNotFound(shop.products.get(toText(call.body.qvr_catalog)));
    const { url } = await files.store(file);
    const view = product.images.length;
    // The number from createImage is replaced, as the id comes after the spread. Counting starts
    // above 100,000 and goes on from the highest number in any product: with none above that, the
    // first is 100001, then 100002.
    const image = {
      ...createImage(product.id, view, product.name, url),
      id: Math.max(100_000, ...listImages().map(({ id }) => id)) + 1,
    };
    shop.products.put({ ...product, images: [...product.images, image] });
    return new Reply(201, image);
  });
  routes.patch(`${images}/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const owner = findOwner(call.params.id);
    const changed = owner.images.map((image) =>
      image.id === Number(call.params.id)
        ? { ...image, ordering: Number(call.body.ordering) }
        : image,
    );
    // The pictures are stored in their new order, so the first in the list is the one shown by the
    // search while typing. A picture without ordering counts as 0.
    shop.products.put({
      ...owner,
      images: changed.toSorted((left, right) => (left.ordering ?? 0) - (right.ordering ?? 0)),
    });
    return changed.find(({ id }) => id === Number(call.params.id));
  });
  routes.delete(`${images}/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const owner = findOwner(call.params.id);
    const left = owner.images.filter(({ id }) => id !== Number(call.params.id));
    shop.products.put({ ...owner, images: left });
    return new Reply(204);
  });
}

/** "1200" is kept as "1,200.00", like all other amounts. */
function writeAmounts(fields: Partial<StockItem>): Partial<StockItem> {
  // Amounts that are missing, null or empty are left out of the result, so the spread after it
  // leaves them as they were.
  const given = (['price', 'recurring_price', 'cost'] as const).filter((name) => fields[name]);
  // The commas must go first, as Number can't read "1,200". Without them it becomes 1200 and is
  // written as "1,200.00"; 0.5 becomes "0.50".
  return Object.fromEntries(
    given.map((name) => [
      name,
      Number(String(fields[name]).replaceAll(',', '')).toLocaleString('en', {
        minimumFractionDigits: 2,
        maximumFractionDigits: 2,
      }),
    ]),
  );
}

function addQuestionRoutes({ routes, shop }: World): void {
  // Worked out once, when the routes are added, and then shared by the requests. The names under
  // goods are exchanged for the numbers of the products that findBuyable returns, and goods itself
  // isn't sent.
  const questions = QUESTIONS.map(({ goods, ...question }) => ({
    ...question,
    products: shop.findBuyable(goods).map(({ id }) => id),
  }));
  routes.get(`${CATALOG}/fulfillment_option`, ({ address }) =>
    answerList(questions, address, TWICE),
  );

  const answers = `${CATALOG}/product/:product/default_answers`;
  routes.get(answers, ({ address, params }) =>
    answerList(
      shop.defaultAnswers.all().filter(({ product }) => product === Number(params.product)),
      address,
    ),
  );
  routes.post(answers, (call) => {
    requireGroup(call, ...KEEPERS);
    // The product is taken from the path, not from the body, so the answer is listed under the
    // address it was sent to.
    const answer = {
      id: nextId(shop.defaultAnswers),
      option: Number(call.body.option),
      product: Number(call.params.product),
      value: toText(call.body.value),
    };
    return new Reply(201, shop.defaultAnswers.put(answer));
  });
  routes.patch(`${answers}/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const value = toText(call.body.value);
    // Only the value can be changed; option and product stay as they were given.
    return orNotFound(shop.defaultAnswers.change(call.params.id ?? '', { value }));
  });
  routes.delete(`${answers}/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    shop.defaultAnswers.remove(call.params.id ?? '');
    return new Reply(204);
  });

  routes.post('integration/servicenow/v0.1/custom/search_for_choices', ({ body }) => ({
    records: searchTable(`${toText(body.table_name)}.${toText(body.field)}`, body),
    display: 'label',
    real_value: 'value',
  }));
}

/**
 * Products the user may not see are left out silently. The status isn't looked at here, so callers
 * that want active goods must filter for themselves.
 */
function listFor({ shop }: Pick<World, 'shop'>, user: User): StockItem[] {
  return shop.products.all().filter((product) => shop.maySee(product, user));
}
