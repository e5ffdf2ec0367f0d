import type { DirectChatResult, Participant } from './records';

/** With whom somebody has a conversation of two. */
export function findOtherParticipant(
  { participants = [] }: DirectChatResult,
  viewerId: number | null,
): Participant | undefined {
  return participants.find(({ id }) => id !== viewerId);
}
