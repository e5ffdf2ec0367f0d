import { tableReducer } from '#/core/store/tableReducer';
import type { errorsApiActions } from './errorsApiActions';
import type { ApiFieldError } from './records';

/** What the server found wrong with the fields of the last refused call to each address. */
export interface ErrorsApiState {
  readonly errors: readonly ApiFieldError[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly errorsApi: ErrorsApiState;
  }
}

const INITIAL: ErrorsApiState = { errors: [] };

export const errorsApiReducer = tableReducer<ErrorsApiState, typeof errorsApiActions>(INITIAL, {
  SET_ERRORS: (state, { errors }) => {
    const [first] = errors;
    if (first) state.errors = [...state.errors.filter(({ id }) => id !== first.id), ...errors];
  },
  RESET_ERRORS: (state, { errorId }) => {
    if (state.errors.some(({ id }) => id === errorId)) {
      state.errors = state.errors.filter(({ id }) => id !== errorId);
    }
  },
  FORCE_RESET_ERRORS: () => INITIAL,
});
