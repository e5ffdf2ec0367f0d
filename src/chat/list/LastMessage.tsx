/*
 * Renders the line under a conversation's title: the writer's name, unless the list hides names,
 * and then the message. What a person wrote goes through ChatMessageText without links; file names
 * and messages without a writer appear as the plain summary. SenderName picks the name from the
 * list's settings or loads the person.
 */
import { getTellwynID } from '#/agent/tellwynSelectors';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { formatUserName } from '#/people/names/formatUserName';
import { useUserData } from '#/people/users/useUserData';
import { ChatMessageText } from '../markdown/ChatMessageText';
import { CHAT_MESSAGE_TYPES, type Message } from '../records';
import { summarizeMessage } from './channelLine';
import styles from './ChannelItem.module.css';
import type { SenderNames } from './listSettings';

interface LastMessageProps {
  readonly message: Message;
  readonly names: SenderNames;
}

/** Who has written last, and what: "Beatriz: The joint holds 140 kg now." */
export function LastMessage({ message, names }: LastMessageProps) {
  const { text, type, user_id: writerId } = message;
  const isAgent = useAppSelector((state) => writerId !== null && getTellwynID(state) === writerId);
  const summary = summarizeMessage(message);
  // Text that is empty, for instance, leaves no summary, and then the name is left out too.
  if (!summary) return null;
  const isWritten = writerId !== null && type === CHAT_MESSAGE_TYPES.MESSAGE;
  return (
    <div className={styles.lastMessage}>
      {writerId !== null && !names.areHidden && (
        <SenderName writerId={writerId} isAgent={isAgent} names={names} />
      )}
      {isWritten ? (
        <ChatMessageText
          text={text}
          userId={writerId}
          isTellwyn={isAgent}
          noAnchorTag
          noMarkdownLinks
        />
      ) : (
        summary
      )}
    </div>
  );
}

interface SenderNameProps {
  readonly writerId: number;
  readonly isAgent: boolean;
  readonly names: SenderNames;
}

/** "Beatriz: "; nothing until her name is known. */
function SenderName({ writerId, isAgent, names }: SenderNameProps) {
  const { formatMessage } = useIntl();
  const { customName, firstNameOnly, isGeneral, lastNameOnly } = names;
  // The first that applies wins: the agent's name, then the custom name, then the general word.
  // Without any of them this is falsy and the person's own name is used.
  const ownWord =
    (isAgent && 'Tellwyn') ||
    customName ||
    (isGeneral && formatMessage({ id: 'label.last_message' }));
  // A hook can't be skipped, so null stands for "nobody to look up" when the name is already
  // settled.
  const { userData } = useUserData(ownWord ? null : writerId);
  const name = ownWord || formatUserName(userData ?? {}, { firstNameOnly, lastNameOnly });
  return name.trim() && withLabel(name);
}
