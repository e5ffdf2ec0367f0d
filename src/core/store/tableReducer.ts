import { createNextState, type Draft, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { getActionType, type ActionKey } from '#/core/actionTypes';

/** The action that a creator builds: `ActionOf<typeof cardActions.nudgeCardSuccess>`. */
export type ActionOf<Creator extends (...args: never[]) => { type: string }> = ReturnType<Creator>;

/** Changes the draft, or returns the next state. Annotate the action with `ActionOf` or its fields. */
type Handler<State> = (state: Draft<State>, action: never) => State | Draft<State> | void;

/**
 * A slice's reducer: its first value (or a function that works it out at each reset), and what each action changes.
 * An action without a handler, or one that changes nothing, gives back the very state it was given.
 */
export function tableReducer<State>(
  initialValue: State | (() => State),
  handlers: { readonly [Key in ActionKey]?: Handler<State> },
): Reducer<State> {
  const byType = new Map<unknown, Handler<State>>();
  for (const [key, handler] of Object.entries(handlers)) {
    if (handler) byType.set(getActionType(key), handler);
  }
  const initial = () =>
    typeof initialValue === 'function' ? (initialValue as () => State)() : initialValue;

  return (state = initial(), action: UnknownAction) => {
    const handler = byType.get(action?.type);
    return handler
      ? createNextState(state, (draft) => handler(draft, action as never) as Draft<State>)
      : state;
  };
}
