import { useEffect } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getChannelMessages } from '../chatMessageSelectors';
import { selectAuthorId } from '../impersonation/impersonationCommands';
import { CHAT_MESSAGE_TYPES } from '../records';
import type { Attachment } from './readAttachment';

/**
 * A file for which no answer came may have reached the server all the same. Then it comes back as a message, and leaves
 * the input: the next press would send it a second time.
 */
export function useArrivedAttachment(
  channelId: string,
  attachment: Attachment | undefined,
  onArrive: () => void,
): void {
  const since = attachment?.unansweredSince;
  const hasArrived = useAppSelector((state) => {
    if (since === undefined) return false;
    const author = selectAuthorId(state);
    return getChannelMessages(state, channelId)?.some(
      ({ sys_date_created: date, type, user_id: userId }) =>
        type === CHAT_MESSAGE_TYPES.ATTACHMENT && userId === author && date > since,
    );
  });
  useEffect(() => {
    if (hasArrived) onArrive();
  }, [hasArrived, onArrive]);
}
