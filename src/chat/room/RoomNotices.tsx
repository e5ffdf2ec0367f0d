import { useEffect, useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import styles from './RoomNotices.module.css';

interface RoomNoticesProps {
  readonly isConnected: boolean;
  /** Nothing of the conversation is there yet. */
  readonly isWaiting: boolean;
  readonly hasFailed: boolean;
  /** Why, in the server's words. */
  readonly failure?: string | null;
  readonly isSupport: boolean;
  readonly onTryAgain: () => void;
}

const PATIENCE = 3000;
const MANY_ATTEMPTS = 5;

/** Stands over the conversation, so that nothing moves: what it waits for, and what has gone wrong. */
export function RoomNotices(props: RoomNoticesProps) {
  const { isConnected, isWaiting, hasFailed, failure, isSupport, onTryAgain } = props;
  const { formatMessage } = useIntl();
  const attempts = useAppSelector(({ ws }) => ws.reconnection_attempts);
  const isLost = useIsLongAgo(!isConnected);
  // The count starts over with everything that waits to be sent; the problems last until the connection is back.
  const [hasProblems, setProblems] = useState(false);
  const isCutOff = !isConnected && (hasProblems || attempts >= MANY_ATTEMPTS);
  if (isCutOff !== hasProblems) setProblems(isCutOff);

  if (isCutOff) {
    return (
      <div className={styles.notices}>
        <Message kind="error" header={formatMessage({ id: 'ui.chat.no_connection' })}>
          <p>{formatMessage({ id: 'ui.chat.no_connection_why' })}</p>
          <p>{formatMessage({ id: 'ui.chat.no_connection_hint' })}</p>
        </Message>
      </div>
    );
  }
  if (hasFailed && isConnected) {
    return (
      <div className={styles.notices}>
        <Message
          kind="error"
          header={formatMessage({ id: isSupport ? 'ui.chat.agent_failed' : 'ui.chat.failed' })}
        >
          {failure && <p>{failure}</p>}
          <Button basic size="small" onClick={onTryAgain}>
            {formatMessage({ id: 'ui.failure.try_again' })}
          </Button>
        </Message>
      </div>
    );
  }
  if (isWaiting)
    return (
      <Loader className={styles.loader}>
        {isLost && formatMessage({ id: 'label.connecting' })}
      </Loader>
    );
  return (
    <output className={styles.connection}>
      {isLost && <span className={styles.lost}>{formatMessage({ id: 'label.connecting' })}</span>}
    </output>
  );
}

/** A short break is nobody's concern. */
function useIsLongAgo(isSo: boolean): boolean {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isSo) return undefined;
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [isSo]);
  return isLong && isSo;
}
