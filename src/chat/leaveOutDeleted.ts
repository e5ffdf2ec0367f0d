import type { RootState } from '#/core/store/rootState';

/** An answer without what was deleted since its request: given the state at that time and the one now. */
export function leaveOutDeleted<Item extends { readonly id: string }>(
  answer: readonly Item[],
  start: RootState,
  state: RootState,
): readonly Item[] {
  const ids = new Set(state.chatState.deletedIds.slice(start.chatState.deletedIds.length));
  return ids.size === 0 ? answer : answer.filter(({ id }) => !ids.has(id));
}
