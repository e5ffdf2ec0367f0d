import { tellOddAnswer } from '#/backend/toasts/tellOddAnswer';
import type { Command } from '#/core/store/command';
import { cardActions } from './cardActions';

/**
 * Runs a command for a card, which shows itself as busy meanwhile and takes no second one. Tells whether it went well;
 * why it didn't, people have heard by then.
 */
export function guardCard(
  cardId: number,
  command: Command<Promise<unknown>>,
): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (getState().todo.cardsState[cardId]?.isDoingAction) return false;
    dispatch(cardActions.actionStart(cardId));
    try {
      await dispatch(command);
      dispatch(cardActions.actionEnd(cardId));
      return true;
    } catch (error) {
      dispatch(cardActions.actionEnd(cardId, String(error)));
      dispatch(tellOddAnswer(error));
      return false;
    }
  };
}
