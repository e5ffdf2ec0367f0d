import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

/** Says why a report could not be made. People have heard of calls that failed from the client. */
export function tellReportFailure(error: unknown): Command {
  return (dispatch) => {
    if (isHttpFailure(error)) return;
    const message = describeReportFailure(error, 'label.error_label');
    dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
  };
}

/** Why a report could not be made, or other words where nobody says so. */
export function describeReportFailure(error: unknown, otherwise: MessageId): string {
  const hasReason = error instanceof Error && error.message !== '';
  return hasReason ? describeFailure(error) : formatMessage({ id: otherwise });
}
