import { toastActions } from '#/backend/toasts/toastActions';
import { formatMessage } from '#/i18n/formatMessage';

/** Says that a chosen file can't be drawn. */
export const tellNoPicture = () =>
  toastActions.error({
    title: formatMessage({ id: 'label.error' }),
    message: formatMessage({ id: 'console.desk.no_picture' }),
  });
