/*
 * Shows the chat room of an approval's channel, or a notice with the reason when the approval has
 * no channel.
 */
import { ChatRoom } from '#/chat/room/ChatRoom';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { useIntl } from '#/i18n/useIntl';
import detail from '../frame/detail.module.css';
import type { Task } from '../records';

interface ApprovalConversationProps {
  readonly task: Task;
  readonly isActive: boolean;
}

/** What was said about what is asked for. */
export function ApprovalConversation({
  task: { channel, id },
  isActive,
}: ApprovalConversationProps) {
  const { formatMessage } = useIntl();
  if (!channel) {
    return (
      <div className={detail.page}>
        <NoticeMessage
          header={formatMessage({ id: 'ui.cases.no_channel' })}
          content={formatMessage({ id: 'ui.cases.no_channel_why' })}
        />
      </div>
    );
  }
  // The key ties the room to its channel: another channel mounts a new room, so no component state
  // is carried over from the last conversation.
  return (
    <ChatRoom
      key={channel}
      active={isActive}
      channelId={channel}
      caseTaskId={id}
      disableHeader
      isApprovalConversation
    />
  );
}
