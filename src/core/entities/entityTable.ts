import { isEqual, isPlainObject } from 'es-toolkit/predicate';
import type { EntityId, EntityTable } from './entityRecords';

/** One record or several, as an action brings them. What is no record with an id is passed over. */
type Incoming<Entity> = MaybeRecord<Entity> | readonly MaybeRecord<Entity>[];
type MaybeRecord<Entity> = NoInfer<Entity> | null | undefined;

/** What is kept of a record that comes, given the stored one of the same id and its place in the answer. */
export type Combine<Entity> = (
  incoming: Entity,
  stored: Entity | undefined,
  position: number,
) => Entity;

export const EMPTY_TABLE: EntityTable<never> = { ids: [], entities: {} };

/**
 * Puts records in the place of the stored ones, or what `combine` makes of both.
 * A record that says nothing new stays the very object it was, so that nothing draws again for it.
 */
export function putRecords<Entity>(
  table: EntityTable<Entity>,
  records: Incoming<Entity>,
  combine: Combine<Entity> = (incoming) => incoming,
): EntityTable<Entity> {
  const entities: Record<EntityId, Entity> = { ...table.entities };
  const newIds: EntityId[] = [];
  let isChanged = false;
  const list = (Array.isArray(records) ? records : [records]) as readonly Entity[];
  for (const [position, record] of list.entries()) {
    const id = readId(record);
    if (id === undefined) continue;
    const stored = entities[id];
    const next = combine(record, stored, position);
    if (stored && isEqual(stored, next)) continue;
    if (!stored) newIds.push(id);
    entities[id] = next;
    isChanged = true;
  }
  if (!isChanged) return table;
  return { ids: newIds.length ? [...table.ids, ...newIds] : table.ids, entities };
}

/** Fields that a new record lacks are kept. */
export function mergeRecords<Entity>(
  table: EntityTable<Entity>,
  records: Incoming<Partial<Entity>>,
): EntityTable<Entity> {
  return putRecords(table, records as Incoming<Entity>, (incoming, stored) => ({
    ...stored,
    ...incoming,
  }));
}

/** As `mergeRecords`, at every depth. A list is replaced whole. */
export function mergeRecordsDeep<Entity>(
  table: EntityTable<Entity>,
  records: Incoming<Partial<Entity>>,
): EntityTable<Entity> {
  return putRecords(table, records as Incoming<Entity>, mergeDeep);
}

/** Leaves exactly the given records, in their order. */
export function replaceRecords<Entity>(
  table: EntityTable<Entity>,
  records: Incoming<Entity>,
  combine: Combine<Entity> = (incoming) => incoming,
): EntityTable<Entity> {
  const next = putRecords<Entity>(EMPTY_TABLE, records, (incoming, _stored, position) => {
    const record = combine(incoming, undefined, position);
    const known = table.entities[readId(incoming)!];
    return known && isEqual(known, record) ? known : record;
  });
  const isSame =
    isEqual(next.ids, table.ids) &&
    next.ids.every((id) => next.entities[id] === table.entities[id]);
  return isSame ? table : next;
}

/** The first page of a list replaces everything; later ones add to it. */
export function mergePage<Entity>(
  table: EntityTable<Entity>,
  records: Incoming<Entity>,
  isFirst: boolean,
): EntityTable<Entity> {
  return isFirst ? replaceRecords(table, records) : mergeRecords(table, records);
}

export function removeRecord<Entity>(
  table: EntityTable<Entity>,
  id: EntityId | undefined,
): EntityTable<Entity> {
  if (id === undefined || !table.entities[id]) return table;
  const { [id]: _removed, ...entities } = table.entities;
  return { ids: table.ids.filter((known) => String(known) !== String(id)), entities };
}

/** Changes fields of a stored record; one that isn't stored is left alone. */
export function changeRecord<Entity>(
  table: EntityTable<Entity>,
  id: EntityId | undefined,
  change: (stored: Entity) => Partial<Entity>,
): EntityTable<Entity> {
  const stored = id === undefined ? undefined : table.entities[id];
  return stored ? putRecords(table, { ...stored, ...change(stored) }) : table;
}

function readId(record: unknown): EntityId | undefined {
  const id = isPlainObject(record) ? record.id : undefined;
  return typeof id === 'number' || typeof id === 'string' ? id : undefined;
}

function mergeDeep<Entity>(incoming: Entity, stored: Entity | undefined): Entity {
  if (!isPlainObject(incoming) || !isPlainObject(stored)) return incoming;
  const merged: Record<PropertyKey, unknown> = { ...stored };
  for (const [field, value] of Object.entries(incoming)) {
    merged[field] = mergeDeep(value, stored[field]);
  }
  return merged as Entity;
}
