import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import { describeFailure } from '../http/describeFailure';
import { toastActions } from './toastActions';

/** Says why a call has failed: `dispatch(tellFailure('ui.cart.add_failed', error))` */
export const tellFailure = (title: MessageId, error: unknown) =>
  toastActions.error({ title: formatMessage({ id: title }), message: describeFailure(error) });
