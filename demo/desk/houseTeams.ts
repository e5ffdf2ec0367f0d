/** Who looks after what in which house, and who leads them. */
const HOUSES = [
  ['Berlin', 120],
  ['Lisbon', 142],
  ['Toronto', 134],
  ['Tokyo', 135],
  ['Nairobi', 136],
] as const;

const DUTIES = [
  ['Cleaning', 'Desks, floors and windows'],
  ['Post', 'Letters, parcels and couriers'],
  ['Kitchen', 'Coffee, fruit and the dishwasher'],
  ['Plants', 'Everything that wants water'],
  ['Keys', 'Lost, found and bent'],
] as const;

/** Two of them lead the others. They have no cases of their own. */
const FIRE_WARDENS = [
  122, 113, 110, 111, 114, 115, 117, 118, 119, 120, 121, 123, 124, 125, 128, 130, 133, 134, 135,
  136, 138, 139, 140, 141, 142,
];

/** The small teams of the houses: name, what they do, members, and how many of these lead. */
export const HOUSE_TEAMS: readonly (readonly [string, string, readonly number[], number])[] = [
  ['Fire Wardens', 'Lead everybody out when the bell rings', FIRE_WARDENS, 2],
  ...HOUSES.flatMap(([house, lead]) =>
    DUTIES.map(([duty, description]) => [`${duty} ${house}`, description, [lead], 1] as const),
  ),
];

/** What repairs wait for. */
export const MATERIALS = [
  'glass',
  'timber',
  'hinges',
  'a lock',
  'tiles',
  'cable',
  'a fuse',
  'a pump',
  'a valve',
  'filters',
  'lamps',
  'a ladder',
  'scaffolding',
  'a crane',
  'plaster',
  'varnish',
  'carpet',
  'a motor',
  'the landlord',
  'the lift company',
  'the fire brigade',
  'dry weather',
  'spring',
  'quiet hours',
  'an offer',
  'an invoice',
  'a second pair of hands',
  'a key',
];
