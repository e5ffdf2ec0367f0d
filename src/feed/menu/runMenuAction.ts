/*
 * Turns the name of a menu action into something done to a card. `runMenuAction` looks up the
 * handler, asks its question if it has one, and sends the handler's command through `actOnCard`.
 * The promise gives false if the person says no, and otherwise the answer of `actOnCard`.
 */
import type { History } from 'history';
import { askToConfirm, type Question } from '#/backend/shells/askToConfirm';
import { appUIActions } from '#/core/appUI/appUIActions';
import type { Command } from '#/core/store/command';
import { PROGRESS_STATES } from '#/onboarding/records';
import { actOnCard } from '../actOnCard';
import { cardThunks } from '../cardCommands';
import type { Card } from '../records';
import type { CardMenuAction } from './cardMenuItems';

interface MenuHandler {
  /** Asked first, where there is no way back. */
  readonly question?: Question;
  /**
   * Returns the command instead of dispatching it, so that `runMenuAction` can wrap it in
   * `actOnCard`.
   */
  readonly run: (card: Card) => Command<Promise<unknown>>;
}

/**
 * One handler for CANCEL and TERMINATE, so a change of its question or command affects both.
 */
const CANCEL_PROCESS: MenuHandler = {
  question: {
    text: 'message.cancel_workflow_warning',
    title: 'message.cancel_workflow_warning_title',
    content: 'message.cancel_workflow_warning_content',
    agree: 'label.proceed',
  },
  run: ({ id }) => cardThunks.cancelCard(id),
};

/**
 * The `Record` type demands a handler for each action, so a new one without a handler does not
 * compile.
 */
const HANDLERS: Readonly<Record<CardMenuAction, MenuHandler>> = {
  CANCEL: CANCEL_PROCESS,
  TERMINATE: CANCEL_PROCESS,
  CANCEL_REQUEST: {
    question: { text: 'message.cancel_request_warning_content' },
    // The same command as in `CANCEL_PROCESS`, but with a question of its own that sets neither
    // title nor button label.
    run: ({ id }) => cardThunks.cancelCard(id),
  },
  DELEGATE: {
    // Opens the dialog in which the rest happens.
    run:
      ({ id, business_obj_owner: owner }) =>
      async (dispatch) =>
        dispatch(appUIActions.openDelegateCardSelector(id, owner ?? null)),
  },
  DISMISS: { run: ({ id }) => cardThunks.dismissCard(id) },
  MARK_COMPLETED: { run: ({ id }) => cardThunks.markTodoStateAs(id, PROGRESS_STATES.COMPLETE) },
  NUDGE: { run: ({ id }) => cardThunks.nudgeCard(id) },
  SNOOZE: {
    question: {
      text: 'message.snoozing_this_ticket_will_remove_it_from_your_homefeed',
      agree: 'label.ok',
    },
    run: ({ id }) => cardThunks.snoozeCard(id),
  },
  UNSUBSCRIBE: {
    question: {
      text: 'message.unsubscribe_confirmation',
      title: 'label.unsubscribe',
      agree: 'label.ok',
    },
    // Sends 0 for an owner or a task id that the card does not have.
    run: ({ id, owner, object_id: taskId }) =>
      cardThunks.unsubscribeCard(id, owner ?? 0, taskId ?? 0),
  },
};

/** Does what an entry of a card's menu says, if the person means it. Tells whether it was done. */
export function runMenuAction(
  action: CardMenuAction,
  card: Card,
  history: History,
): Command<Promise<boolean>> {
  return async (dispatch) => {
    const { question, run } = HANDLERS[action];
    // Must come before `run`: after a no, the command is not even built and `actOnCard` is not
    // reached. Actions without a question, such as NUDGE, go straight on.
    if (question && !(await askToConfirm(question))) return false;
    return dispatch(actOnCard(card, history, run(card)));
  };
}
