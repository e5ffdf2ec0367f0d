import { useSyncExternalStore } from 'react';
import { unsavedWork } from '#/core/forms/unsavedWork';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { Attachment } from './readAttachment';
import { NOTHING_SENT, type SentTexts } from './sentTexts';

/** What somebody has written in a conversation, or chosen to send, and what of it is still on its way. */
export interface Draft {
  readonly text: string;
  readonly attachment?: Attachment;
  /** The attachment is being read or sent. */
  readonly isBusy: boolean;
  readonly sent: SentTexts;
}

const EMPTY: Draft = { text: '', isBusy: false, sent: NOTHING_SENT };

const drafts = new Map<string, Draft>();
const listeners = new Set<() => void>();

unsavedWork.addCheck((state) =>
  [...drafts].some(([key, { text, attachment }]) => {
    const isOwn = key.startsWith(`${getCurrentUserId(state)} `);
    return isOwn && (text.trim() !== '' || attachment !== undefined);
  }),
);

/** Drafts outlive the inputs in which they are written: a look at another conversation loses nothing. */
export const draftStore = {
  get: (key: string): Draft => drafts.get(key) ?? EMPTY,
  change: (key: string, change: (draft: Draft) => Partial<Draft>): void => {
    const draft = draftStore.get(key);
    const changes = change(draft);
    if (changes === draft) return;
    drafts.set(key, { ...draft, ...changes });
    for (const tell of listeners) tell();
  },
};

export function useDraft(key: string): Draft {
  return useSyncExternalStore(subscribe, () => draftStore.get(key));
}

function subscribe(tell: () => void): () => void {
  listeners.add(tell);
  return () => listeners.delete(tell);
}
