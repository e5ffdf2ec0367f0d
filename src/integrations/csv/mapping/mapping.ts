import type { FieldDescription } from '#/lumeno/admin/filter/attributeFilterOptions';
import type { CsvList, MappedList } from './csvList';

/** Places in the company: each is named by several columns, from the top level down. */
const HIERARCHIES = ['department', 'location'] as const;

export type Hierarchy = (typeof HIERARCHIES)[number];

/** What somebody has decided about the columns, which are known by their places. */
export interface ColumnChoices {
  /** A field of the server, or an empty text for a column that stays out. */
  readonly fields: Readonly<Record<number, string>>;
  readonly levels: Readonly<Record<Hierarchy, readonly number[]>>;
}

export const NO_CHOICES: ColumnChoices = { fields: {}, levels: { department: [], location: [] } };

/** Hierarchies that the list names level by level. */
export function listHierarchies({ levels }: ColumnChoices): readonly Hierarchy[] {
  return HIERARCHIES.filter((name) => levels[name].length > 0);
}

/** The field of each column. One that is called like a field belongs to it until somebody says otherwise. */
export function findFields(
  { headers }: CsvList,
  choices: ColumnChoices,
  known: readonly FieldDescription[],
): readonly string[] {
  const hierarchies: readonly string[] = listHierarchies(choices);
  const taken = new Set([...Object.values(choices.fields), ...hierarchies]);
  return headers.map((header, column) => {
    const chosen = choices.fields[column];
    if (chosen !== undefined) return hierarchies.includes(chosen) ? '' : chosen;
    const name = simplify(header);
    const field = known.find(({ attribute }) => simplify(attribute) === name)?.attribute;
    if (!field || taken.has(field)) return '';
    taken.add(field);
    return field;
  });
}

/** "First name", "first_name" and "FirstName" are one name. */
function simplify(name: string): string {
  return name.toLowerCase().replaceAll(/[\s_-]/g, '');
}

/** The list as the server can read it. */
export function mapList(
  { rows }: CsvList,
  choices: ColumnChoices,
  fields: readonly string[],
): MappedList {
  const hierarchies = listHierarchies(choices);
  const columns = [...fields.keys()].filter((column) => fields[column]);
  return {
    fields: [...hierarchies, ...columns.map((column) => fields[column] ?? '')],
    rows: rows.map((row) => [
      ...hierarchies.map((name) => joinLevels(row, choices.levels[name])),
      ...columns.map((column) => row[column] ?? ''),
    ]),
  };
}

/** "Studio > Design": the way from the top, as long as there are names. */
export function joinLevels(row: readonly string[], levels: readonly number[]): string {
  return levels
    .map((column) => (row[column] ?? '').trim())
    .filter(Boolean)
    .join(' > ');
}
