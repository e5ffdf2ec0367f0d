import { memo } from 'react';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { CHANNEL_TYPES, type Channel } from '../records';
import { UnsubscribeButton } from '../subscribers/UnsubscribeButton';
import type { ChatRoomProps } from './roomProps';
import { RoomTitle } from './RoomTitle';

interface RoomHeaderProps {
  readonly titleId: string;
  readonly room: ChatRoomProps;
  readonly channel: Channel | undefined;
  /** The other one of two who talk. */
  readonly otherId: number | undefined;
}

/** Who or what the room is about. It stays as it is while messages come. */
export const RoomHeader = memo(function RoomHeader(props: RoomHeaderProps) {
  const { titleId, room, channel, otherId } = props;
  const title = (
    <>
      <RoomTitle
        id={titleId}
        channel={channel}
        otherId={otherId}
        // A link may name one of the agent's conversations.
        isSupport={room.supportChannelStart || channel?.type === CHANNEL_TYPES.SUPPORT_CHANNEL}
        customTitle={room.customChatTitle}
      />
      <UnsubscribeButton />
    </>
  );
  return (
    <BackTitleMenu noBack={room.inModal} customBackButton={room.customBackButton} title={title} />
  );
});
