/*
 * Sends each action straight to the rules listed under its type, through an index built once at
 * load. An action without rules gives back the very same state.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { getActionType } from '#/core/actionTypes';
import { ENTITY_KINDS, type EntitiesState, type EntityKind } from './entityRecords';
import { ENTITY_RULES, type EntityRule } from './entityRules';
import { EMPTY_TABLE, type RecordTable } from './entityTable';

type Tables = Readonly<Record<EntityKind, RecordTable>>;

const INITIAL = Object.fromEntries(ENTITY_KINDS.map((kind) => [kind, EMPTY_TABLE])) as Tables;

const rulesByType = indexRules();

/** One copy of each of the server's records that several screens share. Its rules stand in `entityRules.ts`. */
export const entitiesReducer = reduceTables as Reducer<unknown> as Reducer<EntitiesState>;

function reduceTables(state: Tables = INITIAL, action: UnknownAction): Tables {
  let next = state;
  for (const [kind, rule] of rulesByType.get(action.type) ?? []) {
    const table = rule(state[kind], action);
    // Copies the state only for a table that changed, so a rule that returns its own table leaves
    // the state's identity alone.
    if (table !== state[kind]) next = { ...next, [kind]: table };
  }
  return next;
}

function indexRules() {
  const index = new Map<string, (readonly [EntityKind, EntityRule])[]>();
  for (const kind of ENTITY_KINDS) {
    for (const [name, rule] of Object.entries(ENTITY_RULES[kind])) {
      const type = getActionType(name);
      // Several kinds may answer one type: a second kind's rule joins the list behind the first's,
      // in `ENTITY_KINDS` order.
      index.set(type, [...(index.get(type) ?? []), [kind, rule]]);
    }
  }
  return index;
}
