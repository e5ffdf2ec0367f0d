import { useEffect, useId, useMemo } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser, getCurrentUserId } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import { classNames } from '#/ui/kit/classNames';
import { draftStore } from '../input/drafts';
import { ImpersonationBar } from '../impersonation/ImpersonationBar';
import { selectAuthorId } from '../impersonation/impersonationCommands';
import { ConversationFeed } from '../message/ConversationFeed';
import { CHANNEL_TYPES } from '../records';
import styles from './ChatRoom.module.css';
import { ConversationBeginning } from './ConversationBeginning';
import { ConversationScroll } from './ConversationScroll';
import { isAtDesk } from './focusAnswer';
import { OlderNotice } from './OlderNotice';
import { RoomAnswer } from './RoomAnswer';
import { RoomHeader } from './RoomHeader';
import { RoomNotices } from './RoomNotices';
import type { ChatRoomProps } from './roomProps';
import { useAnswerFocus } from './useAnswerFocus';
import { useConversation } from './useConversation';
import { useOlderMessages } from './useOlderMessages';
import { useReadMarks } from './useReadMarks';
import { useRoomMessages } from './useRoomMessages';

/**
 * Where people talk with each other, and with the virtual agent. Another conversation is another room: give it a `key`.
 *
 * `<ChatRoom key={userId} withUserId={userId} active />`
 */
export function ChatRoom(props: ChatRoomProps) {
  const { caseTaskId, defaultMessage, inModal = false, isChannelAdmin = false } = props;
  const { isCaseMgmt, isChatAlive = true, supportChannelStart: isSupport = false } = props;
  const titleId = useId();
  const { channel, isConnected, isReady, type, ...opening } = useConversation(props);
  const channelId = channel?.id;
  const isDirect = type === CHANNEL_TYPES.DIRECT_CHANNEL;

  const currentUser = useAppSelector(getCurrentUser);
  const currentUserId = useAppSelector(getCurrentUserId);
  const authorId = useAppSelector(selectAuthorId);
  const isAgentOpen = useAppSelector(({ appUI }) => appUI.isTellwynOpened);
  const otherId = isDirect
    ? (props.withUserId ?? channel?.participants?.find((id) => id !== currentUserId))
    : undefined;
  const isOtherGone = useAppSelector((state) => getUserById(state, otherId)?.is_active === false);

  const { messages, last, newest, input } = useRoomMessages(channelId, inModal);
  const older = useOlderMessages(channelId, type, isChannelAdmin);

  const target = useMemo(
    () => ({ channelId: channelId ?? '', channelType: type, caseTaskId }),
    [caseTaskId, channelId, type],
  );
  const draftKey = `${currentUserId} ${isSupport ? 'agent' : channelId}`;
  const canPropose = isSupport || Boolean(channelId);
  useEffect(
    () => (defaultMessage && canPropose ? proposeText(draftKey, defaultMessage) : undefined),
    [canPropose, defaultMessage, draftKey],
  );

  const markAsRead = useReadMarks({
    target: channelId && !isChannelAdmin ? { ...target, isCaseMgmt } : undefined,
    newestId: newest?.id,
    isConnected,
    isInSight: Boolean(props.active || inModal),
  });
  const takesFocus = Boolean(props.active || inModal) && isAtDesk();
  const room = useAnswerFocus(input.kind, last?.id, takesFocus);

  return (
    <section
      ref={room}
      data-component="ChatRoom"
      aria-labelledby={props.disableHeader ? undefined : titleId}
      className={classNames('qvr-chat', inModal && 'modal', styles.room)}
    >
      {!props.disableHeader && (
        <RoomHeader titleId={titleId} room={props} channel={channel} otherId={otherId} />
      )}
      {isSupport && <ImpersonationBar />}
      <div className={styles.conversation}>
        <RoomNotices
          hasFailed={opening.hasFailed}
          failure={opening.failure}
          onTryAgain={opening.tryAgain}
          isConnected={isConnected}
          isWaiting={messages.length === 0 && !older.isKnown}
          isSupport={isSupport}
        />
        <ConversationScroll
          newestId={newest?.id}
          isNewestMine={newest?.user_id === authorId}
          isInFront={inModal || !isAgentOpen}
        >
          {isReady && older.isComplete && otherId !== undefined && (
            <ConversationBeginning userId={otherId} />
          )}
          {channelId && (isReady || messages.length > 0) && (
            <ConversationFeed
              key={channelId}
              channelId={channelId}
              channelType={type}
              messages={messages}
              currentUser={currentUser}
              inlineButtonActive={input.hasButtons && !isChannelAdmin}
              isCaseMgmt={isCaseMgmt}
              isScoped={type === CHANNEL_TYPES.SCOPED_CHANNEL}
              userDisabled={isOtherGone}
              noAvatarLinks={props.noAvatarLinks}
              onTopReached={older.onTopReached}
            />
          )}
        </ConversationScroll>
        <OlderNotice status={older.status} onTryAgain={older.load} />
      </div>
      {/* People begin to write at once, and send when the conversation is there. */}
      {(channelId || isSupport) && (isReady || !opening.hasFailed) && isChatAlive && (
        <RoomAnswer
          room={props}
          input={input}
          target={target}
          draftKey={draftKey}
          newest={last}
          canSend={isConnected && isReady}
          isOtherGone={isOtherGone}
          takesFocus={takesFocus}
          onAnswered={markAsRead}
        />
      )}
    </section>
  );
}

/**
 * Words that a link or code has brought go behind what the person has written. Gives the function that takes them out
 * again, unless somebody has made them their own.
 */
function proposeText(draftKey: string, proposal: string): (() => void) | undefined {
  const { text: written } = draftStore.get(draftKey);
  if (written.includes(proposal)) return undefined;
  draftStore.change(draftKey, () => ({ text: [written, proposal].filter(Boolean).join('\n') }));
  return () =>
    draftStore.change(draftKey, (draft) => {
      const isUntouched = `\n${draft.text}`.endsWith(`\n${proposal}`);
      if (!isUntouched || draft.sent.returned.includes(proposal)) return draft;
      return { text: draft.text.slice(0, -proposal.length).replace(/\n$/, '') };
    });
}
