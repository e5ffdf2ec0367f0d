import type { RootState } from '#/core/store/rootState';
import type { EntityId, EntityKind, EntityOf, EntityTable } from './entityRecords';

/** One record, or nothing when it isn't loaded. */
export function selectEntity<Kind extends EntityKind>(
  state: RootState,
  kind: Kind,
  id: EntityId | null | undefined,
): EntityOf<Kind> | undefined {
  return id == null ? undefined : state.entities[kind].entities[id];
}

const lists = new WeakMap<EntityTable<unknown>, readonly unknown[]>();

/** All records of a kind in the order in which they came: the same list until one of them changes. */
export function selectEntityList<Kind extends EntityKind>(
  state: RootState,
  kind: Kind,
): readonly EntityOf<Kind>[] {
  const table: EntityTable<EntityOf<Kind>> = state.entities[kind];
  const known = lists.get(table) as readonly EntityOf<Kind>[] | undefined;
  if (known) return known;
  const list = table.ids.map((id) => table.entities[id]).filter((record) => record !== undefined);
  lists.set(table, list);
  return list;
}
