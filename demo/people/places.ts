/*
 * Builds the tables of locations and departments from short rows in which a child names its parent
 * by code. `createTree` gives each row an id from its position, then turns the codes into ids for
 * parents, children and ancestry. Both trees take the same path, and `typeField` decides which
 * type field a node carries and whether it gets the extras of a location. Other code can look a
 * node up by its code through `findByCode`, without knowing the id.
 */
import { Table } from '../engine/records';

/** A place or a department: a node that knows its parent and its children. */
export type TreeNode = {
  readonly id: number;
  readonly name: string;
  readonly code: string;
  readonly url: string;
  readonly parent: number | null;
  readonly children: readonly { readonly id: number }[];
  readonly location_type_name?: string;
  /** Id of the type. */
  readonly location_type?: number;
  /** Of countries alone: three letters, as maps have them. */
  readonly iso_country_code?: string | null;
  /** What administrators have written down about a place. */
  readonly note?: string;
  readonly department_type_name?: string;
  readonly ancestry: {
    readonly city: string;
    readonly state: string;
    /** From the top down to the node itself. */
    readonly ancestry_id_list: readonly number[];
    /** The name and the id at each level above: "building" and "building_qvrid". */
    readonly [level: string]: string | number | readonly number[];
  };
};

/**
 * Codes must be unique within a table, since parents are found by them. A row without `parentCode`
 * is a root.
 */
type Row = readonly [code: string, name: string, type: string, parentCode?: string];

/**
 * Ids follow this order from 200 on: DE is 200, BER-H is 203. A row inserted in the middle shifts
 * the ids of all rows after it, while one added at the end leaves them alone.
 */
const LOCATIONS: readonly Row[] = [
  ['DE', 'Germany', 'country'],
  ['DE-BE', 'Berlin (state)', 'state', 'DE'],
  ['BER', 'Berlin', 'city', 'DE-BE'],
  ['BER-H', 'Harbour House', 'building', 'BER'],
  ['BER-1', 'Ground floor', 'floor', 'BER-H'],
  ['BER-2', 'Studio floor', 'floor', 'BER-H'],
  ['BER-3', 'Top floor', 'floor', 'BER-H'],
  ['PT', 'Portugal', 'country'],
  ['PT-11', 'Lisboa', 'state', 'PT'],
  ['LIS', 'Lisbon', 'city', 'PT-11'],
  ['LIS-W', 'The Workshop', 'building', 'LIS'],
  ['LIS-0', 'Workshop floor', 'floor', 'LIS-W'],
  ['LIS-1', 'Gallery', 'floor', 'LIS-W'],
  ['CA', 'Canada', 'country'],
  ['CA-ON', 'Ontario', 'state', 'CA'],
  ['TOR', 'Toronto', 'city', 'CA-ON'],
  ['TOR-Q', 'Queen Street', 'building', 'TOR'],
  ['TOR-1', 'First floor', 'floor', 'TOR-Q'],
  ['JP', 'Japan', 'country'],
  ['JP-13', 'Tōkyō-to', 'state', 'JP'],
  ['TYO', 'Tokyo', 'city', 'JP-13'],
  ['TYO-K', 'Kuramae Studio', 'building', 'TYO'],
  ['TYO-1', 'First floor', 'floor', 'TYO-K'],
  ['KE', 'Kenya', 'country'],
  ['KE-30', 'Nairobi County', 'state', 'KE'],
  ['NBO', 'Nairobi', 'city', 'KE-30'],
  ['NBO-R', 'Riverside Court', 'building', 'NBO'],
  ['NBO-1', 'First floor', 'floor', 'NBO-R'],
];

/**
 * A new country needs an entry here too, or its `iso_country_code` comes out undefined.
 */
const COUNTRY_CODES: Readonly<Record<string, string>> = {
  DE: 'DEU',
  PT: 'PRT',
  CA: 'CAN',
  JP: 'JPN',
  KE: 'KEN',
};

/**
 * Ids follow this order as well, from 300 on. Names may repeat, as "Sales" does, so a department
 * is told apart by its code or id.
 */
const DEPARTMENTS: readonly Row[] = [
  ['company', 'Aldermoor', 'Company'],
  ['product', 'Product', 'Division', 'company'],
  ['design', 'Design', 'Department', 'product'],
  ['engineering', 'Engineering', 'Department', 'product'],
  ['operations', 'Operations', 'Division', 'company'],
  ['workshop', 'Workshop', 'Department', 'operations'],
  ['purchasing', 'Purchasing', 'Department', 'operations'],
  ['it', 'IT', 'Department', 'operations'],
  ['helpdesk', 'Help Desk', 'Team', 'it'],
  ['business', 'Business', 'Division', 'company'],
  ['people', 'People', 'Department', 'business'],
  ['finance', 'Finance', 'Department', 'business'],
  ['sales', 'Sales', 'Department', 'business'],
  ['marketing', 'Marketing', 'Team', 'sales'],
  // Sells what has a scratch, and is called like the large one.
  ['outlet', 'Sales', 'Team', 'workshop'],
];

const NOTES: Readonly<Record<string, string>> = {
  'BER-H': 'Deliveries by the water side, before nine.\nThe goods lift takes 800 kg.',
  'LIS-W': 'Ear protection from the yellow line on.',
  'TYO-K': 'The landlord wants to know of visitors after eight in the evening.',
};

/**
 * The order runs from the outermost level inwards, because `listTypes` makes each name the parent
 * of the next.
 */
export const LOCATION_TYPES = listTypes(['country', 'state', 'city', 'building', 'floor']);
export const DEPARTMENT_TYPES = listTypes(['Company', 'Division', 'Department', 'Team']);

/**
 * Starting at 200 keeps these ids apart from those of the departments, which start at 300, as long
 * as there are no more than a hundred locations.
 */
export function createLocations(): Table<TreeNode> {
  return createTree(LOCATIONS, 200, '/api/places/v0.1/locations/', 'location_type_name');
}

export function createDepartments(): Table<TreeNode> {
  return createTree(DEPARTMENTS, 300, '/api/qvruser/v0.1/department/', 'department_type_name');
}

/**
 * Throws on an unknown code, so callers get a node without having to check for undefined.
 */
export function findByCode(nodes: Table<TreeNode>, code: string): TreeNode {
  const node = nodes.all().find((candidate) => candidate.code === code);
  if (!node) throw new Error(`No place or department has the code ${code}.`);
  return node;
}

function createTree(
  rows: readonly Row[],
  firstId: number,
  path: string,
  typeField: 'location_type_name' | 'department_type_name',
): Table<TreeNode> {
  // All ids are worked out before any node is built, so a row can point to a parent or child
  // anywhere in the table.
  const ids = new Map(rows.map(([code], index) => [code, firstId + index]));
  // A missing or unknown code gives null. An id of 0 would do so too, which the starting ids rule
  // out.
  const getId = (code: string | undefined) => (code && ids.get(code)) || null;
  // Climbs from the given code to the root, nearest first: "BER-H" gives the rows of BER-H, BER,
  // DE-BE and DE. It stops where no row matches, so rows must not form a circle.
  const findAncestors = (code: string | undefined): Row[] => {
    const row = rows.find(([candidate]) => candidate === code);
    return row ? [row, ...findAncestors(row[3])] : [];
  };
  return new Table(
    rows.map(([code, name, type, parentCode], index) => {
      // Starts at the parent, so a node's own name is not among its levels. That is why a building
      // has no `building` entry in its ancestry.
      const ancestors = findAncestors(parentCode);
      const nameOf = (wanted: string) => ancestors.find((row) => row[2] === wanted)?.[1] ?? '';
      // For BER-1 this gives id 204, parent 203, a `building` of "Harbour House" with
      // `building_qvrid` 203, and the id list [200, 201, 202, 203, 204]. `city` and `state` are
      // set after the spread, so they are there as empty strings even where no such level lies
      // above, as in the departments.
      return {
        id: firstId + index,
        name,
        code,
        url: `${path}${firstId + index}/`,
        parent: getId(parentCode),
        children: rows.filter((row) => row[3] === code).map((row) => ({ id: getId(row[0]) ?? 0 })),
        [typeField]: type,
        ...(typeField === 'location_type_name' && {
          location_type: LOCATION_TYPES.find(({ name: known }) => known === type)?.id,
          iso_country_code: type === 'country' ? COUNTRY_CODES[code] : null,
          note: NOTES[code] ?? '',
        }),
        ancestry: {
          ...Object.fromEntries(
            ancestors.flatMap(([above, levelName, level]) => [
              [level, levelName],
              [`${level}_qvrid`, getId(above) ?? 0],
            ]),
          ),
          city: nameOf('city'),
          state: nameOf('state'),
          ancestry_id_list: [
            firstId + index,
            ...ancestors.map((row) => getId(row[0]) ?? 0),
          ].toReversed(),
        },
      };
    }),
  );
}

/**
 * Ids count from 1, so the index of an entry is also the id of the one before it: "state" has
 * index 1, id 2 and parent 1. The first has no parent and the last no child type.
 */
function listTypes(names: readonly string[]) {
  return names.map((name, index) => ({
    id: index + 1,
    name,
    parent: index === 0 ? null : index,
    child_type: index === names.length - 1 ? null : { name: names[index + 1] ?? '' },
  }));
}
