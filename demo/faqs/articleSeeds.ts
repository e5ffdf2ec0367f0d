/** Short articles of the connected knowledge base: title and text. */
export const MORE_ARTICLES: readonly (readonly [title: string, text: string])[] = [
  [
    'Wood in wet weeks',
    'Oak swells by a millimetre for each metre. Leave the drawer open overnight.',
  ],
  ['Reading a cutting list', 'Length, width, thickness, and the side that people see.'],
  ['Glue that holds, and how long', 'Two hours under the clamp, a day before anybody sits on it.'],
  [
    'The alarm in Harbour House',
    'It rings on two tones. The lower one means: somebody has forgotten the badge.',
  ],
  [
    'Folders everybody knows',
    'Projects for work, Night for renderings, Attic for what you can’t let go.',
  ],
  ['Names for drawings', 'Piece, part, number, and never the word “final”.'],
  [
    'When the tunnel is slow',
    'Large films go through the studio drive’s own door, not through the tunnel.',
  ],
  ['Receipts in other languages', 'Write what it was in pencil beside the price. That is all.'],
  [
    'What customers may see',
    'Everything that stands in the catalogue, and nothing that stands in Night.',
  ],
  ['Meetings across time zones', 'Berlin, Toronto and Tokyo share no working hour. Take turns.'],
  [
    'Headsets and their moods',
    'Hold the button for seven seconds. It forgets everybody, and then learns you anew.',
  ],
  ['Packing a chair', 'Legs first, with felt. A crate needs four screws on each side.'],
  ['Two factors, one phone', 'Keep the paper with the eight codes at home, not under the phone.'],
  ['A clean showroom', 'Oil on Mondays, dust on all days, and no water on the tops.'],
  ['Screens and tired eyes', 'An arm’s length away, the upper edge where your eyes are.'],
  ['Forms for a new colleague', 'Five papers, of which two can wait until the second week.'],
  [
    'Guests with a wheelchair',
    'The ramp is on the water side; the lift takes them to every floor.',
  ],
  ['Fabric by the metre', 'Order one tenth more than the pattern says.'],
  ['Lost mail', 'Look under Archive first: one key puts it there, and everybody hits it.'],
  ['How prices are made', 'Wood, hours, way, and a little for the years to come.'],
  ['Licences and who pays', 'The team pays that uses it most.'],
  ['Printing labels', 'The roll goes in with its face down.'],
  ['Our photographs', 'With light from the left, and never without a person near.'],
  ['Moving a desk', 'Take a photograph of the cables before you pull any.'],
  ['The oldest chair', 'It stands in the gallery, and may be sat on.'],
];
