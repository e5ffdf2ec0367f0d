import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { tellFailure } from './tellFailure';

/** Deletes what stands at an address, unless a colleague has done so already. Says why it fails. */
export function deleteRecord(url: string): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      await forChanges(APIcall).del({ url, token: true, preventShowError: true });
    } catch (error) {
      if (isHttpFailure(error) && error.status === 404) return;
      dispatch(tellFailure('label.error', error));
      throw error;
    }
  };
}
