import { ACTION_TYPES } from '#/core/actionTypes';
import type { FilterSection } from '#/core/store/filterSections';
import type { Card } from './records';

export interface Pagination {
  readonly next?: string | null;
  readonly prev?: string | null;
  /** How many cards had left the feed when the page was asked for. */
  readonly goneBefore?: number;
  /** The card at the end of the page, and all that were held then, to see which of them fall behind it. */
  readonly last?: Card;
  readonly held?: readonly Card[];
}

/** What each action changes stands in `todoState.ts`, and for the cards themselves in the rules of the entities. */
export const cardActions = {
  loadCardsStart: () => ({ type: ACTION_TYPES.LOAD_CARDS }),
  loadCardsSuccess: (cards: readonly Card[], pagination: Pagination, reset = false) => ({
    type: ACTION_TYPES.LOAD_CARDS_SUCCESS,
    cards,
    pagination,
    reset,
  }),
  loadCardsFailure: (error: string) => ({ type: ACTION_TYPES.LOAD_CARDS_FAIL, error }),

  loadCardByIdStart: () => ({ type: ACTION_TYPES.LOAD_CARD_BY_ID_START }),
  loadCardByIdSuccess: (card: Card) => ({ type: ACTION_TYPES.LOAD_CARD_BY_ID_SUCCESS, card }),
  loadCardByIdFailure: (error: unknown) => ({ type: ACTION_TYPES.LOAD_CARD_BY_ID_FAIL, error }),

  loadCardByTypeAndAnnouncementIdStart: () => ({
    type: ACTION_TYPES.LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_START,
  }),
  loadCardByTypeAndAnnouncementIdSuccess: (card: Card) => ({
    type: ACTION_TYPES.LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_SUCCESS,
    card,
  }),
  loadCardByTypeAndAnnouncementIdFailure: (error: unknown) => ({
    type: ACTION_TYPES.LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_FAIL,
    error,
  }),

  dismissCardSuccess: (cardId: number) => ({ type: ACTION_TYPES.DISMISS_CARD_SUCCESS, cardId }),
  nudgeCardSuccess: (card: Card) => ({ type: ACTION_TYPES.NUDGE_CARD_SUCCESS, card }),
  followCardSuccess: (card: Card) => ({ type: ACTION_TYPES.FOLLOW_CARD_SUCCESS, card }),
  snoozeCardSuccess: (card: Card) => ({ type: ACTION_TYPES.SNOOZE_CARD_SUCCESS, card }),
  unsubscribeCardSuccess: (cardId: number) => ({
    type: ACTION_TYPES.UNSUBSCRIBE_CARD_SUCCESS,
    cardId,
  }),
  cancelCardSuccess: (card: Card) => ({ type: ACTION_TYPES.CANCEL_CARD_SUCCESS, card }),
  deleteCardSuccess: (cardId: number) => ({ type: ACTION_TYPES.DELETE_CARD_SUCCESS, cardId }),
  confirmCardSuccess: (cardId: number) => ({ type: ACTION_TYPES.CONFIRM_CARD_SUCCESS, cardId }),
  cancelRequestCardSuccess: (cardId: number) => ({
    type: ACTION_TYPES.CANCEL_REQUEST_SUCCESS,
    cardId,
  }),
  cardUpdate: (card: Card) => ({ type: ACTION_TYPES.SINGLE_CARD_UPDATE, card }),

  toggleCardIsOpen: (cardId: number) => ({ type: ACTION_TYPES.CARD_TOGGLE_CARD_OPEN, cardId }),
  actionStart: (cardId: number) => ({ type: ACTION_TYPES.CARD_ACTION_START, cardId }),
  actionEnd: (cardId: number, error: string | null = null) => ({
    type: ACTION_TYPES.CARD_ACTION_END,
    cardId,
    error,
  }),
  resetCardsState: () => ({ type: ACTION_TYPES.RESET_CARDS_STATE }),

  updateHomeFilter: (homeFilters: readonly FilterSection[]) => ({
    type: ACTION_TYPES.HOME_FILTER_UPDATE,
    homeFilters,
  }),
};
