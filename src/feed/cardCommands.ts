import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { cardActions } from './cardActions';
import { feedThunks } from './feedCommands';
import type { Card, CardButton, SurveyReference } from './records';

type CardAction =
  | 'cancelCard'
  | 'confirmCard'
  | 'dismissCard'
  | 'followCard'
  | 'nudgeCard'
  | 'snoozeCard'
  | 'submitFeedback';

export interface SurveyAnswer extends SurveyReference {
  /** 0 and the empty text are answers, too. */
  readonly choice?: string | number | null;
  readonly action?: string;
}

/** What people do about a card. Each command rejects when the server refuses, and then nothing has changed. */
export const cardThunks = {
  ...feedThunks,

  dismissCard:
    (cardId: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(postToCard('dismissCard', cardId));
      dispatch(cardActions.dismissCardSuccess(cardId));
    },
  followCard: postAndStore('followCard', cardActions.followCardSuccess),
  snoozeCard: postAndStore('snoozeCard', cardActions.snoozeCardSuccess),
  nudgeCard: postAndStore('nudgeCard', cardActions.nudgeCardSuccess),
  cancelCard: postAndStore('cancelCard', cardActions.cancelCardSuccess),

  deleteCard:
    (cardId: number): Command<Promise<number>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCards.cards.instance', { cardID: cardId });
      await forChanges(APIcall).del({ url, token: true });
      dispatch(cardActions.deleteCardSuccess(cardId));
      return cardId;
    },

  /** A confirmed card has done its work, and is dismissed. */
  confirmCard:
    (cardId: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(postToCard('confirmCard', cardId));
      dispatch(cardActions.confirmCardSuccess(cardId));
      await dispatch(cardThunks.dismissCard(cardId));
    },

  /** Takes a subscriber off the card's task. */
  unsubscribeCard:
    (cardId: number, subscriber: number, taskId: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.unsubscribe', { taskPK: taskId });
      await forChanges(APIcall).post({ url, data: { subscribers: [subscriber] }, token: true });
      if (selectEntity(getState(), 'cards', cardId)) {
        dispatch(cardActions.unsubscribeCardSuccess(cardId));
      }
    },

  cancelRequestCard:
    (cardId: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const taskPK = selectEntity(getState(), 'cards', cardId)?.object_id ?? 0;
      const url = apiEndpoints.genPath('task.tasks.instance.cancelRequest', { taskPK });
      await forChanges(APIcall).post({ url, token: true });
      dispatch(cardActions.cancelRequestCardSuccess(cardId));
    },

  /** Moves an onboarding activity on. The card changes once the server says so. */
  markTodoStateAs:
    (cardId: number, state: string): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const progessID = selectEntity(getState(), 'cards', cardId)?.object_id ?? 0;
      const url = apiEndpoints.genPath('qvrTodo.progress.instance.changeState', { progessID });
      const call = forChanges(APIcall).post<{ state?: string } | null>({
        url,
        data: { state },
        token: true,
      });
      const { body: progress } = await call;
      const card = selectEntity(getState(), 'cards', cardId);
      if (card && progress?.state === state) dispatch(cardActions.cardUpdate({ ...card, state }));
    },

  /** Hands an onboarding activity to somebody else. The changed card is pushed. */
  delegateTask:
    (cardId: number, userId: number): Command<Promise<void>> =>
    async (_dispatch, getState, { APIcall }) => {
      const card = selectEntity(getState(), 'cards', cardId);
      if (!card) throw new Error('Card not found');
      const progessID = card.object_id ?? 0;
      const url = apiEndpoints.genPath('qvrTodo.progress.instance.assignToDelegate', { progessID });
      await forChanges(APIcall).post({ url, data: { assigned_user: userId }, token: true });
    },

  answerSurvey:
    (answer: SurveyAnswer): Command<Promise<void>> =>
    async (dispatch) => {
      const { card_id: cardId, choice } = answer;
      if (!cardId) throw new Error('parameter card_id is required to answer a survey');
      if (choice == null) throw new Error('parameter choice is required to answer a survey');
      const { action, conversation_id, faq_eid, survey_identifier, task_id, user_id } = answer;
      await dispatch(
        postToCard('submitFeedback', cardId, {
          action,
          card_id: cardId,
          choice,
          conversation_id,
          faq_eid,
          survey_identifier,
          task_id,
          user_id,
        }),
      );
    },

  answerAnnouncementSurvey:
    (cardId: number, { button_text, survey_identifier }: CardButton): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(
        postToCard('submitFeedback', cardId, { choice: button_text, survey_identifier }),
      );
    },
};

function postToCard(
  action: CardAction,
  cardID: number | string,
  data?: object,
): Command<Promise<HttpResponse<Card>>> {
  return (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrCards.${action}`, { cardID });
    return forChanges(APIcall).post<Card>({ url, data, token: true });
  };
}

/** For what the server answers with the changed card. */
function postAndStore(action: CardAction, createAction: (card: Card) => { readonly type: string }) {
  return (cardId: number): Command<Promise<Card>> =>
    async (dispatch, getState, { APIcall }) => {
      const card = await readChanged(APIcall, await dispatch(postToCard(action, cardId)), {
        url: apiEndpoints.genPath('qvrCards.cards.instance', { cardID: cardId }),
        known: () => selectEntity(getState(), 'cards', cardId),
      });
      dispatch(createAction(card));
      return card;
    };
}
