import { createNextState, type Draft, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { getActionType, type ActionFor, type ActionKey } from '#/core/actionTypes';
import type { FormAction } from '#/core/forms/formActions';

/** Changes the draft, or returns the next state. */
type Rule<State, Action> = (state: Draft<State>, action: Action) => State | Draft<State> | void;

export type Rules<State, Creators = never> = {
  readonly [Key in ActionKey]?: Rule<State, ActionFor<Creators, Key>>;
} & {
  /** What people type into forms, for a slice that keeps a copy of it. */
  readonly [Type in 'form/change' | 'form/setSyncErrors']?: Rule<
    State,
    Extract<FormAction, { readonly type: Type }>
  >;
};

export interface TableReducer<State> extends Reducer<State> {
  /**
   * Adds rules that load later than the slice. They stand in `cartLateRules.ts`, which `cartActions.ts` imports, so that
   * whoever can dispatch an action brings what it changes:
   *
   * `cartReducer.add<typeof cartActions>({ CART_OPEN: (state, { item }) => ... })`
   *
   * The rules import the actions back as a type only: `import type { cartActions } from './cartActions'`.
   */
  readonly add: <Creators = never>(rules: Rules<State, Creators>) => void;
}

/**
 * A slice's reducer: its first value (or a function that works it out at each reset), and what each action changes.
 * Each rule knows its action from the tables of creators that are named:
 *
 * `tableReducer<CartState, typeof cartActions | typeof orderActions>(INITIAL, { CART_OPEN: (state, { item }) => ... })`
 *
 * An action without a rule, or one that changes nothing, gives back the very state it was given.
 */
export function tableReducer<State, Creators = never>(
  initialValue: State | (() => State),
  firstRules: Rules<State, Creators> = {},
): TableReducer<State> {
  const byType = new Map<unknown, Rule<State, never>>();
  const add = (rules: object) => {
    for (const [key, rule] of Object.entries(rules)) byType.set(getActionType(key), rule);
  };
  add(firstRules);
  const initial = () =>
    typeof initialValue === 'function' ? (initialValue as () => State)() : initialValue;

  const reduce: Reducer<State> = (state = initial(), action: UnknownAction) => {
    const rule = byType.get(action?.type);
    return rule
      ? createNextState(state, (draft) => rule(draft, action as never) as Draft<State>)
      : state;
  };
  return Object.assign(reduce, { add });
}
