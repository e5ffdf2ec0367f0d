/*
 * Draws the loaded conversations of one type as a list and marks the open one. The channels come
 * from the store through a deferred value, so a render may briefly work with the previous list.
 * What the items share, the current moment and the rules for names, is read once here and handed
 * down.
 */
import { useDeferredValue } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { List } from '#/ui/kit/List';
import { getChannelsOfType } from '../channelSelectors';
import { CHANNEL_TYPES, type ListedChannelType } from '../records';
import { ChannelItem } from './ChannelItem';
import { findOtherPerson } from './channelLine';
import { selectSenderNames } from './listSettings';
import { useMinutes } from './useMinutes';

interface ChannelItemsProps {
  readonly channelType: ListedChannelType;
  /** The person or the channel whose conversation is open. */
  readonly openId?: number | string;
}

export function ChannelItems({ channelType, openId }: ChannelItemsProps) {
  const { formatMessage } = useIntl();
  // The open conversation shows a new message first, and its list a moment later.
  const channels = useDeferredValue(
    useAppSelector((state) => getChannelsOfType(state, channelType)),
  );
  const now = useMinutes();
  const viewerId = useAppSelector(getCurrentUserId);
  const names = useAppSelector((state) => selectSenderNames(state, channelType));
  // ListNotice speaks for an empty list. The return has to stay below the hooks, which must run at
  // every render.
  if (channels.length === 0) return null;
  return (
    <List aria-label={formatMessage({ id: 'label.navigation_messages' })}>
      {channels.map((channel, position) => {
        const otherId = findOtherPerson(channel, viewerId);
        // A direct conversation is open by its person's id, which may be text, hence Number: "42"
        // matches 42. Without an open id that gives NaN, which equals nothing.
        const isDirect = channel.type === CHANNEL_TYPES.DIRECT_CHANNEL;
        return (
          <ChannelItem
            key={channel.id}
            channel={channel}
            otherId={otherId}
            names={names}
            now={now}
            active={isDirect ? Number(openId) === otherId : openId === channel.id}
            activeEmpty={openId === undefined && position === 0}
          />
        );
      })}
    </List>
  );
}
