/*
 * Registers the routes for carts and their lines, from opening a cart to ordering it. The stored
 * carts and lines are shared through orders; the handlers check who is asking, then change them
 * and answer with a description. Access to a line is decided by its cart: findLine goes through
 * findCart, and findOpenLine also demands that the cart hasn't been ordered. Once a cart has left
 * the status CREATED, it can still be read, but these handlers refuse to delete or empty it, or to
 * add, change, remove or answer its lines.
 */
import { orNotFound, Refusal, Reply, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord } from '../engine/records';
import type { CartLine, ShopCart } from './orders';
import type { World } from '../world';
import type { User } from '../people/users';

const CATALOG = 'catalog/v0.1';
const TWICE = { isFilterEncodedTwice: true };

/** What people put into their carts and order. Each sees their own, and those of the people whom they lead. */
export function addCartRoutes({ orders, routes, shop, users }: World): void {
  // True for the one who gets the goods, the one who opened the cart, and the manager of the one
  // who gets them. A manager is recorded by url, not by number, hence the two kinds of comparison.
  const isMine = ({ requested_for: owner, requester }: ShopCart, { id, url }: User) =>
    owner === id || requester === id || users.get(owner)?.manager === url;
  const findCart = (user: User, id: unknown) => {
    const cart = orNotFound(orders.carts.get(Number(id)));
    // Somebody else's cart is answered just like one that doesn't exist, so the answer doesn't
    // tell which numbers are in use.
    return orNotFound(isMine(cart, user) ? cart : undefined);
  };
  const findLine = ({ params, user }: Call<User>) => {
    const line = orNotFound(orders.lines.get(params.id));
    // Called only for its check: it throws when the line's cart isn't for this user to see.
    findCart(user, line.cart);
    return line;
  };
  /** A line that may still be changed. */
  const findOpenLine = (call: Call<User>) => {
    const line = findLine(call);
    requireOpen(findCart(call.user, line.cart));
    return line;
  };
  // Adds what isn't stored with the cart. The sum counts pieces, not lines: two lines with 2 and 3
  // pieces give 5. A product that is gone leaves an empty name and keeps its line.
  const describe = (cart: ShopCart) => {
    const lines = orders.linesOf(cart.id);
    return {
      ...cart,
      sys_custom_fields: null,
      num_sum_items: lines.reduce((sum, { quantity }) => sum + quantity, 0),
      items: lines.map(({ id, product, quantity }) => ({
        id,
        product_name: shop.products.get(product)?.name ?? '',
        quantity,
      })),
    };
  };
  // The answers are taken out and don't go along with the line.
  const describeLine = ({ answers: _answers, ...line }: CartLine) => ({
    ...line,
    url: `/api/${CATALOG}/citem/${line.id}/`,
    bundle: null,
    status: line.item_status,
    sys_custom_fields: null,
  });

  routes.get(`${CATALOG}/cart`, ({ address, user }) =>
    answerList(
      orders.carts
        .all()
        .filter((cart) => isMine(cart, user))
        .map(describe),
      address,
      TWICE,
    ),
  );
  routes.post(`${CATALOG}/cart`, ({ body, user }) => {
    const owner = orNotFound(users.get(Number(body.requested_for)));
    // The requester must be the owner or the owner's manager. This has to come before orders.open,
    // which is given the owner first and the requester second.
    if (owner.id !== user.id && owner.manager !== user.url) {
      throw new Refusal(403, 'You may not order for this person.');
    }
    return new Reply(201, describe(orders.open(owner.id, user.id)));
  });
  routes.delete(`${CATALOG}/cart/:id`, ({ params, user }) => {
    const { id } = requireOpen(findCart(user, params.id));
    // The lines go before the cart. The list of citem looks up the cart of each line with
    // orNotFound, so a line left without its cart would spoil that whole list.
    orders.empty(id);
    orders.carts.remove(id);
    return new Reply(204);
  });
  routes.get(`${CATALOG}/cart/:id/items`, ({ address, params, user }) => {
    // With detail=yes each line carries the whole product, otherwise just its number.
    const isWhole = address.searchParams.get('detail') === 'yes';
    const lines = orders.linesOf(findCart(user, params.id).id).map((line) => ({
      ...describeLine(line),
      product: isWhole ? shop.products.get(line.product) : line.product,
    }));
    return answerList(lines, address);
  });
  routes.delete(`${CATALOG}/cart/:id/items`, ({ params, user }) => {
    orders.empty(requireOpen(findCart(user, params.id)).id);
    return new Reply(204);
  });
  routes.post(`${CATALOG}/cart/:id/change_status`, ({ body, params, user }) => {
    const { id } = findCart(user, params.id);
    // Missing, zero or unreadable numbers become null: "17" gives 17, while "" and 0 give null.
    const [parent, owner] = [body.parent_task_id, body.owner_id].map(
      (value) => Number(value) || null,
    );
    return orders.order(id, user, parent, owner);
  });

  routes.get(`${CATALOG}/citem`, ({ address, user }) =>
    answerList(
      orders.lines
        .all()
        .filter(({ cart }) => isMine(orNotFound(orders.carts.get(cart)), user))
        .map(describeLine),
      address,
      TWICE,
    ),
  );
  routes.post(`${CATALOG}/citem`, ({ body, user }) => {
    const cart = requireOpen(findCart(user, body.cart));
    const product = shop.getForSale(user, body.product);
    // Only a real number is taken as weight; the text "3" counts as none given.
    const weight = typeof body.weight === 'number' ? body.weight : null;
    const line = orders.add(cart, product.id, readQuantity(body.quantity), weight);
    return new Reply(201, describeLine(line));
  });
  routes.put(`${CATALOG}/citem/:id`, (call) => {
    // Read before the line is looked up, so a bad quantity is refused first and nothing is
    // written.
    const quantity = readQuantity(call.body.quantity);
    return describeLine(orders.lines.put({ ...findOpenLine(call), quantity }));
  });
  routes.delete(`${CATALOG}/citem/:id`, (call) => {
    orders.lines.remove(findOpenLine(call).id);
    return new Reply(204);
  });
  routes.post(`${CATALOG}/citem/:id/answers`, (call) => {
    const line = findOpenLine(call);
    const { option, value } = call.body;
    // An empty text and an object are refused, but false and 0 are proper answers and pass.
    if (value === '' || isRecord(value)) throw new Refusal(400, 'Please answer this.', 'value');
    // Answers are kept by option, so answering the same question again replaces the earlier value
    // and leaves the others.
    orders.lines.put({ ...line, answers: { ...line.answers, [String(option)]: value } });
    return new Reply(201, call.body);
  });
  routes.post(`${CATALOG}/citem/:id/change_status`, (call) => {
    // Returns before getForSale, so sending an order again doesn't ask once more whether a
    // submitted line may be bought. findLine is used here and not findOpenLine, so the state of
    // the cart isn't asked for.
    const line = findLine(call);
    // An order that failed half way is sent again, with lines that were submitted then.
    if (line.item_status !== 'CREATED') return describeLine(line);
    shop.getForSale(call.user, line.product);
    return describeLine(orders.lines.put({ ...line, item_status: 'SUBMITTED' }));
  });
}

function requireOpen(cart: ShopCart): ShopCart {
  // Hands the cart back, so that the check can be wrapped around a lookup.
  if (cart.status === 'CREATED') return cart;
  throw new Refusal(400, 'This cart has been ordered already.');
}

function readQuantity(value: unknown): number {
  // Text is accepted when it reads as a whole number: "3" gives 3. Null and "" turn into 0 and are
  // refused, as are 2.5 and 51.
  const quantity = Number(value);
  if (Number.isInteger(quantity) && quantity > 0 && quantity <= 50) return quantity;
  throw new Refusal(400, 'Between one and fifty, please.', 'quantity');
}
