import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { tellFailure } from './tellFailure';

/** Ends something on the server, unless it is gone already: by a colleague, or by a press whose answer got lost. Says why it fails. */
export function unlessGone(
  end: (APIcall: ReturnType<typeof forChanges>) => Promise<unknown>,
): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      await end(forChanges(APIcall));
    } catch (error) {
      if (isHttpFailure(error) && error.status === 404) return;
      dispatch(tellFailure('label.error', error));
      throw error;
    }
  };
}
