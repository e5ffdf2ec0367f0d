import type { ReactNode } from 'react';
import { Message, type MessageProps } from '../kit/Message';
import { TryAgainButton } from './TryAgainButton';

interface LoadFailureProps extends Pick<MessageProps, 'header' | 'kind' | 'className'> {
  readonly reason?: ReactNode;
  /** Loads again. Without it nobody is asked to. */
  readonly onTry?: () => void;
}

/** Stands in the place of what could not be loaded: `<LoadFailure header="No teams" reason={failure} onTry={reload} />`. */
export function LoadFailure({ reason, onTry, kind = 'error', ...message }: LoadFailureProps) {
  return (
    <Message {...message} kind={kind}>
      {reason && <p>{reason}</p>}
      {onTry && <TryAgainButton size="small" onTry={onTry} />}
    </Message>
  );
}
