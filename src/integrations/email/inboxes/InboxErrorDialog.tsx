/*
 * Shows the errors that the store holds for the inbox form, each as a reason in a list. Both
 * buttons answer by dispatching an action, so whether it is open stays in the store and not here.
 */
import { useState } from 'react';
import { findReason } from '#/backend/http/describeFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { createKeys } from '#/lumeno/createKeys';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { inboxActions } from '../inboxActions';

/** Why the server has refused an inbox. The form behind it keeps what was typed. */
export function InboxErrorDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({ inboxes }) => inboxes.isEmailFormErrors);
  const errors = useAppSelector(({ inboxes }) => inboxes.showEmailFormErrors);
  // They may have come when nobody was here any more.
  const [earlierErrors] = useState(errors);
  // An error without a known reason becomes an empty string, which keeps the list as long as the
  // errors.
  const reasons = errors.map((error) => findReason(error) ?? '');
  const keys = createKeys(reasons);
  // Compares the arrays by identity: those present at mounting stay hidden, while a new array
  // opens the dialog even if it says the same.
  return (
    <ConfirmDialog
      open={isOpen && errors !== earlierErrors}
      header={formatMessage({ id: 'console.inboxes.error_title' })}
      content={
        <ul>
          {reasons.map((reason, index) => (
            <li key={keys[index]}>{reason}</li>
          ))}
        </ul>
      }
      confirmButton={formatMessage({ id: 'console.inboxes.edit_settings' })}
      onConfirm={() => dispatch(inboxActions.confirmEmailInboxErrors())}
      onCancel={() => dispatch(inboxActions.cancelEmailInboxErrors())}
    />
  );
}
