/*
 * Builds lists of made-up records once, when the module loads, so everyone who imports them gets
 * the same arrays and objects and must not change them. `repeat` makes a list from a factory that
 * turns an index into a record. The small factories serve records that occur more than once, and
 * the others are written out in place. Ids are those indexes or derived from them, so they are
 * unique within one `repeat` but occur again in other lists.
 */
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';

/**
 * Also fills fields such as `start_date_time`, where parsing it gives no valid date.
 */
const TEXT = 'Loading';
const PICTURE = IMAGE_ASSETS.LOADING;

/**
 * Indexes run from 0 to `count - 1`, so 3 gives the ids 0, 1 and 2, and 0 gives an empty list.
 */
function repeat<Entry>(count: number, create: (index: number) => Entry): readonly Entry[] {
  return Array.from({ length: count }, (_, index) => create(index));
}

const createProduct = (id: number) => ({
  id,
  name: TEXT,
  header: TEXT,
  description: TEXT,
  category: [],
  category_all: [],
  images: [{ image_custom: PICTURE }],
});

/**
 * Takes the status first and returns the factory that `repeat` needs: `repeat(5,
 * createTask('open'))` makes five open tasks with ids 0 to 4.
 */
const createTask = (status: string) => (id: number) => ({
  id,
  type: 'task',
  status,
  title: TEXT,
  description: TEXT,
  ref_num: TEXT,
  author: 0,
  parent: null,
  priority: 50,
  feed_priority_1: 0,
  feed_priority_2: 1523486020,
  source: 'api',
});

/**
 * `as const` keeps `type` the literal `'PROFILE'`; otherwise it would widen to `string`.
 */
const createProfilePicture = (id: number) => ({ id, thumbnail: PICTURE, type: 'PROFILE' }) as const;

/**
 * Ids count down from 0, so three people get 0, -1 and -2. `0 - index` starts at a plain 0, where
 * `-index` would give -0, which `Object.is` tells apart from it. Each letter starts again at 0, so
 * an id is unique only within its group.
 */
const createPeople = (letter: string, count: number) => ({
  letter,
  users: repeat(count, (index) => ({
    id: 0 - index,
    last_name: TEXT,
    nickname: TEXT,
    title: TEXT,
    department: TEXT,
    images: [createProfilePicture(0 - index)],
  })),
});

/**
 * Records that lists draw, marked as loading, until their first real ones are there. They have the shape of the real
 * ones, so that each list draws them as always and nothing moves when those come.
 */
export const LOADING_PLACEHOLDERS = {
  PLACEHOLDER_CATEGORIES: repeat(7, (id) => ({
    id,
    name: TEXT,
    children: [],
    sys_custom_fields: { icon: 'folder outline' },
  })),
  PLACEHOLDER_PRODUCTS: repeat(7, createProduct),
  PLACEHOLDER_CART_ITEMS: repeat(3, (id) => ({ ...createProduct(id), citemId: id })),
  PLACEHOLDER_CATALOG_ITEMS: repeat(25, (id) => ({
    id,
    eid: id,
    name: TEXT,
    description: TEXT,
    short_description: TEXT,
    selects: TEXT,
    images: [
      { image_480: PICTURE, thumbnail: PICTURE },
      { thumbnail: PICTURE },
      { caption: TEXT, thumbnail: PICTURE },
    ],
  })),
  PLACEHOLDER_EQUIPMENT: repeat(5, (id) => ({
    id,
    department: TEXT,
    last_name: TEXT,
    product_name: TEXT,
    product_short_description: TEXT,
    product_images: [{ image_480: PICTURE }],
  })),
  PLACEHOLDER_ORDER_ITEMS: repeat(3, (id) => ({
    id,
    item_status: TEXT,
    product: { name: TEXT, short_description: TEXT, images: [{ image_480: PICTURE }] },
  })),
  PLACEHOLDER_ANNOUNCEMENTS: repeat(5, (id) => ({
    id,
    subject: TEXT,
    body: TEXT,
    image: PICTURE,
  })),
  PLACEHOLDER_CARDS: repeat(7, (id) => ({
    id,
    eid: id,
    type: 'LOADING',
    name: 'Default template for cart',
    due_date: null,
    content: [],
    frontend_blob: {
      card_image: { url: PICTURE },
      content: [{ text: TEXT }],
      force_blob: true,
      header: { text: TEXT },
    },
  })),
  PLACEHOLDER_LIST_ITEMS: repeat(7, (key) => ({
    key,
    header: TEXT,
    description: TEXT,
  })),
  PLACEHOLDER_USERS_BY_LETTER: [createPeople('a', 3), createPeople('b', 4), createPeople('c', 6)],
  PLACEHOLDER_NEW_HIRE_PROGRESS: repeat(5, (id) => ({
    id,
    type: 'NEW_HIRE',
    status: 'ACTIVE',
    overall_state: TEXT,
    start_date_time: TEXT,
    url: '',
    priority: 0,
    complete_state_count: 0,
    delinquent_state_count: 0,
    normal_state_count: 0,
    overdue_state_count: 0,
    scheduled_state_count: 0,
    warning_state_count: 0,
    user: {
      id,
      last_name: TEXT,
      nickname: TEXT,
      department: TEXT,
      groups: [],
      user_state: 'ACTIVE',
      images: [createProfilePicture(id)],
    },
  })),
  PLACEHOLDER_OPEN_TASKS: repeat(5, createTask('open')),
  PLACEHOLDER_APPROVAL_TASKS: repeat(5, createTask('pending_approval')),
};
