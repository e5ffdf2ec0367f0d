/*
 * Shows a dialog whose open state lives in the store, so that whatever refuses a conversion can
 * open it without a handle on this component. Both ways of closing go through the same action.
 */
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { faqAdminActions } from '../faqAdminActions';

/** Says why a question can't become an article: its answers are for different people. */
export function FaqKbArticleWarning() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The store may have no entry for the dialog yet, which counts as closed.
  const isOpen = useAppSelector((state) => state.adminFaqs.faqAsKbIsDisabledModal?.isOpen ?? false);
  const close = () => dispatch(faqAdminActions.closeFAQasKBisDisabledModal());
  // It tells of this question only.
  useEffect(
    () => () => {
      // Runs on unmount. Otherwise the flag would stay set in the store, and the dialog would
      // greet the next question.
      dispatch(faqAdminActions.closeFAQasKBisDisabledModal());
    },
    [dispatch],
  );
  return (
    <Dialog
      open={isOpen}
      onClose={close}
      header={formatMessage({ id: 'console.matching.convert_refused' })}
      closeButton={null}
      actions={
        <Button primary onClick={close}>
          {formatMessage({ id: 'label.ok' })}
        </Button>
      }
    >
      {formatMessage({ id: 'console.matching.convert_refused_hint' })}
    </Dialog>
  );
}
