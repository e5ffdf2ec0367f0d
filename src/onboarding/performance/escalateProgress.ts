import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { performanceThunks } from '../performanceCommands';

/** Reminds somebody's manager, and says what was done. Of a failure people hear from the client. */
export function escalateProgress(userID: number): Command<Promise<void>> {
  return async (dispatch) => {
    const { result } = await dispatch(performanceThunks.escalateProgressByUser(userID));
    const title = formatMessage({ id: 'label.success' });
    dispatch(toastActions.success({ title, message: result }));
  };
}
