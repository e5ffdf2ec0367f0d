import type { DirectChatResult } from './records';

/** With whom somebody has a conversation of two. */
export function findOtherParticipant(
  { participants }: DirectChatResult,
  viewerId: number | null,
): DirectChatResult['participants'][number] | undefined {
  return participants.find(({ id }) => id !== viewerId);
}
