import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { ENTITY_KINDS, type EntitiesState, type EntityKind, type EntityOf } from './entityRecords';
import type { EntityRules } from './entityRules';
import { EMPTY_TABLE } from './entityTable';

type RulesByKind = { readonly [Kind in EntityKind]?: EntityRules<EntityOf<Kind>> };

/** One copy of each of the server's records that several screens share. A kind without rules stays empty. */
export function createEntitiesReducer(rules: RulesByKind): Reducer<EntitiesState> {
  const tables = ENTITY_KINDS.map((kind) => [kind, rules[kind] ?? (() => EMPTY_TABLE)] as const);
  return combineReducers(Object.fromEntries(tables)) as Reducer<unknown> as Reducer<EntitiesState>;
}
