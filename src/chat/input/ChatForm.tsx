import { throttle } from 'es-toolkit/function';
import { memo, useEffect, useMemo, useRef, type ChangeEvent, type KeyboardEvent } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useListenAtOnce } from '#/core/store/useListenAtOnce';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { isComposingWord } from '#/ui/kit/isComposingWord';
import { TextArea } from '#/ui/kit/TextArea';
import { chatFrameThunks, type ConversationTarget } from '../chatFrameCommands';
import { getChannelMessages } from '../chatMessageSelectors';
import { selectAuthorId } from '../impersonation/impersonationCommands';
import { AttachmentPreview } from './AttachmentPreview';
import { AttachMenu } from './AttachMenu';
import styles from './ChatForm.module.css';
import { draftStore, useDraft } from './drafts';
import { SendButton } from './SendButton';
import { addSent } from './sentTexts';
import { LONGEST_TEXT, splitText } from './splitText';
import { useArrivedAttachment } from './useArrivedAttachment';
import { useAttachment } from './useAttachment';
import { useFocusAtEnd } from './useFocusAtEnd';
import { useSentTexts } from './useSentTexts';

export interface ChatFormProps {
  readonly target: ConversationTarget;
  /** What is written here is kept under this name. */
  readonly draftKey: string;
  /** While there is no connection people may go on writing. */
  readonly canSend: boolean;
  /** Nobody can write here any more. */
  readonly disabled: boolean;
  readonly takesFocus: boolean;
}

const TYPING_PAUSE = 400;

/** Where people write. A text leaves the box when it is sent, and comes back when it has got lost on the way. */
export const ChatForm = memo(function ChatForm(props: ChatFormProps) {
  const { target, draftKey, canSend, disabled, takesFocus } = props;
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const textArea = useRef<HTMLTextAreaElement>(null);
  const { attachment, isBusy, sent, text } = useDraft(draftKey);
  const files = useAttachment(draftKey, target.channelId);
  const tellTyping = useTypingSignal(target);
  useSentTexts(draftKey, sent);
  useArrivedAttachment(target.channelId, attachment, files.remove);
  useFocusAtEnd(textArea, takesFocus);
  useListenAtOnce(draftKey);

  const isFileReady = attachment !== undefined && !isBusy;
  const isSendable = canSend && !disabled && (isFileReady || text.trim() !== '');
  const goOnWriting = () => {
    if (takesFocus) textArea.current?.focus();
  };
  const handleFile = async (file: File, isFromCamera: boolean) => {
    await files.choose(file, isFromCamera);
    goOnWriting();
  };
  const handleRemove = () => {
    files.remove();
    goOnWriting();
  };
  const handleSend = () => {
    textArea.current?.focus();
    if (!isSendable) return;
    if (isFileReady) {
      void files.send();
      return;
    }
    tellTyping.cancel();
    dispatch(sendText(target, draftKey, text));
  };
  const handleChange = ({ target: { value } }: ChangeEvent<HTMLTextAreaElement>) => {
    draftStore.change(draftKey, (draft) => ({
      text: value,
      sent: { ...draft.sent, returned: [] },
    }));
    if (canSend) tellTyping();
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || event.shiftKey || isComposingWord(event)) return;
    event.preventDefault();
    if (!event.repeat) handleSend();
  };

  const hints = [
    ...(sent.returned.length > 0 ? (['ui.chat.not_sent'] as const) : []),
    ...(text.length >= LONGEST_TEXT ? (['ui.chat.text_full'] as const) : []),
  ];

  return (
    <div data-component="ChatForm" className={styles.form}>
      {attachment && (
        <AttachmentPreview attachment={attachment} isBusy={isBusy} onRemove={handleRemove} />
      )}
      <div className={styles.bar}>
        {/* A second file would take the place of the first. */}
        {!attachment && (
          <AttachMenu
            accept={files.accept}
            isLoading={isBusy}
            disabled={disabled}
            isSupportChannel={target.channelType === 'tellwyn'}
            onFile={(file, isFromCamera) => void handleFile(file, isFromCamera)}
          />
        )}
        <TextArea
          ref={textArea}
          data-focus-home
          growing
          rows={1}
          maxLength={LONGEST_TEXT}
          className={styles.text}
          aria-label={formatMessage({ id: 'label.send_message' })}
          placeholder={formatMessage({
            id: canSend ? 'label.send_message' : 'label.connecting',
          })}
          disabled={disabled}
          value={text}
          onChange={handleChange}
          onKeyDown={handleKeyDown}
        />
        <SendButton disabled={!isSendable} onClick={handleSend} />
      </div>
      <output className={styles.hint}>{hints.map((id) => formatMessage({ id })).join(' ')}</output>
    </div>
  );
});

function sendText(target: ConversationTarget, draftKey: string, text: string): Command {
  return (dispatch, getState) => {
    const { channelId } = target;
    const messages = getChannelMessages(getState(), channelId) ?? [];
    const origin = { channelId, userId: selectAuthorId(getState()) };
    for (const message of splitText(text)) {
      dispatch(chatFrameThunks.sendMessage(target, { message }));
      draftStore.change(draftKey, ({ sent }) => ({
        text: '',
        sent: addSent(sent, message, messages, origin),
      }));
    }
  };
}

/** Lets the others see that somebody writes. */
function useTypingSignal({ channelId, channelType }: ConversationTarget) {
  const dispatch = useAppDispatch();
  const currentUserID = useAppSelector(getCurrentUserId);
  const signal = useMemo(() => {
    const typing = { channelID: channelId, channelType, currentUserID };
    return throttle(() => dispatch(chatFrameThunks.sendUserTyping(typing)), TYPING_PAUSE);
  }, [channelId, channelType, currentUserID, dispatch]);
  useEffect(() => signal.cancel, [signal]);
  return signal;
}
