import { useState, type ReactNode, type UIEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import styles from './ConversationScroll.module.css';

interface ConversationScrollProps {
  /** Id of the newest message. */
  readonly newestId: string | undefined;
  /** The person has written it, and wants to see it. */
  readonly isNewestMine: boolean;
  /** False below the agent's window. */
  readonly isInFront: boolean;
  readonly children: ReactNode;
}

/** Pixels from the end within which somebody still reads the newest messages. */
const NEAR = 40;

/** Follows the conversation until somebody scrolls up to read: then nothing moves, and a button tells of what is new. */
export function ConversationScroll({
  newestId,
  isNewestMine,
  isInFront,
  children,
}: ConversationScrollProps) {
  const { formatMessage } = useIntl();
  const [lastSeenId, setLastSeenId] = useState<string | null>(null);
  const [knownId, setKnownId] = useState(newestId);
  const isFollowing = lastSeenId === null;
  if (newestId !== knownId) {
    setKnownId(newestId);
    if (isNewestMine) setLastSeenId(null);
  }

  const handleScroll = ({ currentTarget: view }: UIEvent<HTMLElement>) => {
    const isNearEnd = view.scrollHeight - view.scrollTop - view.clientHeight <= NEAR;
    if (isNearEnd !== isFollowing) setLastSeenId(isNearEnd ? null : (newestId ?? ''));
  };
  return (
    <div className={styles.place}>
      {/* The mobile shell finds the conversation by its id. */}
      <ScrollArea
        id={isInFront ? 'chat-area' : undefined}
        scrollBottom={isFollowing}
        onScroll={handleScroll}
      >
        {children}
      </ScrollArea>
      {!isFollowing && lastSeenId !== (newestId ?? '') && (
        <Button
          primary
          circular
          size="small"
          icon="arrow down"
          className={styles.news}
          onClick={() => setLastSeenId(null)}
        >
          {formatMessage({ id: 'ui.chat.new_messages' })}
        </Button>
      )}
    </div>
  );
}
