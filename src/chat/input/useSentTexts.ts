import { useEffect } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getChannelMessages } from '../chatMessageSelectors';
import { draftStore } from './drafts';
import { giveBack, noteArrivals, type SentTexts } from './sentTexts';

/** For so many milliseconds with a connection a text may take to come back. */
export const PATIENCE = 8000;

/** Watches what was sent: what doesn't come back as a message returns to the input. */
export function useSentTexts(draftKey: string, sent: SentTexts): void {
  const timesConnected = useAppSelector(({ ws }) => (ws.open ? ws.times_opened : 0));
  const isWatching = sent.waiting.length + sent.returned.length > 0;
  const messages = useAppSelector((state) =>
    isWatching ? getChannelMessages(state, sent.origin.channelId) : undefined,
  );

  useEffect(() => {
    if (messages) draftStore.change(draftKey, (draft) => noteArrivals(draft, messages));
  }, [draftKey, messages]);

  const { waiting } = sent;
  useEffect(() => {
    if (waiting.length === 0 || timesConnected === 0) return undefined;
    const timer = setTimeout(() => draftStore.change(draftKey, giveBack), PATIENCE);
    return () => clearTimeout(timer);
  }, [draftKey, timesConnected, waiting]);
}
