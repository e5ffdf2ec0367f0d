import type { History } from 'history';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { cardThunks } from './cardCommands';
import { isCardOpen } from './cardPath';
import { guardCard } from './guardCard';
import type { Card } from './records';

/** Dismisses a card once something else has gone well, and leads home from its page, which there is no longer. */
export function dismissCard(
  card: Card,
  history: History,
  before?: Command<Promise<unknown>>,
): Command<Promise<boolean>> {
  return async (dispatch) => {
    const isDone = await dispatch(
      guardCard(card.id, async () => {
        if (before) await dispatch(before);
        await dispatch(cardThunks.dismissCard(card.id));
      }),
    );
    if (isDone && isCardOpen(card, history.location.pathname)) {
      const home = appRoutes.genPath('app.toDo');
      // Back then leads to the feed, too.
      history.replace(home);
      history.push(home);
    }
    return isDone;
  };
}
