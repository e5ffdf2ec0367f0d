import { useLayoutEffect, useRef } from 'react';
import type { RoomInput } from './chooseRoomInput';
import { focusAnswer } from './focusAnswer';

/**
 * Where the agent's choices take the place of the input, the focus goes to them: people answer without looking for them.
 * Gives the ref of the room.
 */
export function useAnswerFocus(
  kind: RoomInput['kind'],
  questionId: string | undefined,
  isWanted: boolean,
) {
  const room = useRef<HTMLElement>(null);
  const isNew = useRef(true);
  useLayoutEffect(() => {
    const isFree = isNew.current || document.activeElement?.contains(room.current);
    isNew.current = false;
    if (kind !== 'form' && isWanted && isFree) focusAnswer(room.current);
  }, [isWanted, kind, questionId]);
  return room;
}
