/** The server's records that several screens share, by kind. */
export const ENTITY_KINDS = [
  'bundles',
  'cards',
  'channels',
  'departments',
  'jobRoles',
  'locations',
  'orders',
  'performances',
  'productImages',
  'products',
  'requests',
  'tasks',
  'userRules',
  'users',
] as const;

export type EntityKind = (typeof ENTITY_KINDS)[number];

export type EntityId = number | string;

/**
 * What the records of each kind look like. The feature that owns a kind adds it in its `records.ts`:
 * `declare module '#/core/entities/entityRecords' { interface EntityRecords { cards: Card } }`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface EntityRecords {}

/** A record of a kind that no feature has described yet. */
export type UnknownRecord = Readonly<Record<string, unknown>>;

export type EntityOf<Kind extends EntityKind> = Kind extends keyof EntityRecords
  ? EntityRecords[Kind]
  : UnknownRecord;

/** The records of one kind by id, and their ids in the order in which they came. */
export interface EntityTable<Entity> {
  readonly ids: readonly EntityId[];
  readonly entities: Readonly<Record<EntityId, Entity>>;
}

export type EntitiesState = { readonly [Kind in EntityKind]: EntityTable<EntityOf<Kind>> };

declare module '#/core/store/rootState' {
  interface RootState {
    readonly entities: EntitiesState;
  }
}
