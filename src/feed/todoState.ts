import { tableReducer } from '#/core/store/tableReducer';

interface CardUiState {
  readonly isOpen?: boolean;
  readonly isDoingAction?: boolean;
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
  readonly isLoaded: boolean;
  readonly isLoading: boolean;
  readonly isLoadingCard: boolean;
  readonly pagination: { readonly next?: string | null; readonly prev?: string | null };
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
  isLoaded: false,
  isLoading: false,
  isLoadingCard: false,
  pagination: {},
};

export const todoReducer = tableReducer<TodoState>(INITIAL, {});
