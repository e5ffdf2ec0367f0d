/** What a bundle holds: goods by name, or another bundle by its name after "+". What begins with "-" isn't shown. */
export interface BundleDraft {
  /**
   * Also the key by which other bundles refer to this one: an entry "+A laptop" is matched against
   * it letter by letter, so a rename has to be made in those entries too. It serves as the caption
   * of the bundle's first picture as well.
   */
  readonly name: string;
  /**
   * Becomes an empty text when left out.
   */
  readonly description?: string;
  /**
   * SELECT_ALL when left out. It decides which products count as the bundle's contents: with
   * SELECT_ONE only the first entry counts, unless the tags are "hardware". SELECT_ANY is counted
   * like SELECT_ALL.
   */
  readonly selects?: 'SELECT_ALL' | 'SELECT_ANY' | 'SELECT_ONE';
  /**
   * When left out, a bundle with offeredTo gets "parent" and the others get an empty text. The
   * value "hardware" has an effect of its own in listContents: each product of a family is then
   * listed, not just the first.
   */
  readonly tags?: string;
  /** The job roles that may choose it. */
  readonly offeredTo?: readonly string[];
  /**
   * ACTIVE when left out. The rows of SETS name theirs, since there the status stands between the
   * description and what is held.
   */
  readonly status?: string;
  /**
   * The order matters. The position of an entry becomes the weight of its item and the end of the
   * item's number, and the first three goods lend the bundle their pictures. Goods must be spelled
   * exactly as in the shop, or createBundles throws. One leading "+" or "-" is taken off before
   * the search, so "-Power strip" looks for "Power strip" and only marks it as not shown. An empty
   * list is fine: "The model room" gets no items, products or pictures.
   */
  readonly holds: readonly string[];
}

/** Nobody has been offered these yet. */
const SETS: readonly (readonly [
  name: string,
  description: string,
  status: string,
  ...holds: readonly string[],
])[] = [
  ['Two at one table', 'For pairs who draw.', 'ACTIVE', 'Trestle table', 'Fen chair', 'Reed stool'],
  ['A corner to read', 'With a light that is kind.', 'ACTIVE', 'Willow armchair', 'Heron lamp'],
  [
    'First aid for notes',
    'Paper, and what sticks to it.',
    'ACTIVE',
    'Sticky notes',
    'Board markers',
  ],
  ['Letters home', 'Fifty of them.', 'ACTIVE', 'Envelopes, fifty', 'Pencils, a dozen'],
  ['On the road', 'Everything with a plug.', 'ACTIVE', 'USB-C hub', 'Canvas backpack'],
  ['Calls all day', 'For those who listen.', 'ACTIVE', 'Quiet headphones', 'Mobile phone'],
  ['A warm welcome', 'For the first day.', 'ACTIVE', 'Aldermoor mug', 'Stickers', 'Oak key ring'],
  ['January', 'It is cold on the way.', 'ACTIVE', 'Wool hat', 'Workshop jacket'],
  ['Summer party', 'It is warm in the yard.', 'ACTIVE', 'T-shirt', 'Stickers'],
  ['A whiteboard at home', 'As in the studio, but smaller.', 'ACTIVE', 'Board markers'],
  ['Standing up', 'For backs that ask for it.', 'ACTIVE', 'Heath standing desk', 'Screen 27"'],
  ['Quiet hands', 'The neighbours thank you.', 'ACTIVE', 'Quiet keyboard', 'Mouse'],
  ['Guests on Thursday', 'Chairs and cake.', 'ACTIVE', 'Catering for guests', 'Reed stool'],
  ['Body and soul', 'One of each.', 'ACTIVE', 'Yoga on Tuesdays', 'Lunch card'],
  [
    'Learning to weld',
    'With something warm to wear.',
    'ACTIVE',
    'Welding course',
    'Workshop jacket',
  ],
  ['A desk by the window', 'Still being put together.', 'DRAFT', 'Alder desk'],
  ['A bench for two', 'Waits for its bench.', 'DRAFT', 'Bog bench'],
  ['The model room', 'Nothing in it yet.', 'DRAFT'],
  ['Balls instead of mice', 'They are no longer made.', 'INACTIVE', 'Trackball'],
];

/** Those inside others come first. */
export const BUNDLES: readonly BundleDraft[] = [
  {
    name: 'A laptop',
    selects: 'SELECT_ONE',
    tags: 'hardware',
    holds: ['Laptop 14"', 'Laptop 16"'],
  },
  {
    name: 'Programs for designers',
    selects: 'SELECT_ALL',
    tags: 'software',
    holds: ['Texts, tables and slides', 'Sketchbook for screens', 'Colour book'],
  },
  {
    name: 'Programs for engineers',
    selects: 'SELECT_ALL',
    tags: 'software',
    holds: ['Texts, tables and slides', 'Code editor', 'Task board'],
  },
  {
    name: 'Programs for everybody',
    selects: 'SELECT_ALL',
    tags: 'software',
    holds: ['Texts, tables and slides', 'Task board'],
  },
  {
    name: 'Something to sit on',
    selects: 'SELECT_ONE',
    holds: ['Fen chair', 'Reed stool', 'Willow armchair'],
  },
  {
    name: 'Small comforts',
    selects: 'SELECT_ANY',
    holds: ['Heron lamp', 'Quiet headphones', 'Pencils, a dozen', 'Aldermoor mug'],
  },

  {
    name: 'A desk in the studio',
    description: 'For designers who draw at the same place every day.',
    offeredTo: ['Designer'],
    holds: [
      'Screen 27"',
      'Mouse',
      '-Power strip',
      'Drawing tablet',
      'Quiet keyboard',
      '+A laptop',
      '+Something to sit on',
      '+Small comforts',
      '+Programs for designers',
    ],
  },
  {
    name: 'A studio in a backpack',
    description: 'For designers who are in Lisbon on Monday and in Tokyo on Thursday.',
    offeredTo: ['Designer', 'Office'],
    holds: ['Canvas backpack', 'USB-C hub', 'Mobile phone', '+A laptop', '+Programs for everybody'],
  },
  {
    name: 'A desk for engineers',
    description: 'Two screens, or one that is as wide as two.',
    offeredTo: ['Engineer', 'IT specialist'],
    holds: [
      'Screen 34", curved',
      'Quiet keyboard',
      '+A laptop',
      '+Something to sit on',
      '+Programs for engineers',
    ],
  },
  {
    name: 'A place in the workshop',
    description: 'Warm, dry, and with a pocket for the pencil.',
    offeredTo: ['Carpenter'],
    holds: ['Workshop jacket', 'Pencils, a dozen', 'Mobile phone', '+Small comforts'],
  },
  {
    name: 'A desk like last year',
    offeredTo: ['Designer'],
    status: 'ARCHIVED',
    holds: ['Alder desk'],
  },

  ...SETS.map(([name, description, status, ...holds]) => ({ name, description, status, holds })),
];
