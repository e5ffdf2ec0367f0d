/** What somebody can do about a thing of theirs. */
export type DeviceAction = 'order' | 'report' | 'lost' | 'retire' | 'serial';

/**
 * One shared array, so that things without actions all get the same reference.
 */
const NONE: readonly DeviceAction[] = [];
const ISSUE: readonly DeviceAction[] = ['report'];
const ALL: readonly DeviceAction[] = ['report', 'serial', 'order', 'lost', 'retire'];

/** By top shelf, then by the shelf below it. The server's names, spelled as there. */
const ACTIONS_BY_SHELF: Readonly<
  Record<string, Readonly<Record<string, readonly DeviceAction[]>> | undefined>
> = {
  Accessories: forEach(
    ISSUE,
    'Backpacks',
    'Cases',
    'Dongles',
    'Headsets',
    'Memory Cards',
    'Other',
    'Power Adaptors',
    'Power Strips',
    'Scanners',
    'Storage Devices',
    'VPN Tokens',
    'Webcams',
  ),
  Communication: {
    ...forEach(
      ISSUE,
      'Conference Phones',
      'Headsets',
      'Microphones',
      'Other',
      'Pagers',
      'Phone Accessories',
      'Phone Plans',
      'VOIP Phones',
      'Video Conferencings',
    ),
    'Mobile Phones': ALL,
  },
  Furniture: forEach(
    ISSUE,
    'Bookshelves',
    'Chairs',
    'Desks',
    'Display Mounts',
    'File Cabinets',
    'Lightings',
    'Other',
    'Sit/Stand Desks',
    'Tables',
    'Whiteboards',
  ),
  Hardware: {
    ...forEach(ALL, 'Desktops', 'Laptops', 'Phones', 'Tablets'),
    Accessories: ISSUE,
    Monitors: ['report', 'serial'],
    Other: ['report', 'retire'],
    ...forEach(['report', 'serial', 'retire'], 'Printers', 'Projectors'),
  },
  Software: forEach(
    ISSUE,
    'Business',
    'Collaboration',
    'Creative',
    'Development',
    'Management',
    'Office',
    'Operating Systems',
    'Other',
    'Project & Tasking',
  ),
  // Nobody reports a pencil: but their names are those of top shelves.
  'Company Store': {},
  'Office Supplies': {},
  Other: {},
  Services: {},
};

/** The shelves of a thing come in either order. */
export function listDeviceActions(
  shelves: readonly (string | null)[] | null | undefined,
): readonly DeviceAction[] {
  // Empty names go before the first two are taken: null, "Laptops", "Hardware" gives "Laptops" and
  // "Hardware". Names after the second are ignored.
  const [first, second] = (shelves ?? []).filter((name) => name !== null && name !== '');
  if (!first || !second) return NONE;
  // "Laptops" is no top shelf, so "Laptops", "Hardware" is turned round and gives ALL. When both
  // names are top shelves the first one counts as top: "Hardware", "Accessories" gives ISSUE.
  const [top, below] = Object.hasOwn(ACTIONS_BY_SHELF, first) ? [first, second] : [second, first];
  // The check for own keys keeps a name such as "constructor" from finding something inherited.
  // Two unknown names end here with undefined, and so with NONE.
  const actions = Object.hasOwn(ACTIONS_BY_SHELF, top) ? ACTIONS_BY_SHELF[top] : undefined;
  return actions && Object.hasOwn(actions, below) ? (actions[below] ?? NONE) : NONE;
}

/**
 * Has to stay a function declaration: the table above calls it while the module loads, before a
 * const at this place would have its value. The shelves of one call share one array.
 */
function forEach(actions: readonly DeviceAction[], ...shelves: readonly string[]) {
  return Object.fromEntries(shelves.map((shelf) => [shelf, actions]));
}
