import { CARD_OPERATION_STATES, CARD_TYPES } from '#/feed/records';
import { useKeptCard } from '#/feed/useKeptCard';
import { CaseSubscribers } from '../subscribers/CaseSubscribers';
import { DirectChatView } from './DirectChatView';
import { ScopedChatView } from './ScopedChatView';

interface CardChatPageProps {
  readonly params: {
    readonly cardID: string;
    readonly channelID?: string;
    readonly userID?: string;
  };
}

/** Beside the feed: the conversation about a card, or with the person whom a card is about. */
export function CardChatPage({ params: { cardID, channelID, userID } }: CardChatPageProps) {
  const card = useKeptCard(userID ? null : Number(cardID));
  const taskId = card?.object_id ?? undefined;
  if (userID) return <DirectChatView active userID={userID} />;
  return (
    <CaseSubscribers
      taskId={taskId}
      isOpenToOthers={card?.type === CARD_TYPES.TYPE_TASK}
      isSubscriber={card?.is_subscriber ?? false}
      isResolved={card?.operation_state === CARD_OPERATION_STATES.OPERATION_STATE_RESOLVED}
    >
      <ScopedChatView active channelID={channelID} caseTaskId={taskId} />
    </CaseSubscribers>
  );
}
