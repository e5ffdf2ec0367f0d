/** Short articles of the connected knowledge bases. */
export const MORE_ARTICLES: readonly (readonly [
  title: string,
  text: string,
  category: string,
  language?: string,
])[] = [
  [
    'Wood in wet weeks',
    'Oak swells by a millimetre for each metre. Leave the drawer open overnight.',
    'Materials',
  ],
  ['Reading a cutting list', 'Length, width, thickness, and the side that people see.', 'Workshop'],
  [
    'Glue that holds, and how long',
    'Two hours under the clamp, a day before anybody sits on it.',
    'Workshop',
  ],
  [
    'The alarm in Harbour House',
    'It rings on two tones. The lower one means: somebody has forgotten the badge.',
    'The house',
  ],
  [
    'Folders everybody knows',
    'Projects for work, Night for renderings, Attic for what you can’t let go.',
    'Computers',
  ],
  ['Names for drawings', 'Piece, part, number, and never the word “final”.', 'Design'],
  [
    'When the tunnel is slow',
    'Large films go through the studio drive’s own door, not through the tunnel.',
    'Computers',
  ],
  [
    'Receipts in other languages',
    'Write what it was in pencil beside the price. That is all.',
    'Travel',
  ],
  [
    'What customers may see',
    'Everything that stands in the catalogue, and nothing that stands in Night.',
    'Sales',
  ],
  [
    'Meetings across time zones',
    'Berlin, Toronto and Tokyo share no working hour. Take turns.',
    'Meetings',
  ],
  [
    'Headsets and their moods',
    'Hold the button for seven seconds. It forgets everybody, and then learns you anew.',
    'Computers',
  ],
  ['Packing a chair', 'Legs first, with felt. A crate needs four screws on each side.', 'Delivery'],
  [
    'Two factors, one phone',
    'Keep the paper with the eight codes at home, not under the phone.',
    'Accounts',
  ],
  ['A clean showroom', 'Oil on Mondays, dust on all days, and no water on the tops.', 'The house'],
  [
    'Screens and tired eyes',
    'An arm’s length away, the upper edge where your eyes are.',
    'Computers',
  ],
  [
    'Forms for a new colleague',
    'Five papers, of which two can wait until the second week.',
    'New colleagues',
  ],
  [
    'Guests with a wheelchair',
    'The ramp is on the water side; the lift takes them to every floor.',
    'The house',
  ],
  ['Fabric by the metre', 'Order one tenth more than the pattern says.', 'Materials'],
  [
    'Lost mail',
    'Look under Archive first: one key puts it there, and everybody hits it.',
    'Accounts',
  ],
  ['How prices are made', 'Wood, hours, way, and a little for the years to come.', 'Sales'],
  ['Licences and who pays', 'The team pays that uses it most.', 'Computers'],
  ['Printing labels', 'The roll goes in with its face down.', 'Delivery'],
  ['Our photographs', 'With light from the left, and never without a person near.', 'Design'],
  ['Moving a desk', 'Take a photograph of the cables before you pull any.', 'The house'],
  ['The oldest chair', 'It stands in the gallery, and may be sat on.', 'Design'],
  ['Holz in nassen Wochen', 'Eiche quillt um einen Millimeter je Meter.', 'Materials', 'de'],
  [
    'Zettel für neue Leute',
    'Fünf Papiere, von denen zwei bis zur zweiten Woche warten.',
    'New colleagues',
    'de',
  ],
];
