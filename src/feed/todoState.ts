import type { Draft } from '@reduxjs/toolkit';
import { tableReducer } from '#/core/store/tableReducer';
import type { cardActions, Pagination } from './cardActions';
import { HIDDEN_STATES, type Card } from './records';

/** What goes on with a card on the screen. */
export interface CardUiState {
  /** Its menu is uncovered. */
  readonly isOpen?: boolean;
  readonly isDoingAction?: boolean;
  /** The last action on it failed. */
  readonly hasError?: boolean;
}

/** How the feed loads, and what goes on with each of its cards. */
export interface TodoState {
  /** The answer that refused the card last asked for; empty after one that came. */
  readonly cardError: { readonly status?: number };
  /** The card that the detail shows. */
  readonly cardId: number | null;
  readonly cardsState: Readonly<Record<number, CardUiState>>;
  readonly errorMsg: string;
  /** Cards that have left the feed since the page loaded. Each lets the ones that follow move up. */
  readonly goneCount: number;
  /** Which these were, the last to leave at the end. */
  readonly goneIds: readonly number[];
  readonly isLoaded: boolean;
  readonly isLoading: boolean;
  readonly isLoadingCard: boolean;
  readonly pagination: Pagination;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly todo: TodoState;
  }
}

const INITIAL: TodoState = {
  cardError: {},
  cardId: null,
  cardsState: {},
  errorMsg: '',
  goneCount: 0,
  goneIds: [],
  isLoaded: false,
  isLoading: false,
  isLoadingCard: false,
  pagination: {},
};

export const todoReducer = tableReducer<TodoState, typeof cardActions>(INITIAL, {
  LOAD_CARDS: (state) => {
    state.isLoaded = false;
    state.isLoading = true;
  },
  LOAD_CARDS_SUCCESS: (state, { pagination }) => {
    state.isLoaded = true;
    state.isLoading = false;
    state.errorMsg = '';
    state.pagination = pagination as Draft<Pagination>;
  },
  LOAD_CARDS_FAIL: (state, { error }) => {
    state.isLoaded = false;
    state.isLoading = false;
    state.errorMsg = error;
  },

  LOAD_CARD_BY_ID_START: (state) => {
    state.isLoadingCard = true;
  },
  LOAD_CARD_BY_ID_SUCCESS: (state) => {
    state.isLoadingCard = false;
    state.cardError = {};
  },
  LOAD_CARD_BY_ID_FAIL: (state, { error }) => refuseCard(state, error),
  LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_START: (state) => {
    state.isLoadingCard = true;
    state.cardId = null;
  },
  LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_SUCCESS: (state, { card }) => {
    state.cardId = card.id;
    state.isLoadingCard = false;
    state.cardError = {};
  },
  LOAD_CARD_BY_TYPE_AND_ANNOUNCEMENT_ID_FAIL: (state, { error }) => refuseCard(state, error),

  DISMISS_CARD_SUCCESS: (state, { cardId }) => dropCard(state, cardId),
  DELETE_CARD_SUCCESS: (state, { cardId }) => dropCard(state, cardId),
  UNSUBSCRIBE_CARD_SUCCESS: (state, { cardId }) => dropCard(state, cardId),
  CANCEL_CARD_SUCCESS: (state, { card }) => followCard(state, card),
  SNOOZE_CARD_SUCCESS: (state, { card }) => followCard(state, card),
  SINGLE_CARD_UPDATE: (state, { card }) => followCard(state, card),

  CARD_TOGGLE_CARD_OPEN: (state, { cardId }) => {
    const card = openEntry(state, cardId);
    card.isOpen = !card.isOpen;
  },
  CARD_ACTION_START: (state, { cardId }) => {
    openEntry(state, cardId).isDoingAction = true;
  },
  CARD_ACTION_END: (state, { cardId, error }) => {
    state.cardsState[cardId] = { isDoingAction: false, hasError: Boolean(error), isOpen: false };
  },
  RESET_CARDS_STATE: (state) => {
    state.cardsState = {};
  },
});

function openEntry({ cardsState }: Draft<TodoState>, cardId: number): Draft<CardUiState> {
  return (cardsState[cardId] ??= {});
}

function dropCard(state: Draft<TodoState>, cardId: number): void {
  noteGone(state, cardId);
  if (state.cardId === cardId) state.cardId = null;
}

function followCard(state: Draft<TodoState>, card: Card): void {
  if (HIDDEN_STATES.includes(card.state)) noteGone(state, card.id);
}

function noteGone(state: Draft<TodoState>, cardId: number): void {
  state.goneCount += 1;
  state.goneIds.push(cardId);
}

function refuseCard(state: Draft<TodoState>, error: unknown): void {
  const { response } = (error ?? {}) as { readonly response?: { readonly status?: number } };
  state.cardId = null;
  state.isLoadingCard = false;
  state.cardError = response ? { status: response.status } : {};
}
