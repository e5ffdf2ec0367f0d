/** What a bundle holds: goods by name, or another bundle by its name after "+". What begins with "-" isn't shown. */
export interface BundleDraft {
  readonly name: string;
  readonly description?: string;
  readonly selects?: 'SELECT_ALL' | 'SELECT_ANY' | 'SELECT_ONE';
  readonly tags?: string;
  /** The job roles that may choose it. */
  readonly offeredTo?: readonly string[];
  readonly status?: string;
  readonly holds: readonly string[];
}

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
];
