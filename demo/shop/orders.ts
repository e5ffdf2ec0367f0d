/*
 * Keeps carts and their lines in two tables and leads an order from the open cart to the things
 * somebody owns. Ordering turns the cart into a task for purchasing, marks its lines and puts a
 * card into the feed. Each later step moves the lines on and rewrites that card. The last one
 * closes the cart, resolves the task and records what lasts as equipment. The cart itself stays
 * "SUBMITTED" all the while; the finer steps are kept on its lines.
 */
import type { Cart, CartItem } from '#/catalog/records';
import { openOrderRoom } from '../desk/openRooms';
import { toEid } from '../desk/teams';
import { orNotFound, Refusal } from '../engine/call';
import type { Clock } from '../engine/clock';
import { Table } from '../engine/records';
import { nextId } from '../engine/resource';
import type { Sockets } from '../engine/sockets';
import type { Card } from '../feed/cards';
import { createCard } from '../feed/createCard';
import type { Conversations } from '../chat/conversations';
import { getRefNum, type Tasks } from '../desk/tasks';
import type { User } from '../people/users';
import { people } from '../people/people';
import { describeAsset } from './equipment';
import type { Shop } from './shop';

export type ShopCart = Required<Omit<Cart, 'num_sum_items'>> & {
  readonly requested_for: number;
  readonly ref_num: string | null;
  /** The request that an order has become. */
  readonly task: number | null;
};

export type CartLine = Required<CartItem> & {
  readonly item_status: string;
  readonly ref_num: string | null;
  /** By question. */
  readonly answers: Readonly<Record<string, unknown>>;
};

interface Surroundings {
  readonly cards: Table<Card>;
  readonly clock: Clock;
  readonly conversations: Conversations;
  readonly shop: Shop;
  readonly sockets: Sockets;
  readonly tasks: Tasks;
}

/** What an order goes through, and what the feed says of it. When it has arrived it is no order any more. */
const STEPS = {
  SUBMITTED: 'Purchasing is looking at it.',
  APPROVED: 'Approved. We are packing it.',
  SENT: 'It is on its way to you.',
} as const;
const PURCHASING = 706;
/** What somebody keeps; the rest is eaten, worn out or written full. */
const LASTING = ['Accessories', 'Communication', 'Furniture', 'Hardware', 'Software'];

/** Everybody's carts, and what becomes of those that are ordered. */
export class Orders {
  readonly carts = new Table<ShopCart>();
  readonly lines = new Table<CartLine>();
  readonly #world: Surroundings;

  /**
   * The products have to be in the shop before this runs, because the first orders look them up by
   * name and skip what is not there.
   */
  constructor(world: Surroundings) {
    this.#world = world;
    const maya = people.employee.id;
    // What the feed speaks of: a keyboard on its way, and a lamp that was left in the cart.
    this.#recordOrder(maya, 'PR-871', 'SENT', [
      'Quiet keyboard',
      'Mouse',
      'Felt sleeve',
      'Sticky notes',
    ]);
    this.#recordOrder(maya, 'PR-884', 'SUBMITTED', ['Workshop jacket']);
    this.#recordOrder(people.manager.id, 'PR-880', 'APPROVED', ['Catering for guests']);
    this.#put(this.open(maya), ['Heron lamp']);
  }

  /**
   * The person who asks and the person who receives may differ; without a second id they are the
   * same.
   */
  open(userId: number, by = userId): ShopCart {
    const id = nextId(this.carts);
    return this.carts.put({
      id,
      eid: this.#world.clock.newId(),
      url: `/api/catalog/v0.1/cart/${id}/`,
      status: 'CREATED',
      requester: by,
      assigned_to: userId,
      requested_for: userId,
      ref_num: null,
      task: null,
    });
  }

  linesOf(cartId: number): CartLine[] {
    return this.lines.all().filter(({ cart }) => cart === cartId);
  }

  add(cart: ShopCart, product: number, quantity = 1, weight: number | null = null): CartLine {
    return this.lines.put({
      id: nextId(this.lines),
      cart: cart.id,
      product,
      quantity,
      weight,
      item_status: 'CREATED',
      ref_num: null,
      answers: {},
    });
  }

  /**
   * linesOf gives a new array, so removing lines from the table does not disturb the loop.
   */
  empty(cartId: number): void {
    for (const { id } of this.linesOf(cartId)) this.lines.remove(id);
  }

  /** The cart becomes a request to purchasing, which the answer names. Nothing is ordered twice. */
  order(
    id: number,
    user: User,
    parent: number | null = null,
    owner: number | null = null,
  ): { readonly task: string } {
    const cart = orNotFound(this.carts.get(id));
    if (cart.status !== 'CREATED') throw new Refusal(400, 'This cart has been ordered already.');
    const { tasks } = this.#world;
    const lines = this.linesOf(id);
    // The request goes to the team of the parent task. Without a parent, or when that has no team,
    // it goes to purchasing.
    const task = tasks.add(
      {
        title: this.#name(lines),
        author: user.id,
        type: 'purchase_request',
        status: 'submitted',
        // What somebody orders for a case stays with those who work on it.
        team: (parent && tasks.get(parent)?.team) || PURCHASING,
        owner,
        parent,
        cart: {
          status: 'SUBMITTED',
          items: lines.map(({ product, quantity }) => ({ product, quantity })),
        },
      },
      user.id,
    );
    // The reference has to be on the cart before the lines are marked, since theirs is made from
    // it. Passing the old cart on would give them "null" as a prefix.
    const ordered = { ...cart, status: 'SUBMITTED', ref_num: getRefNum(task), task: task.id };
    this.carts.put(ordered);
    this.#setStatus(ordered, 'SUBMITTED');
    this.#removeReminders(user.id);
    this.#addCard(ordered);
    return { task: toEid(task.id) };
  }

  /** One step further: approved, sent, and in the end in somebody's hands. */
  moveOn(id: number): void {
    const cart = this.carts.get(id);
    if (cart?.status !== 'SUBMITTED') return;
    const [line] = this.linesOf(id);
    const steps = Object.entries(STEPS);
    // The first line speaks for all, as they change together. "SUBMITTED" is at 0, so "APPROVED"
    // at 1 comes next. "SENT" is at 2 and nothing stands at 3, so the order is handed over and the
    // default text is used.
    const now = steps.findIndex(([status]) => status === line?.item_status);
    const [next, text = 'It has arrived. Enjoy!'] = steps[now + 1] ?? [];
    if (next) this.#setStatus(cart, next);
    else this.#handOver(cart);
    this.#changeCard(cart, text);
  }

  /** The order of a person that has waited longest. */
  findOldest(userId: number): ShopCart | undefined {
    // The first match in the order of the table counts as the oldest.
    return this.carts
      .all()
      .find((cart) => cart.requested_for === userId && cart.status === 'SUBMITTED');
  }

  #handOver(cart: ShopCart): void {
    const { clock, shop, tasks } = this.#world;
    // Only top shelves count, those without a parent. A chair under "Furniture" is kept; a jacket
    // from the "Company Store" is not.
    const lasting = shop.shelves.filter(({ name, parent }) => !parent && LASTING.includes(name));
    // Once closed, the cart is turned away at the start of moveOn, so nothing is handed over
    // twice.
    this.carts.put({ ...cart, status: 'CLOSED' });
    this.#setStatus(cart, 'COMPLETED');
    // Orders recorded by the constructor have no task to resolve.
    if (cart.task) tasks.change(cart.task, { status: 'resolved' });
    for (const line of this.linesOf(cart.id)) {
      const product = shop.products.get(line.product);
      if (!lasting.some(({ id }) => product?.category_all.includes(id))) continue;
      const id = nextId(shop.equipment);
      const asset = describeAsset(id, cart.requested_for, product, shop.shelves);
      shop.equipment.put({ ...asset, date_acquired: clock.day(0) });
    }
  }

  #setStatus(cart: ShopCart, status: string): void {
    for (const line of this.linesOf(cart.id)) {
      this.lines.put({ ...line, item_status: status, ref_num: `${cart.ref_num}-${line.id}` });
    }
  }

  #recordOrder(userId: number, ref_num: string, status: string, names: readonly string[]): void {
    // Opens a cart and stores it again under the same id, already submitted. No task and no card
    // are made.
    const cart = this.carts.put({ ...this.open(userId), status: 'SUBMITTED', ref_num });
    this.#put(cart, names);
    this.#setStatus(cart, status);
  }

  #put(cart: ShopCart, names: readonly string[]): void {
    for (const name of names) {
      const product = this.#world.shop.products.all().find((candidate) => candidate.name === name);
      if (product) this.add(cart, product.id);
    }
  }

  /** "Screen 27" and 2 more". */
  #name(lines: readonly CartLine[]): string {
    // Counts lines, not pieces: four lines give the first name "and 3 more". Without a product the
    // name is "Something".
    const [first, ...others] = lines;
    const name = this.#world.shop.products.get(first?.product)?.name ?? 'Something';
    return others.length > 0 ? `${name} and ${others.length} more` : name;
  }

  #addCard(cart: ShopCart): void {
    const { cards, conversations, sockets } = this.#world;
    const card = createCard(this.#world, {
      recipient: cart.requested_for,
      type: 'CART',
      object_id: cart.id,
      header: { text: `You have ordered ${this.#name(this.linesOf(cart.id))}` },
      content: [{ text: STEPS.SUBMITTED }],
      card_meta: { cart_status: 'SUBMITTED' },
    });
    // The room is opened first, so that the card is stored and sent with its channel.
    const shown = { ...card, channel_id: openOrderRoom(conversations, card) };
    sockets.push('cardfeed.QvrCard', cards.put(shown), [card.recipient]);
  }

  /** Nobody is told of a full cart any more who has just ordered what was in it. */
  #removeReminders(userId: number): void {
    const { cards, sockets } = this.#world;
    for (const card of cards.all()) {
      // Reminders carry "CREATED"; cards of orders carry "SUBMITTED" and stay. A reminder is
      // marked as deleted and pushed, so that open feeds hear of it.
      if (card.recipient !== userId || card.card_meta.cart_status !== 'CREATED') continue;
      sockets.push('cardfeed.QvrCard', cards.put({ ...card, state: 'DELETED' }), [userId]);
    }
  }

  #changeCard({ id, requested_for: userId }: ShopCart, text: string): void {
    const { cards, clock, sockets } = this.#world;
    const card = cards
      .all()
      .find(({ object_id: object, type }) => type === 'CART' && object === id);
    // An order may have no card, and then there is nothing to tell.
    if (!card) return;
    const changed = { ...card, content: [{ text }], sys_date_updated: clock.now() };
    sockets.push('cardfeed.QvrCard', cards.put(changed), [userId]);
  }
}
