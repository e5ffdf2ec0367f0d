/*
 * Holds the goods of the reference catalog as plain data, one row for each, together with the
 * shelf it stands on. The shelf is a path of two names, such as "Hardware/Laptops", spelled as in
 * the shop's own shelves. Goods that come in several variants list them within their row, so a row
 * can stand for more than one product. Optional fields are left out where there is nothing to say.
 */
import { CREAM, INK, MOSS, OAK, ROSE, RUST, SKY, STEEL, SUN, WALNUT } from './brush';
import type { PictureName } from './pictures';

/** A thing that some maker offers to all companies. */
export interface ReferenceGoods {
  /**
   * `Shop` compares the names of reference products with those of its own products, letter by
   * letter, to find out what was copied. A new name here that happens to equal one in the shop
   * would therefore link the two.
   */
  readonly name: string;
  /**
   * Plain text that is repeated on each row. Nothing checks the spelling, so a slip would make a
   * second maker.
   */
  readonly maker: string;
  /**
   * The type admits only known pictures, so a wrong name already fails when types are checked.
   * Rows may share one, as the two printers do.
   */
  readonly picture: PictureName;
  /**
   * One of the colours from `./brush`, and one for the whole row, not for each variant: the Pebble
   * mouse has `CREAM`, though it comes as Chalk, Coal and Brick.
   */
  readonly colour?: string;
  /**
   * One short sentence. Unlike the specifications it is required, so there is a text for each of
   * the goods.
   */
  readonly line: string;
  /**
   * One fact to a line, parted by `\n`. Plain 24 has three: its points, how it moves, and its
   * sockets.
   */
  readonly specifications?: string;
  /** What its variants differ in, and the values of each one; some have no value for an option. */
  readonly comesIn?: {
    /**
     * The order counts, because the values of a variant are matched to these by position. With
     * `['Colour', 'Memory']`, the row `['Silver', '16 GB']` means a silver one with 16 GB.
     */
    readonly options: readonly string[];
    /**
     * Each row needs as many values as there are options, with null for a gap, as in `['Sample
     * without a lid', null]`. The type doesn't check the length. Combinations are written out, not
     * multiplied: Tern 14 has no black one with 32 GB. It is also the only one with four rows, the
     * number of copies that the test of the routes waits for, so a fifth would upset that test.
     */
    readonly variants: readonly (readonly (string | null)[])[];
  };
  /**
   * Set only where it matters here: Plain 40 is a draft and the Stacking shelf is inactive. A
   * whole copy doesn't take it over, since `copyProduct` keeps the status of the old copy or
   * begins with `DRAFT`.
   */
  readonly status?: string;
}

/**
 * Shared by both laptops, so a change here shows in the two of them. It has four lines.
 */
const LAPTOP =
  '14" screen, matt\nA socket for each thing that people carry around\n1.3 kg\nRepaired with one screwdriver';

/** By shelf. What is called like something in the company's own shop was copied from here. */
export const REFERENCE_GOODS: readonly (readonly [shelf: string, goods: ReferenceGoods])[] = [
  [
    'Hardware/Laptops',
    {
      name: 'Tern 14',
      maker: 'Norrlicht',
      picture: 'laptop',
      colour: SKY,
      line: 'A light laptop that can be repaired.',
      specifications: LAPTOP,
      comesIn: {
        options: ['Colour', 'Memory'],
        variants: [
          ['Silver', '16 GB'],
          ['Silver', '32 GB'],
          ['Black', '16 GB'],
          ['Sample without a lid', null],
        ],
      },
    },
  ],
  [
    'Hardware/Laptops',
    {
      name: 'Tern 16',
      maker: 'Norrlicht',
      picture: 'bigLaptop',
      line: 'The large one, with a number block.',
      specifications: LAPTOP,
      comesIn: { options: ['Memory'], variants: [['32 GB'], ['64 GB']] },
    },
  ],
  [
    'Hardware/Monitors',
    {
      name: 'Plain 24',
      maker: 'Norrlicht',
      picture: 'screen',
      line: 'Small, sharp, and turns upright.',
      specifications: '1920 by 1200 points\nHeight, tilt and turn\nHDMI, USB-C',
    },
  ],
  [
    'Hardware/Monitors',
    {
      name: 'Plain 40',
      maker: 'Norrlicht',
      picture: 'wideScreen',
      line: 'Replaces two, and the gap between them.',
      status: 'DRAFT',
    },
  ],
  [
    'Hardware/Tablets',
    {
      name: 'Slate 11',
      maker: 'Pelikka',
      picture: 'drawingTablet',
      line: 'For notes, not for films.',
    },
  ],
  [
    'Hardware/Desktops',
    { name: 'Brick', maker: 'Pelikka', picture: 'workstation', line: 'Fits behind a screen.' },
  ],
  [
    'Hardware/Accessories',
    {
      name: 'Pebble mouse',
      maker: 'Pelikka',
      picture: 'mouse',
      colour: CREAM,
      line: 'For the left hand as well as the right one.',
      comesIn: { options: ['Colour'], variants: [['Chalk'], ['Coal'], ['Brick']] },
    },
  ],
  [
    'Hardware/Accessories',
    {
      name: 'Low keyboard',
      maker: 'Pelikka',
      picture: 'keyboard',
      line: 'Keys that go down 2 mm.',
    },
  ],
  [
    'Hardware/Printers',
    { name: 'Label printer', maker: 'Stempel & Co', picture: 'printer', line: 'Prints on rolls.' },
  ],
  [
    'Hardware/Printers',
    {
      name: 'Office printer A3',
      maker: 'Stempel & Co',
      picture: 'printer',
      line: 'For a whole floor.',
    },
  ],
  [
    'Hardware/Projectors',
    {
      name: 'Small projector',
      maker: 'Lumen Nord',
      picture: 'projector',
      line: 'As loud as a book.',
    },
  ],
  [
    'Communication/Mobile Phones',
    {
      name: 'Handset 5',
      maker: 'Brygga',
      picture: 'phone',
      colour: RUST,
      line: 'Its battery comes out without glue.',
      comesIn: {
        options: ['Colour', 'Storage'],
        variants: [
          ['Red', '128 GB'],
          ['Red', '256 GB'],
          ['Green', '128 GB'],
        ],
      },
    },
  ],
  [
    'Communication/Headsets',
    { name: 'Call headset', maker: 'Brygga', picture: 'headset', line: 'Hears you, not the room.' },
  ],
  [
    'Communication/Headsets',
    {
      name: 'Ring headphones',
      maker: 'Brygga',
      picture: 'headphones',
      colour: SUN,
      line: 'Thirty hours, then a coffee’s worth of charging.',
    },
  ],
  [
    'Communication/Conference Phones',
    { name: 'Round Six', maker: 'Brygga', picture: 'conferencePhone', line: 'For six at a table.' },
  ],
  [
    'Communication/Microphones',
    { name: 'Desk microphone', maker: 'Brygga', picture: 'microphone', line: 'Plug in and speak.' },
  ],
  [
    'Accessories/Webcams',
    { name: 'Webcam', maker: 'Lumen Nord', picture: 'webcam', line: 'With a lid.' },
  ],
  [
    'Accessories/Backpacks',
    {
      name: 'Courier bag',
      maker: 'Vadd',
      picture: 'backpack',
      colour: MOSS,
      line: 'Waterproof up to the bridge.',
      comesIn: { options: ['Size'], variants: [['20 l'], ['28 l']] },
    },
  ],
  [
    'Accessories/Cases',
    { name: 'Laptop sleeve', maker: 'Vadd', picture: 'sleeve', colour: ROSE, line: 'Felt, 14".' },
  ],
  [
    'Accessories/Dongles',
    {
      name: 'Dock with nine sockets',
      maker: 'Pelikka',
      picture: 'hub',
      line: 'One cable in, nine out.',
    },
  ],
  [
    'Accessories/Power Adaptors',
    {
      name: 'Charger, 100 W',
      maker: 'Pelikka',
      picture: 'charger',
      line: 'Two laptops at a time.',
    },
  ],
  [
    'Accessories/Storage Devices',
    { name: 'Vault drive, 2 TB', maker: 'Pelikka', picture: 'drive', line: 'Locks itself.' },
  ],
  [
    'Furniture/Chairs',
    {
      name: 'Task chair',
      maker: 'Holm',
      picture: 'chair',
      colour: OAK,
      line: 'Seven things to adjust, one lever.',
    },
  ],
  [
    'Furniture/Lighting',
    {
      name: 'Clip lamp',
      maker: 'Holm',
      picture: 'deskLamp',
      colour: SKY,
      line: 'Holds on to a shelf.',
    },
  ],
  [
    'Furniture/Whiteboards',
    {
      name: 'Glass board',
      maker: 'Holm',
      picture: 'whiteboard',
      line: 'Forgets everything at a wipe.',
    },
  ],
  [
    'Furniture/Bookshelves',
    {
      name: 'Stacking shelf',
      maker: 'Holm',
      picture: 'bookshelf',
      colour: WALNUT,
      line: 'Grows with the library.',
      status: 'INACTIVE',
    },
  ],
  [
    'Office Supplies/Pens',
    {
      name: 'Gel pens, ten',
      maker: 'Stempel & Co',
      picture: 'pens',
      colour: INK,
      line: 'They dry before the sleeve comes.',
    },
  ],
  [
    'Office Supplies/Paper',
    {
      name: 'Copy paper',
      maker: 'Stempel & Co',
      picture: 'sketchbook',
      line: 'Recycled, 500 sheets.',
    },
  ],
  [
    'Software/Development',
    {
      name: 'Patchwork',
      maker: 'Tidelog',
      picture: 'codeApp',
      line: 'Compares what two people wrote.',
    },
  ],
  [
    'Software/Project & Tasking',
    {
      name: 'Tidelog boards',
      maker: 'Tidelog',
      picture: 'boardApp',
      colour: STEEL,
      line: 'What is to be done, in columns.',
    },
  ],
];
