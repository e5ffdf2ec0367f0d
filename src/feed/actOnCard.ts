import type { History } from 'history';
import { selectEntity } from '#/core/entities/entitySelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { cardThunks } from './cardCommands';
import { isCardOpen } from './cardPath';
import { guardCard } from './guardCard';
import type { Card } from './records';

/** Runs a command that may end a card's time. From the page of a card that is gone it leads home. */
export function actOnCard(
  card: Card,
  history: History,
  command: Command<Promise<unknown>>,
): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    // Several cards may stand for the same thing, and so share an address.
    const isOther = ![null, card.id].includes(getState().todo.cardId);
    const isDone = await dispatch(guardCard(card.id, command));
    const isGone = !selectEntity(getState(), 'cards', card.id);
    if (isDone && isGone && !isOther && isCardOpen(card, history.location.pathname)) {
      const home = appRoutes.genPath('app.toDo');
      // Back then leads to the feed, too.
      history.replace(home);
      history.push(home);
    }
    return isDone;
  };
}

/** Dismisses a card once something else has gone well. */
export function dismissCard(
  card: Card,
  history: History,
  before: Command<Promise<unknown>>,
): Command<Promise<boolean>> {
  return actOnCard(card, history, async (dispatch) => {
    await dispatch(before);
    await dispatch(cardThunks.dismissCard(card.id));
  });
}
