/*
 * Asks before an inbox is deleted and then runs the thunk with the ids of both the inbox and its
 * credential. Success closes the question; a failure has the parent load the list again and leaves
 * the question open for another try.
 */
import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { inboxThunks } from '../inboxCommands';
import type { ListedInbox } from './AgentInboxTable';

interface DeleteInboxQuestionProps {
  readonly inbox: ListedInbox;
  /** Some of it may be gone. */
  readonly onFailed: () => void;
  readonly onClose: () => void;
}

export function DeleteInboxQuestion({ inbox, onFailed, onClose }: DeleteInboxQuestionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);
  // A credential that doesn't say whether it is primary counts as one that isn't.
  const { email_type, id, is_primary = false, name } = inbox.credential;
  const remove = async () => {
    setBusy(true);
    try {
      await dispatch(inboxThunks.deleteInbox(inbox.id, id, is_primary, email_type === 'GMAIL'));
      onClose();
    } catch (error) {
      passOver(error);
      onFailed();
      // Reset after a failure alone: after success onClose has the parent take the dialog away.
      setBusy(false);
    }
  };
  return (
    <ConfirmDialog
      open
      negative
      header={formatMessage({ id: 'console.common.delete_name' }, { name })}
      content={formatMessage({ id: 'console.inboxes.delete_question' })}
      confirmButton={formatMessage({ id: 'label.delete' })}
      loading={isBusy}
      onConfirm={() => void remove()}
      onCancel={onClose}
    />
  );
}
