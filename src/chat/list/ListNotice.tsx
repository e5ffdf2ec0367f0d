/*
 * Explains the state of a conversation list above its items. The checks go in order: a failed
 * load, then conversations to show, then a load that isn't done, and last a list that is really
 * empty. The failure notice offers another attempt through the same thunk that ListEnd uses for
 * further pages.
 */
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import { Message } from '#/ui/kit/Message';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { channelThunks } from '../channelCommands';
import { getChannelsOfType } from '../channelSelectors';
import { CHANNEL_TYPES, type ListedChannelType } from '../records';
import styles from './MessagesList.module.css';

interface ListNoticeProps {
  readonly channelType: ListedChannelType;
}

/** Why there are no conversations, or not the latest. */
export function ListNotice({ channelType }: ListNoticeProps) {
  const { formatMessage } = useIntl();
  // The selector gives a boolean, so a new message in a filled list doesn't render this again.
  const isEmpty = useAppSelector((state) => getChannelsOfType(state, channelType).length === 0);
  const status = useAppSelector(({ socialize }) => socialize.channelsStatus[channelType]);
  // Comes before the check for emptiness, so that a failure is also told above conversations that
  // were loaded earlier.
  if (status.error) return <ListFailure channelType={channelType} />;
  if (!isEmpty) return null;
  // Without this step the list would be called empty before the first answer had come.
  if (!status.isLoadingDone) {
    return (
      <List aria-busy>
        {LOADING_PLACEHOLDERS.PLACEHOLDER_LIST_ITEMS.map(({ key, ...item }) => (
          <ListItem key={key} {...item} image={<UserAvatar userId={0} isLoading />} isLoading />
        ))}
      </List>
    );
  }
  if (channelType === CHANNEL_TYPES.DIRECT_CHANNEL) {
    const content = formatMessage({ id: 'message.no_new_channels' });
    return <NoticeMessage picture="messages" content={content} />;
  }
  return (
    <NoticeMessage
      picture="messages"
      header={formatMessage({ id: 'message.no_help_requests' })}
      content={formatMessage({ id: 'message.no_help_message' })}
    />
  );
}

function ListFailure({ channelType }: ListNoticeProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // While the error stands during a new attempt, this notice stays too, and its button shows the
  // progress.
  const isLoading = useAppSelector(
    ({ socialize }) => socialize.channelsStatus[channelType].isLoading,
  );
  return (
    <Message
      kind="error"
      header={formatMessage({ id: 'message.error_loading_channels' })}
      className={styles.failure}
    >
      <p>
        {formatMessage({ id: 'message.error_loading_internet_issues_see_if_reload_will_fix_it' })}
      </p>
      <Button
        basic
        size="small"
        loading={isLoading}
        onClick={() => {
          // The dispatch may return nothing, hence the optional call. A rejection goes to
          // passOver, since the status in the store already tells of a failure.
          dispatch(channelThunks.loadChannels(channelType, true))?.catch(passOver);
        }}
      >
        {formatMessage({ id: 'ui.failure.try_again' })}
      </Button>
    </Message>
  );
}
