import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { ChatRoom } from '../room/ChatRoom';

/** The conversation with the virtual agent in its window, begun as whoever opened the window has asked for. */
export function AgentRoom() {
  const agent = useAppSelector(({ tellwyn }) => tellwyn);
  const { isChannelIdGivenByUrl, selectedIntentEid, selectedSupportChannel } = agent;
  const { isSubmit, phrase = '' } = agent.qrParams;
  // Anything that is sent, even a read mark, takes the phrase out of the store.
  const [proposal, setProposal] = useState(phrase);
  if (phrase && phrase !== proposal) setProposal(phrase);
  // The server starts the conversation over: for a moment there is none, and then a new one.
  if (agent.suspendTellwyn) return null;

  const givenChannel = isChannelIdGivenByUrl ? (selectedSupportChannel ?? undefined) : undefined;
  const isProposed = agent.shouldStartWithQrParams && !isSubmit;
  return (
    <BodyClassName className="tellwyn-chat">
      <ChatRoom
        key={[givenChannel, selectedIntentEid, proposal].join(' ')}
        inModal
        noAvatarLinks
        channelId={givenChannel}
        supportChannelStart={!givenChannel}
        supportChannelIntent={selectedIntentEid ? { intent: selectedIntentEid } : undefined}
        shouldStartWithQrParams={agent.shouldStartWithQrParams}
        defaultMessage={isProposed ? proposal : undefined}
      />
    </BodyClassName>
  );
}
