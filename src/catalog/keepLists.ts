import { omit } from 'es-toolkit/object';

/**
 * A record without those of its lists that are none: shelves are filled by looking through all products at once, and one
 * of them must not close the shop. `keepLists(product, 'category', 'images')`
 */
export function keepLists<Row extends object, Name extends keyof Row>(
  row: Row,
  ...names: readonly Name[]
): Row {
  const odd = names.filter((name) => row[name] !== undefined && !Array.isArray(row[name]));
  return odd.length > 0 ? (omit(row, odd) as Row) : row;
}
