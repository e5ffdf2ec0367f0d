/*
 * Offers two buttons, each opening a dialog of its own over the task. One piece of state says
 * which dialog is open, and the approval follows from it: it is withdrawn while the wish is open
 * and given otherwise. The fields are named after the block's id: -0 for the wish, -1 for the
 * text, -2 for the approval. When a submission is refused, the open dialog closes.
 */
import { useEffect, useState } from 'react';
import { ChatMessage } from '#/chat/message/ChatMessage';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { UserPicture } from '#/people/avatars/UserPicture';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { PickTile } from '../PickTile';
import { CommentDialog } from './CommentDialog';
import type { editCommentDefinition } from './inputDefinitions';
import styles from './inputs.module.css';

/**
 * Lets somebody look over what a new colleague says of themselves: approve it as it is, ask for another text, or write
 * it anew. Its three fields hold the wish, the text, and whether it is approved.
 */
export function EditCommentBlock({
  id,
  askToReviseButtonText,
  editCommentButtonText,
  modalButtonText,
  modalChatImage,
  modalChatText,
  modalTitle,
  placeholderAskEditTextModal,
}: BlockProps<typeof editCommentDefinition>) {
  const { formatMessage } = useIntl();
  // Holds one value for both dialogs, so they can't be open together. Undefined means that neither
  // is.
  const [opened, setOpened] = useState<'wish' | 'text'>();
  // Falls back to the signed-in person when the workflow has nobody it was requested for.
  const person = useAppSelector((state) => getRequestedForUser(state) ?? getCurrentUser(state));
  // The wish dialog shows this same text as its subject, so changes made in the other dialog
  // appear there.
  const text = useStoreField(`${id}-1`).input.value;
  const { onChange: approve } = useStoreField(`${id}-2`).input;
  // Whoever asks for another text doesn't approve this one.
  const isApproved = opened !== 'wish';
  // Runs on the first drawing too, so the field holds true even if no button is ever pressed.
  // Opening the wish writes false, and closing it writes true again.
  useEffect(() => approve(isApproved), [approve, isApproved]);

  // Counts as refused once loading is over while setEntryDone still holds. During loading it is
  // false, so a second refusal is seen as a new change.
  const isRefused = useAppSelector(
    ({ workflowState }) => workflowState.sessionId.setEntryDone && !workflowState.loading,
  );
  // Starts from the present state, so a refusal from before this block appeared closes nothing.
  const [wasRefused, setWasRefused] = useState(isRefused);
  // Compares with the last drawing and sets state right away, which lets React draw again before
  // the old dialog is shown. Without the comparison this would loop, and a dialog could not be
  // opened again after a refusal.
  if (isRefused !== wasRefused) {
    setWasRefused(isRefused);
    // The reason stands on the task, below the dialog.
    if (isRefused) setOpened(undefined);
  }
  // Both dialogs share these; what differs is the field, its label and the subject.
  const dialog = {
    title: modalTitle,
    action: modalButtonText,
    onClose: () => setOpened(undefined),
  };
  return (
    <BlockFrame className={styles.comment}>
      <PickTile
        aria-haspopup="dialog"
        data-test-id="ask-to-revise-intro-button"
        onClick={() => setOpened('wish')}
      >
        {askToReviseButtonText}
      </PickTile>
      <PickTile aria-haspopup="dialog" onClick={() => setOpened('text')}>
        {editCommentButtonText}
      </PickTile>
      <CommentDialog
        {...dialog}
        open={opened === 'wish'}
        name={`${id}-0`}
        label={askToReviseButtonText}
        placeholder={placeholderAskEditTextModal}
      >
        <ChatMessage
          messageText={
            typeof text === 'string' && text ? text : formatMessage({ id: 'ui.workflow.no_intro' })
          }
          userId={person?.id}
          isFirstMessage
          isLastMessage
        />
      </CommentDialog>
      <CommentDialog
        {...dialog}
        open={opened === 'text'}
        name={`${id}-1`}
        label={editCommentButtonText}
      >
        <ChatMessage
          messageText={modalChatText}
          avatarUrl={modalChatImage || undefined}
          isTellwyn
          isFirstMessage
          isLastMessage
        />
        <h3 className={styles.person}>
          <UserPicture user={person} />
          {formatMessage({ id: 'ui.workflow.intro_of' }, { name: person?.full_name ?? '' })}
        </h3>
      </CommentDialog>
    </BlockFrame>
  );
}
