import { memo } from 'react';
import { DateTools } from '#/core/dates/DateTools';
import { UserNameById } from '#/people/names/UserNameById';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { ListItem } from '#/ui/lists/ListItem';
import { countUnread } from '../channelSelectors';
import { CHANNEL_TYPES, type Channel } from '../records';
import { getChannelPath } from './channelLine';
import styles from './ChannelItem.module.css';
import { LastMessage } from './LastMessage';
import type { SenderNames } from './listSettings';

interface ChannelItemProps {
  readonly channel: Channel;
  readonly otherId: number;
  readonly names: SenderNames;
  /** The moment from which "five minutes ago" counts. */
  readonly now: number;
  readonly active: boolean;
  readonly activeEmpty: boolean;
}

/** A conversation in the list: with whom or about what, and what was said last. */
export const ChannelItem = memo(function ChannelItem(props: ChannelItemProps) {
  const { active, activeEmpty, channel, names, now, otherId } = props;
  const { last_message: lastMessage, name, type } = channel;
  const isDirect = type === CHANNEL_TYPES.DIRECT_CHANNEL;
  const pictured = isDirect ? otherId : lastMessage?.user_id;
  return (
    <ListItem
      to={getChannelPath(channel, otherId)}
      active={active}
      activeEmpty={activeEmpty}
      className={isDirect ? styles.person : styles.request}
      // What is open is read as it comes: a mark would only flash up with each message.
      isUnread={!active && countUnread(channel) > 0}
      image={<UserAvatar userId={pictured} isTellwyn={!pictured} />}
      header={
        isDirect ? (
          <UserNameById userId={otherId} className={styles.name} />
        ) : (
          <span className={styles.subject}>{name}</span>
        )
      }
      headerAction={
        lastMessage?.sys_date_created && <TimeAgo date={lastMessage.sys_date_created} now={now} />
      }
      description={lastMessage && <LastMessage message={lastMessage} names={names} />}
    />
  );
});

function TimeAgo({ date, now }: { readonly date: string; readonly now: number }) {
  // The moment is up to a minute old, and the server's clock may be ahead: nothing was said "in a few seconds".
  const reference = Math.max(now, Date.parse(date));
  return (
    <time className={styles.time} dateTime={date}>
      {DateTools.getTimeAgo(reference, date)}
    </time>
  );
}
