/*
 * Holds the goods of the shop as plain data, each paired with the path of the shelf on which it
 * stands. The list is built once, when the module loads, and nothing here changes it afterwards.
 * Colours come from the shared palette, and plain choices such as sizes pass through a small
 * helper that turns words into variants. A path begins with the top shelf, and the rest names the
 * one below. That rest can hold a slash itself: "Furniture/Sit/Stand Desks" has two, so cutting a
 * path at every slash would give three parts instead of two.
 */
import { CREAM, INK, MOSS, ROSE, RUST, SKY, STEEL, SUN, WALNUT } from './brush';
import type { PictureName } from './pictures';

/** One way in which a thing comes. The first one bears the plain name. */
interface Variant {
  /**
   * The words that tell this variant from its neighbours under the same option, such as "Oak"
   * under "Wood". The order of the variants matters more than it seems, because the first is the
   * plain one. That is why the T-shirt and the jacket begin with "M" and go on with "S", "L" and
   * "XL". Sorting them by size would make "S" the plain one.
   */
  readonly value: string;
  /**
   * A colour from the palette, for variants that differ in how they look. Sizes, memory and
   * keyboard layouts go without. One list may mix both: the Fen chair gives a colour for walnut
   * and for black ash, but none for oak, its first wood. Code that reads the variants has to
   * expect a gap in the middle of a list that is otherwise coloured.
   */
  readonly colour?: string;
  /**
   * Given only where a variant costs something else than the goods themselves. It is the whole
   * price and no surcharge: the chair costs 290.00, and walnut says 340.00, not 50.00. Black ash
   * says nothing. The first variant has no price of its own in any of these lists, since the price
   * of the goods already speaks for it.
   */
  readonly price?: string;
}

/** A thing in the shop, as the company's buyer writes it down. */
export interface Goods {
  /**
   * Different for each entry, and worth keeping so. Orders looks for the products of its first
   * carts by their exact name, "Heron lamp" or "Quiet keyboard" for instance, takes the first
   * match and passes over a name that it cannot find. A name changed here may therefore need the
   * same change there, or a line would be missing from an order without any error. Inch signs and
   * commas are part of some names.
   */
  readonly name: string;
  /**
   * Has to be one of the known picture names, so a misspelt one is caught when the types are
   * checked. It does not identify the goods, because several may share a picture: both phone plans
   * show "simCard", the trestle table and the bog bench show "table", and the mouse and the
   * trackball show "mouse". Use the name to tell entries apart.
   */
  readonly picture: PictureName;
  /**
   * A colour for the goods as a whole, apart from those of the variants. Only the phone plan for
   * the world has one. It shares its picture with the plan for Europe, which has none, so the
   * colour is what sets the two apart beside their names.
   */
  readonly colour?: string;
  /**
   * Text with two decimals and a comma for thousands, as in "1,249.00". Number() makes NaN of that
   * and parseFloat() stops at 1, so the comma has to go before anybody calculates. Null and "0.00"
   * are different things. Null stands where no price is named, as for data recovery, the mentor
   * and the letter. "0.00" stands for what is free, included or paid by the month. The field may
   * be null but not left out, so each new entry has to decide.
   */
  readonly price: string | null;
  /** What stands below the name. */
  readonly line: string;
  /**
   * The longer description, for goods that need more than their one line. An empty line, written
   * as two line breaks, parts its paragraphs, as in the text of the Fen chair. Many entries have
   * none, and it does not depend on the specifications: the Alder desk has those without a text,
   * and the workstation has a text without those.
   */
  readonly text?: string;
  /**
   * One string with a line break between the facts, not a list. The Fen chair has three lines: its
   * measures, the height of its seat, and its materials. Commas belong to the facts, so "Width 48
   * cm, depth 52 cm, height 82 cm" is a single line. Cut at the line breaks only, and put none at
   * the end, where it would add an empty fact.
   */
  readonly specifications?: string;
  /** "Wood", "Size" ... and what there is. */
  readonly comesIn?: readonly [option: string, ...variants: readonly Variant[]];
  /** A short note beside the price. */
  readonly note?: string;
  /**
   * Whole stars, 4 or 5 wherever they are given here, though the type would take any number. Goods
   * without the field have no rating, which is not the same as a rating of zero. An average has to
   * leave them out: 5, 4 and a missing one make 4.5, while counting the missing one as zero would
   * make 3.
   */
  readonly stars?: number;
  /** What it costs again and again, and how often. */
  readonly recurring?: readonly [price: string, period: string];
  /** Who may have it, by job role; everybody when not given. */
  readonly onlyFor?: readonly string[];
  /** Ordered with the agent's help, or at another address. */
  readonly intent?: string;
  /**
   * Where to go for something that is arranged elsewhere. Only the mentor uses it, and it has no
   * price either. No entry has both this and an intent, so each of these goods points one way at
   * most. Data recovery, the letter and the workstation take the other way, and the workstation
   * still names a price.
   */
  readonly address?: string;
  /**
   * Set only for goods that are not on offer as usual: "DRAFT" for the bog bench, which is still
   * being drawn, and "INACTIVE" for the trackball, which is no longer made. Both stand at the very
   * end of the list, so they move nobody else's position. The type is a plain string, so the
   * compiler does not notice a misspelt status.
   */
  readonly status?: string;
}

/**
 * Makes a variant with nothing but a value out of each word, in the order given: sizes('14"',
 * '16"') becomes two objects, the first with the value 14". The result is spread behind the name
 * of the option, and it serves keyboard layouts as well as sizes. The round brackets around the
 * braces are needed, because without them the braces would be a function body and each word would
 * become undefined. This constant has to stand above GOODS, which calls it while the module loads.
 */
const sizes = (...values: readonly string[]) => values.map((value) => ({ value }));

/** By shelf. The first six have stood in the shop from the first day, and keep their numbers. */
export const GOODS: readonly (readonly [shelf: string, goods: Goods])[] = [
  [
    'Furniture/Chairs',
    {
      name: 'Fen chair',
      picture: 'chair',
      price: '290.00',
      line: 'Our own, in oak. Forgives long afternoons.',
      text: 'Yuki drew it, the workshop in Lisbon builds it: eleven pieces of wood, no screw, and a seat that gives a little.\n\nIt comes assembled. If it ever creaks, bring it back, and it will stop.',
      specifications:
        'Width 48 cm, depth 52 cm, height 82 cm\nSeat 46 cm above the floor\nOiled wood, woollen felt under the feet',
      comesIn: [
        'Wood',
        { value: 'Oak' },
        { value: 'Walnut', colour: WALNUT, price: '340.00' },
        { value: 'Black ash', colour: INK },
      ],
      note: 'made here',
      stars: 5,
    },
  ],
  [
    'Furniture/Chairs',
    {
      name: 'Reed stool',
      picture: 'stool',
      price: '95.00',
      line: 'For short afternoons.',
      text: 'Light enough to carry with one finger. Also holds a plant, a coat or a stack of drawings.',
      specifications: 'Height 45 cm, seat 34 cm across\nOak, oiled\n2.1 kg',
      note: 'made here',
      stars: 4,
    },
  ],
  [
    'Furniture/Lighting',
    {
      name: 'Heron lamp',
      picture: 'deskLamp',
      price: '79.00',
      line: 'Looks over your shoulder, kindly.',
      text: 'Two joints, one switch, warm light. It stays where you leave it.',
      specifications: 'Reaches 70 cm\n2700 K, dims down to a candle\nFoot of cast iron',
      comesIn: [
        'Colour',
        { value: 'Brass', colour: SUN },
        { value: 'Rust red', colour: RUST },
        { value: 'Moss green', colour: MOSS },
      ],
      stars: 5,
    },
  ],
  [
    'Hardware/Laptops',
    {
      name: 'Laptop 14"',
      picture: 'laptop',
      price: '1,249.00',
      line: 'Light, quiet, lasts a working day.',
      text: 'What most of us carry around. It comes set up: sign in, and your mail, your files and your printer are there.',
      specifications: '14" screen, matt\n512 GB of storage\n1.2 kg, 14 hours without a socket',
      comesIn: ['Memory', { value: '16 GB' }, { value: '32 GB', price: '1,499.00' }],
      stars: 4,
    },
  ],
  [
    'Hardware/Laptops',
    {
      name: 'Laptop 16"',
      picture: 'bigLaptop',
      price: '1,899.00',
      line: 'For large drawings.',
      text: 'Turns a whole chair round without thinking about it. Heavier than the small one, and you hear its fan when it works.',
      specifications: '16" screen, exact colours\n32 GB of memory, 1 TB of storage\n2.1 kg',
      stars: 4,
    },
  ],
  [
    'Hardware/Monitors',
    {
      name: 'Screen 27"',
      picture: 'screen',
      price: '349.00',
      line: 'With a foot that goes up and down.',
      text: 'One cable for the picture and for the power of your laptop.',
      specifications: '2560 by 1440 points\nHeight, tilt and turn\nUSB-C, 90 W',
      stars: 5,
    },
  ],
  [
    'Furniture/Chairs',
    {
      name: 'Willow armchair',
      picture: 'armchair',
      price: '540.00',
      line: 'For reading, thinking, and the phone call that takes longer.',
      text: 'Covered by Inês, by hand, in the cloth that you choose. Please allow three weeks.',
      specifications: 'Width 78 cm, depth 80 cm, height 92 cm\nWool, washable covers\nFeet of oak',
      note: 'three weeks',
      stars: 5,
    },
  ],
  [
    'Furniture/Desks',
    {
      name: 'Alder desk',
      picture: 'desk',
      price: '420.00',
      line: 'One drawer, no cables in sight.',
      specifications: '140 by 70 cm, 74 cm high\nOak, linoleum top',
      note: 'made here',
    },
  ],
  [
    'Furniture/Sit/Stand Desks',
    {
      name: 'Heath standing desk',
      picture: 'standingDesk',
      price: '690.00',
      line: 'Rises with you. Remembers two heights.',
      text: 'Good for the back, and for finding out who else is in the room.',
      specifications: '160 by 80 cm\n65 to 128 cm high\nCarries 80 kg, and you may not',
      stars: 4,
    },
  ],
  [
    'Furniture/Tables',
    {
      name: 'Trestle table',
      picture: 'table',
      price: '380.00',
      line: 'Seats six, or one model at full size.',
      specifications: '200 by 90 cm, 74 cm high\nFolds flat',
      note: 'made here',
    },
  ],
  [
    'Furniture/Lighting',
    {
      name: 'Moor floor lamp',
      picture: 'floorLamp',
      price: '160.00',
      line: 'Makes a corner into a place.',
      specifications: '155 cm high\nLinen shade, a cord to pull',
    },
  ],
  [
    'Furniture/Bookshelves',
    {
      name: 'Marsh bookshelf',
      picture: 'bookshelf',
      price: '240.00',
      line: 'Three boards for books, samples and one plant.',
      specifications: '80 cm wide, 116 cm high, 30 cm deep\nFixed to the wall for you',
      note: 'made here',
    },
  ],
  [
    'Furniture/File Cabinets',
    {
      name: 'Drawers on wheels',
      picture: 'drawers',
      price: '180.00',
      line: 'Follows you under any desk.',
      comesIn: [
        'Colour',
        { value: 'Moss green', colour: MOSS },
        { value: 'Sky blue', colour: SKY },
        { value: 'Rust red', colour: RUST },
      ],
    },
  ],
  [
    'Furniture/Whiteboards',
    {
      name: 'Whiteboard on wheels',
      picture: 'whiteboard',
      price: '210.00',
      line: 'Two sides, so you can turn your back on a bad idea.',
    },
  ],
  [
    'Furniture/Display Mounts',
    {
      name: 'Screen arm',
      picture: 'screenArm',
      price: '95.00',
      line: 'Lifts the screen off the desk, and gives you the desk back.',
    },
  ],

  [
    'Hardware/Monitors',
    {
      name: 'Screen 34", curved',
      picture: 'wideScreen',
      price: '629.00',
      line: 'A drawing and its notes, side by side.',
      specifications: '3440 by 1440 points\nNeeds a desk of 120 cm',
      onlyFor: ['Designer', 'Engineer'],
      stars: 5,
    },
  ],
  [
    'Hardware/Tablets',
    {
      name: 'Drawing tablet',
      picture: 'drawingTablet',
      price: '449.00',
      line: 'Paper that knows undo.',
      text: 'The pen feels how hard you press. Spare tips are in the lid.',
      specifications: '13" drawing surface\nPen without a battery',
      onlyFor: ['Designer'],
      stars: 5,
    },
  ],
  [
    'Hardware/Desktops',
    {
      name: 'Rendering workstation',
      picture: 'workstation',
      price: '2,450.00',
      line: 'Stays under the desk and works through the night.',
      text: 'We build each one for its task. Tell Tellwyn what you want to do with it, and IT will call you.',
      intent: 'order-workstation',
    },
  ],
  [
    'Hardware/Accessories',
    {
      name: 'Quiet keyboard',
      picture: 'keyboard',
      price: '89.00',
      line: 'Your neighbours will not know that you are writing.',
      comesIn: ['Layout', ...sizes('English', 'German', 'Portuguese', 'Japanese')],
      stars: 4,
    },
  ],
  [
    'Hardware/Accessories',
    {
      name: 'Mouse',
      picture: 'mouse',
      price: '39.00',
      line: 'Fits left hands and right ones.',
      stars: 4,
    },
  ],
  [
    'Hardware/Printers',
    {
      name: 'Label printer',
      picture: 'printer',
      price: '320.00',
      line: 'For samples, boxes, and the shelf in the cellar.',
    },
  ],
  [
    'Hardware/Projectors',
    {
      name: 'Small projector',
      picture: 'projector',
      price: '560.00',
      line: 'Any white wall becomes a meeting, or a film night.',
    },
  ],

  [
    'Communication/Mobile Phones',
    {
      name: 'Mobile phone',
      picture: 'phone',
      price: '599.00',
      line: 'Lasts two days and survives the workshop.',
      text: 'It comes with your mail and your calendar on it. The number is yours, also when you change departments.',
      specifications: '6.1" screen\n128 GB\nWater and wood dust stay outside',
      comesIn: [
        'Colour',
        { value: 'Green', colour: MOSS },
        { value: 'Sand', colour: SUN },
        { value: 'Rose', colour: ROSE },
      ],
      stars: 4,
    },
  ],
  [
    'Communication/Headsets',
    {
      name: 'Headset',
      picture: 'headset',
      price: '129.00',
      line: 'You hear them, they hear you, nobody hears the saw.',
      stars: 4,
    },
  ],
  [
    'Communication/Headsets',
    {
      name: 'Quiet headphones',
      picture: 'headphones',
      price: '249.00',
      line: 'Switches the studio floor off.',
      comesIn: ['Colour', { value: 'Moss green', colour: MOSS }, { value: 'Cream', colour: CREAM }],
      stars: 5,
    },
  ],
  [
    'Communication/Conference Phones',
    {
      name: 'Conference phone',
      picture: 'conferencePhone',
      price: '390.00',
      line: 'Hears everybody at the table, also whoever whispers.',
    },
  ],
  [
    'Communication/Microphones',
    {
      name: 'Studio microphone',
      picture: 'microphone',
      price: '145.00',
      line: 'For talks that are recorded.',
    },
  ],
  [
    'Communication/Phone Plans',
    {
      name: 'Phone plan, Europe',
      picture: 'simCard',
      price: '0.00',
      line: 'Calls and 20 GB in 31 countries.',
      recurring: ['19.00', 'MONTHLY'],
      note: '19.00 a month',
    },
  ],
  [
    'Communication/Phone Plans',
    {
      name: 'Phone plan, world',
      picture: 'simCard',
      colour: ROSE,
      price: '0.00',
      line: 'For fairs in Kyoto and suppliers in Nairobi.',
      recurring: ['45.00', 'MONTHLY'],
      note: '45.00 a month',
    },
  ],

  [
    'Accessories/Backpacks',
    {
      name: 'Canvas backpack',
      picture: 'backpack',
      price: '110.00',
      line: 'Holds a laptop, a lunch and a rolled drawing.',
      specifications: '22 litres\nWaxed canvas, leather from Porto',
      stars: 5,
    },
  ],
  [
    'Accessories/Cases',
    {
      name: 'Felt sleeve',
      picture: 'sleeve',
      price: '39.00',
      line: 'Made of what is left over from our chairs.',
      comesIn: ['Size', ...sizes('14"', '16"')],
      note: 'made here',
    },
  ],
  [
    'Accessories/Dongles',
    {
      name: 'USB-C hub',
      picture: 'hub',
      price: '49.00',
      line: 'For everything that has the wrong plug.',
      stars: 4,
    },
  ],
  [
    'Accessories/Power Adaptors',
    {
      name: 'Charger, 65 W',
      picture: 'charger',
      price: '45.00',
      line: 'A second one, so that the first can stay at home.',
    },
  ],
  [
    'Accessories/Power Strips',
    {
      name: 'Power strip',
      picture: 'powerStrip',
      price: '18.00',
      line: 'Three sockets and a switch that you can reach.',
    },
  ],
  [
    'Accessories/Webcams',
    { name: 'Webcam', picture: 'webcam', price: '89.00', line: 'With a lid, for peace of mind.' },
  ],
  [
    'Accessories/Storage Devices',
    {
      name: 'Pocket drive, 1 TB',
      picture: 'drive',
      price: '99.00',
      line: 'Encrypted. Please remember the password.',
    },
  ],

  [
    'Software/Creative',
    {
      name: 'Sketchbook for screens',
      picture: 'brushApp',
      price: '0.00',
      line: 'Draw, colour, and send it to the workshop.',
      recurring: ['24.00', 'MONTHLY'],
      note: '24.00 a month',
      onlyFor: ['Designer'],
    },
  ],
  [
    'Software/Creative',
    {
      name: 'Colour book',
      picture: 'swatchApp',
      price: '59.00',
      line: 'All our paints and stains, as they really look.',
    },
  ],
  [
    'Software/Development',
    {
      name: 'Code editor',
      picture: 'codeApp',
      price: '0.00',
      line: 'For people who write what others click.',
      recurring: ['12.00', 'MONTHLY'],
      note: '12.00 a month',
    },
  ],
  [
    'Software/Office',
    {
      name: 'Texts, tables and slides',
      picture: 'officeApp',
      price: '0.00',
      line: 'You have it already, unless you are new.',
      note: 'included',
    },
  ],
  [
    'Software/Project & Tasking',
    {
      name: 'Task board',
      picture: 'boardApp',
      price: '0.00',
      line: 'Move a card to the right and feel better.',
      note: 'included',
    },
  ],
  [
    'Software/Collaboration',
    {
      name: 'Large video rooms',
      picture: 'callApp',
      price: '0.00',
      line: 'For more than fifty people at once.',
      recurring: ['8.00', 'MONTHLY'],
      note: '8.00 a month',
    },
  ],

  [
    'Office Supplies/Pens',
    {
      name: 'Pencils, a dozen',
      picture: 'pencils',
      price: '9.00',
      line: 'HB to 6B, with a cup made of the same cedar.',
      stars: 5,
    },
  ],
  [
    'Office Supplies/Pens',
    {
      name: 'Fineliners, four colours',
      picture: 'pens',
      price: '12.00',
      line: 'For corrections that stay friendly.',
    },
  ],
  [
    'Office Supplies/Paper',
    {
      name: 'Sketchbook, A4',
      picture: 'sketchbook',
      price: '14.00',
      line: '96 pages. The first one is the hardest.',
      comesIn: [
        'Cover',
        { value: 'Rust red', colour: RUST },
        { value: 'Sky blue', colour: SKY },
        { value: 'Grey', colour: STEEL },
      ],
    },
  ],
  [
    'Office Supplies/Paper',
    {
      name: 'Tracing paper, a roll',
      picture: 'paperRoll',
      price: '22.00',
      line: 'Fifty metres of second thoughts.',
    },
  ],
  [
    'Office Supplies/Sticky Sheets',
    {
      name: 'Sticky notes',
      picture: 'stickyNotes',
      price: '4.00',
      line: 'Three colours. They hold until Friday.',
    },
  ],
  [
    'Office Supplies/Envelopes',
    {
      name: 'Envelopes, fifty',
      picture: 'envelopes',
      price: '7.00',
      line: 'Some things are better said on paper.',
    },
  ],
  [
    'Office Supplies/Dry Erase Markers',
    {
      name: 'Board markers',
      picture: 'markers',
      price: '11.00',
      line: 'They write on the whiteboard, and only there.',
    },
  ],

  [
    'Company Store/Mugs',
    {
      name: 'Aldermoor mug',
      picture: 'mug',
      price: '12.00',
      line: 'Everybody has one. Nobody knows whose is whose.',
      comesIn: [
        'Glaze',
        { value: 'Moss green', colour: MOSS },
        { value: 'Sky blue', colour: SKY },
        { value: 'Rust red', colour: RUST },
      ],
      stars: 5,
    },
  ],
  [
    'Company Store/Hats',
    {
      name: 'Wool hat',
      picture: 'hat',
      price: '24.00',
      line: 'For the way to the workshop in January.',
    },
  ],
  [
    'Company Store/Short Sleeves',
    {
      name: 'T-shirt',
      picture: 'tshirt',
      price: '22.00',
      line: 'Heavy cotton, light joke.',
      comesIn: ['Size', ...sizes('M', 'S', 'L', 'XL')],
    },
  ],
  [
    'Company Store/Jackets',
    {
      name: 'Workshop jacket',
      picture: 'jacket',
      price: '68.00',
      line: 'With a pocket for the pencil, where it belongs.',
      comesIn: ['Size', ...sizes('M', 'S', 'L', 'XL')],
      stars: 5,
    },
  ],
  [
    'Company Store/Keychains',
    {
      name: 'Oak key ring',
      picture: 'keyring',
      price: '6.00',
      line: 'Floats, should you ever need it to.',
    },
  ],
  [
    'Company Store/Stickers',
    {
      name: 'Stickers',
      picture: 'stickers',
      price: '3.00',
      line: 'For laptops, lunch boxes and other people.',
    },
  ],

  [
    'Services/Employee Gym',
    {
      name: 'Gym on the top floor',
      picture: 'dumbbell',
      price: '0.00',
      line: 'Open from six, quiet until eight.',
      recurring: ['10.00', 'MONTHLY'],
      note: '10.00 a month',
    },
  ],
  [
    'Services/Fitness Classes',
    {
      name: 'Yoga on Tuesdays',
      picture: 'yogaMat',
      price: '0.00',
      line: 'At six, between the drawing tables.',
      note: 'free',
    },
  ],
  [
    'Services/Lunch Programs',
    {
      name: 'Lunch card',
      picture: 'lunch',
      price: '0.00',
      line: 'One warm dish a day, soup included.',
      recurring: ['45.00', 'MONTHLY'],
      note: '45.00 a month',
    },
  ],
  [
    'Services/Special Catering',
    {
      name: 'Catering for guests',
      picture: 'cake',
      price: '15.00',
      line: 'For visitors who stay longer than a coffee.',
      note: 'a person',
    },
  ],
  [
    'Services/Data Recovery',
    {
      name: 'Data recovery',
      picture: 'rescue',
      price: null,
      line: 'Please stop writing to the disk, and ask at once.',
      intent: 'order-data-recovery',
    },
  ],

  [
    'Other/Training Courses',
    {
      name: 'Welding course',
      picture: 'welding',
      price: '0.00',
      line: 'Two days in Lisbon. Bring old shoes.',
      note: 'paid by us',
      stars: 5,
    },
  ],
  [
    'Other/Training Courses',
    {
      name: 'Language course',
      picture: 'speech',
      price: '0.00',
      line: 'Portuguese, German or Japanese, twice a week.',
      note: 'paid by us',
    },
  ],
  [
    'Other/Mentor Programs',
    {
      name: 'A mentor for half a year',
      picture: 'mentor',
      price: null,
      line: 'Somebody who has been where you want to go.',
      address: 'https://aldermoor.example/mentors',
    },
  ],
  [
    'Other/HR Forms',
    {
      name: 'Letter of employment',
      picture: 'letter',
      price: null,
      line: 'For landlords, banks and embassies.',
      intent: 'order-letter',
    },
  ],

  [
    'Furniture/Chairs',
    {
      name: 'Bog bench',
      picture: 'table',
      price: '310.00',
      line: 'Still being drawn.',
      status: 'DRAFT',
    },
  ],
  [
    'Hardware/Accessories',
    {
      name: 'Trackball',
      picture: 'mouse',
      price: '55.00',
      line: 'No longer made.',
      status: 'INACTIVE',
    },
  ],
];
