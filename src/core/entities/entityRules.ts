import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { getActionType, type ActionFor, type ActionKey } from '#/core/actionTypes';
import type { EntityTable } from './entityRecords';
import { EMPTY_TABLE } from './entityTable';

/** Gives back the changed table, or the very same; the functions of `entityTable.ts` do both. */
type Rule<Entity, Action> = (table: EntityTable<Entity>, action: Action) => EntityTable<Entity>;

type Rules<Entity, Creators> = {
  readonly [Key in ActionKey]?: Rule<Entity, ActionFor<Creators, Key>>;
};

export interface EntityRules<Entity> extends Reducer<EntityTable<Entity>> {
  /** Adds rules that load later: those of actions that only late code dispatches. */
  readonly add: <Creators = never>(rules: Rules<Entity, Creators>) => void;
}

/**
 * What each action does to one kind of record. They stand with the feature that owns the kind, and know their actions
 * from the tables of creators that are named, like those of a slice:
 *
 * `entityRules<Card, typeof cardActions>({ DISMISS_CARD_SUCCESS: (cards, { cardId }) => removeRecord(cards, cardId) })`
 */
export function entityRules<Entity, Creators = never>(
  firstRules: Rules<Entity, Creators> = {},
): EntityRules<Entity> {
  const byType = new Map<string, Rule<Entity, never>>();
  const add = (rules: object) => {
    for (const [key, rule] of Object.entries(rules)) byType.set(getActionType(key), rule);
  };
  add(firstRules);
  const reduce = (table: EntityTable<Entity> = EMPTY_TABLE, action: UnknownAction) =>
    byType.get(action.type)?.(table, action as never) ?? table;
  return Object.assign(reduce, { add });
}
