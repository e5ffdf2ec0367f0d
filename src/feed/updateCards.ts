import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import { findPushed, keepNewer } from '#/core/entities/keepNewer';
import type { RootState } from '#/core/store/rootState';
import type { Card } from './records';

/**
 * Cards of an answer as they are true when it arrives, given the state at the request and the one now: what has
 * changed or left the feed since is newer than the answer.
 */
export function updateCards(
  answer: readonly Card[],
  start: RootState,
  state: RootState,
): readonly Card[] {
  const goneIds = new Set(state.todo.goneIds.slice(start.todo.goneIds.length));
  const left = answer.filter(({ id }) => !goneIds.has(id) || selectEntity(state, 'cards', id));
  return keepNewer(left, selectEntityList(start, 'cards'), selectEntityList(state, 'cards'));
}

/** The same for a first page, which replaces all cards: those that have come or changed since stay beside it. */
export function updateFirstPage(
  answer: readonly Card[],
  start: RootState,
  state: RootState,
): readonly Card[] {
  const ids = new Set(answer.map(({ id }) => id));
  const pushed = findPushed(selectEntityList(start, 'cards'), selectEntityList(state, 'cards'));
  return [...updateCards(answer, start, state), ...pushed.filter(({ id }) => !ids.has(id))];
}
