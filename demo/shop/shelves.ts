/** A shelf of the shop, or one below it. Its picture is one of the application's own. */
export interface Shelf {
  readonly id: number;
  /**
   * Unique only among its neighbours: "Accessories" is a shelf at the top and also one below
   * "Hardware". To find a shelf, go by the path with its parent.
   */
  readonly name: string;
  /**
   * Null at the top. There are two levels, and the path lookup in `stock.ts` counts on it, as it
   * looks only one parent up.
   */
  readonly parent: number | null;
  /**
   * Below the top, the parent's picture goes in front: Chairs has `furniture-chairs`.
   */
  readonly picture: string;
}

/**
 * The order decides the ids. A shelf put in anywhere but at the end moves the ids of all those
 * after it, so append where ids must stay.
 */
const SHELVES: readonly (readonly [
  name: string,
  picture: string,
  ...below: readonly (readonly [name: string, picture: string])[],
])[] = [
  [
    'Furniture',
    'furniture',
    ['Chairs', 'chairs'],
    ['Desks', 'desks'],
    ['Sit/Stand Desks', 'sit-stand-desks'],
    ['Tables', 'tables'],
    ['Lighting', 'lighting'],
    ['Bookshelves', 'bookshelves'],
    ['File Cabinets', 'file-cabinets'],
    ['Whiteboards', 'whiteboards'],
    ['Display Mounts', 'display-mounts'],
  ],
  [
    'Hardware',
    'hardware',
    ['Laptops', 'laptop'],
    ['Monitors', 'monitor'],
    ['Tablets', 'tablet'],
    ['Desktops', 'desktop'],
    ['Accessories', 'accessory'],
    ['Printers', 'printer'],
    ['Projectors', 'projector'],
  ],
  [
    'Communication',
    'communication',
    ['Mobile Phones', 'mobile-phones'],
    ['Headsets', 'headsets'],
    ['Conference Phones', 'conference-phones'],
    ['Microphones', 'microphones'],
    ['Phone Plans', 'phone-plans'],
  ],
  [
    'Accessories',
    'accessories',
    ['Backpacks', 'backpacks'],
    ['Cases', 'cases'],
    ['Dongles', 'dongles'],
    ['Power Adaptors', 'power-adaptors'],
    ['Power Strips', 'power-strips'],
    ['Webcams', 'webcams'],
    ['Storage Devices', 'storage-devices'],
  ],
  [
    'Software',
    'software',
    ['Creative', 'creative'],
    ['Development', 'development'],
    ['Office', 'office'],
    ['Project & Tasking', 'project-and-tasking'],
    ['Collaboration', 'collaboration'],
  ],
  [
    'Office Supplies',
    'office-supplies',
    ['Pens', 'pens'],
    ['Paper', 'paper'],
    ['Sticky Sheets', 'stickies'],
    ['Envelopes', 'envelopes'],
    ['Dry Erase Markers', 'dry-erase-markers'],
  ],
  [
    'Company Store',
    'company-store',
    ['Mugs', 'mugs'],
    ['Hats', 'hats'],
    ['Short Sleeves', 'short-sleeve'],
    ['Jackets', 'jackets'],
    ['Keychains', 'keychains'],
    ['Stickers', 'stickers'],
  ],
  [
    'Services',
    'services',
    ['Employee Gym', 'employee-gym'],
    ['Fitness Classes', 'recreation'],
    ['Lunch Programs', 'lunch-programs'],
    ['Special Catering', 'special-catering'],
    ['Data Recovery', 'data-recovery'],
  ],
  [
    'Other',
    'other',
    ['Training Courses', 'training-courses'],
    ['Mentor Programs', 'mentor-program'],
    ['HR Forms', 'hr-forms'],
  ],
];

/** The shelves from 801 on, each before those below it. */
export function createShelves(): readonly Shelf[] {
  let id = 800;
  return SHELVES.flatMap(([name, picture, ...below]) => {
    // One counter runs through all shelves, and the parent has to take its number before the ones
    // below count on. Furniture gets 801 and its nine shelves 802 to 810, so Hardware is 811. The
    // parent's number is kept in a constant because `id` moves on with each child.
    const parent = (id += 1);
    return [
      { id: parent, name, parent: null, picture },
      ...below.map(([childName, childPicture]) => ({
        id: (id += 1),
        name: childName,
        parent,
        picture: `${picture}-${childPicture}`,
      })),
    ];
  });
}

/** What the wall behind the things of a shelf is painted in. */
export const WALLS: Readonly<Record<string, string>> = {
  Furniture: '#f0e2cb',
  Hardware: '#dde7ed',
  Communication: '#d9e6e2',
  Accessories: '#e9e5d3',
  Software: '#e4e0ee',
  'Office Supplies': '#efe1d8',
  'Company Store': '#f1dfda',
  Services: '#dfeadf',
  Other: '#ece4d8',
};
