import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { toastActions } from './toastActions';

/** For commands whose failed calls the client has told of. It knows nothing of an answer that isn't what was asked for. */
export function tellOddAnswer(error: unknown): Command {
  return (dispatch) => {
    if (isHttpFailure(error)) return;
    const title = formatMessage({ id: 'label.error' });
    dispatch(toastActions.error({ title, message: formatMessage({ id: 'ui.failure.later' }) }));
  };
}
