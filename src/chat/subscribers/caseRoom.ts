import { createContext, useContext } from 'react';

/** The case whose conversation is shown. */
export interface CaseRoom {
  readonly taskId: number;
  /** The signed-in person follows the case. */
  readonly isSubscriber: boolean;
  readonly isResolved: boolean;
  /** Opens the dialog in which others are added. Nothing for what only those follow who are asked. */
  readonly addSubscribers?: () => void;
}

export const CaseRoomContext = createContext<CaseRoom | null>(null);

/** Nothing where the conversation isn't about a case. */
export function useCaseRoom(): CaseRoom | null {
  return useContext(CaseRoomContext);
}
