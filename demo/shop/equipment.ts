/*
 * Builds the records of what people have been given. createEquipment picks who has something,
 * takes the drafts for each person, looks up the products by name and fills the records;
 * describeAsset makes the plain record and can also be used alone for a new thing. What a draft
 * says wins over what the product says, and what neither says becomes null or empty.
 */
import type { Asset } from '#/catalog/records';
import type { Clock } from '../engine/clock';
import { everybody, people, type Person } from '../people/people';
import type { Shelf } from './shelves';
import type { StockItem } from './stock';

/** Something that the company has given to somebody. */
export type Equipment = Required<Asset> & {
  /**
   * The number of the person who has it.
   */
  readonly assigned_user: number;
  readonly lifecycle: string;
  /** By these two, lists of one top shelf are found. */
  readonly product_category_all_name: readonly (string | null)[];
  /**
   * The first of the names above, or null if there is none.
   */
  readonly product_info_category: string | null;
};

/**
 * Everything is optional: a draft may lean on a product, describe something the shop never had, or
 * mix the two.
 */
interface Draft {
  /** Of the product in the shop, if it was ever there. */
  readonly goods?: string;
  /**
   * Replaces the name of the product. Without goods it is the only source of a name.
   */
  readonly name?: string;
  readonly line?: string;
  readonly serial?: string;
  /**
   * When left out, it is worked out from how long the person has been here.
   */
  readonly daysAgo?: number;
  readonly usage?: string;
}

const FOR_MAYA: readonly Draft[] = [
  {
    goods: 'Laptop 16"',
    name: 'Laptop 16", silver',
    line: 'Since last spring',
    serial: 'AM-16-20417',
    daysAgo: 390,
  },
  { goods: 'Screen 27"', line: 'On your drawing table', daysAgo: 388 },
  {
    goods: 'Mobile phone',
    name: 'Phone',
    line: 'Number ending in 1501',
    serial: 'AM-PH-00871',
    daysAgo: 720,
  },
  { goods: 'Drawing tablet', serial: 'AM-DT-00112', daysAgo: 201 },
  { goods: 'Headset', daysAgo: 388 },
  { goods: 'Fen chair', line: 'The one with your name below the seat', daysAgo: 1100 },
  { goods: 'Sketchbook for screens', daysAgo: 201, usage: 'frequenly' },
  { goods: 'Colour book', daysAgo: 201, usage: 'rarely' },
  { goods: 'Texts, tables and slides', daysAgo: 1100 },
  { name: 'Key to the bicycle cellar', line: 'Number 14', daysAgo: 1090 },
];

/** What nobody does without, by department. */
const BY_DEPARTMENT: Readonly<Record<string, readonly Draft[]>> = {
  workshop: [{ goods: 'Workshop jacket' }, { goods: 'Mobile phone' }],
  design: [{ goods: 'Laptop 16"' }, { goods: 'Screen 27"' }, { goods: 'Drawing tablet' }],
  engineering: [{ goods: 'Laptop 16"' }, { goods: 'Screen 34", curved' }, { goods: 'Code editor' }],
};
/**
 * For departments that have no list of their own in BY_DEPARTMENT.
 */
const FOR_ALL: readonly Draft[] = [
  { goods: 'Laptop 14"' },
  { goods: 'Screen 27"' },
  { goods: 'Texts, tables and slides' },
];

/** What people have when the company opens; whoever hasn't begun has nothing yet. */
export function createEquipment(
  products: readonly StockItem[],
  shelves: readonly Shelf[],
  clock: Clock,
): readonly Equipment[] {
  // The employee comes first, whatever the account or the days here, and so gets the lowest
  // numbers. The filter leaves the same person out, or the things would be handed out twice.
  const equipped = [
    people.employee,
    ...everybody.filter(
      ({ account, daysHere, id }) =>
        account === 'open' &&
        daysHere > 5 &&
        ![people.employee.id, people.virtualAgent.id].includes(id),
    ),
  ];
  // Flattened before numbering, so that position runs on across people. The employee's ten drafts
  // get 821 to 830, and the next person starts at 831; index starts again at 0 for each person.
  const drafts = equipped.flatMap((person) =>
    listDrafts(person).map((draft, index) => ({ draft, index, person })),
  );
  return drafts.map(({ draft, index, person }, position) => {
    const product = products.find(({ name }) => name === draft.goods);
    // Without a day of its own, each thing came a day after the one before: after 40 days here,
    // the first three came 40, 39 and 38 days ago. It is never less than 1.
    const days = draft.daysAgo ?? Math.max(1, person.daysHere - index);
    // The plain record comes first, and the draft's own values are laid over it. The warranty runs
    // 1095 days from the day it was acquired: 390 days ago leaves 705, and 1100 days ago means it
    // ended 5 days ago. Things without a product, or whose product stands on no shelf, have none.
    return {
      ...describeAsset(821 + position, person.id, product, shelves),
      ...(draft.name && { product_name: draft.name }),
      ...(draft.line && { product_short_description: draft.line }),
      serial_number: draft.serial ?? '',
      usage_frequency: draft.usage ?? null,
      date_acquired: clock.day(-days),
      date_warranty_expires: product?.category.length ? clock.day(1095 - days) : null,
    };
  });
}

/** A new thing in somebody's hands. */
export function describeAsset(
  id: number,
  userId: number,
  product: StockItem | undefined,
  shelves: readonly Shelf[],
): Equipment {
  // Without a product this is a list with a single null, not an empty one. A shelf that can't be
  // found leaves null in its place, so the names stay in step with the numbers.
  const names = product?.category_all.map(
    (shelfId) => shelves.find((shelf) => shelf.id === shelfId)?.name ?? null,
  ) ?? [null];
  return {
    id,
    assigned_user: userId,
    lifecycle: 'ACTIVE',
    usage_frequency: null,
    serial_number: '',
    product: product?.id ?? null,
    product_name: product?.name ?? '',
    product_short_description: product?.short_description ?? '',
    product_images: product?.images ?? [],
    categories_all: names,
    product_category_all_name: names,
    product_info_category: names[0] ?? null,
    date_acquired: null,
    date_warranty_expires: null,
  };
}

function listDrafts({ department, id }: Person): readonly Draft[] {
  // The employee's own list goes before that of the department.
  return id === people.employee.id ? FOR_MAYA : (BY_DEPARTMENT[department] ?? FOR_ALL);
}
