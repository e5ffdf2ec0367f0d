import { isEqual, isPlainObject } from 'es-toolkit/predicate';
import type { EntityId, EntityTable, UnknownRecord } from './entityRecords';

/** A kind's records as the rules see them: whatever the server sent. */
export type RecordTable = EntityTable<UnknownRecord>;

/** What is kept of a record that comes, given the stored one of the same id and its place in the answer. */
export type Combine = (
  incoming: UnknownRecord,
  stored: UnknownRecord | undefined,
  position: number,
) => UnknownRecord;

export const EMPTY_TABLE: RecordTable = { ids: [], entities: {} };

export const replace: Combine = (incoming) => incoming;

/** Fields that the new record lacks are kept. */
export const merge: Combine = (incoming, stored) => ({ ...stored, ...incoming });

/** As `merge`, at every depth. A list is replaced whole. */
export function mergeDeep(incoming: UnknownRecord, stored: UnknownRecord = {}): UnknownRecord {
  const merged: Record<string, unknown> = { ...stored };
  for (const [field, value] of Object.entries(incoming)) {
    const known = stored[field];
    merged[field] = isRecord(value) && isRecord(known) ? mergeDeep(value, known) : value;
  }
  return merged;
}

/**
 * Puts one record or a list of them. What is no record with an id is passed over.
 * A record that says nothing new stays the very object it was, so that nothing draws again for it.
 */
export function putRecords(table: RecordTable, records: unknown, combine: Combine): RecordTable {
  const entities: Record<EntityId, UnknownRecord> = { ...table.entities };
  const newIds: EntityId[] = [];
  let isChanged = false;
  for (const [position, record] of [records].flat().entries()) {
    if (!isRecord(record) || !isId(record.id)) continue;
    const stored = entities[record.id];
    const next = combine(record, stored, position);
    if (stored && isEqual(stored, next)) continue;
    if (!stored) newIds.push(record.id);
    entities[record.id] = next;
    isChanged = true;
  }
  if (!isChanged) return table;
  return { ids: newIds.length ? [...table.ids, ...newIds] : table.ids, entities };
}

/** Leaves exactly the given records, in their order. */
export function replaceRecords(
  table: RecordTable,
  records: unknown,
  combine: Combine,
): RecordTable {
  const next = putRecords(EMPTY_TABLE, records, (incoming, _stored, position) => {
    const record = combine(incoming, undefined, position);
    const known = table.entities[incoming.id as EntityId];
    return known && isEqual(known, record) ? known : record;
  });
  const isSame =
    isEqual(next.ids, table.ids) &&
    next.ids.every((id) => next.entities[id] === table.entities[id]);
  return isSame ? table : next;
}

export function removeRecord(table: RecordTable, id: unknown): RecordTable {
  if (!isId(id) || !table.entities[id]) return table;
  const { [id]: _removed, ...entities } = table.entities;
  return { ids: table.ids.filter((known) => String(known) !== String(id)), entities };
}

/** Changes fields of a stored record; one that isn't stored is left alone. */
export function changeRecord(
  table: RecordTable,
  id: unknown,
  change: (stored: UnknownRecord) => UnknownRecord,
): RecordTable {
  const stored = isId(id) ? table.entities[id] : undefined;
  return stored ? putRecords(table, { ...stored, ...change(stored) }, replace) : table;
}

function isId(value: unknown): value is EntityId {
  return typeof value === 'number' || typeof value === 'string';
}

function isRecord(value: unknown): value is UnknownRecord {
  return isPlainObject(value);
}
