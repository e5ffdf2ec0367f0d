import { createContext, use } from 'react';
import type { Faq } from '../records';

interface OpenFaq {
  readonly faq: Faq;
  /** Somebody is writing an answer: until then the question's name and switches stay as they are. */
  readonly setWriting: (isWriting: boolean) => void;
}

export const OpenFaqContext = createContext<OpenFaq | undefined>(undefined);

/** For the tabs of a question: its record as the list has it by now. */
export function useOpenFaq(): OpenFaq {
  const open = use(OpenFaqContext);
  if (!open) throw new Error('This has to stand on the page of a question.');
  return open;
}
