import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppSelector } from '#/core/store/hooks';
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
  const taskId = useAppSelector((state) => selectEntity(state, 'cards', Number(cardID))?.object_id);
  if (userID) return <DirectChatView active userID={userID} />;
  return <ScopedChatView active channelID={channelID} caseTaskId={taskId ?? undefined} />;
}
