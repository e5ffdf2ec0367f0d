import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { ChatKitSwitch } from '../lumeno/ChatKitSwitch';
import { ChatRoom } from '../room/ChatRoom';

/** The conversation with the virtual agent in its window. */
export function AgentRoom() {
  return (
    <ChatKitSwitch supportChannelStart>
      <RequestedRoom />
    </ChatKitSwitch>
  );
}

/** Begun as whoever opened the window has asked for. */
function RequestedRoom() {
  const isOpen = useAppSelector(({ appUI }) => appUI.isTellwynOpened);
  const current = useAppSelector(({ tellwyn }) => tellwyn);
  const [agent, setAgent] = useState(current);
  // Closing forgets what the window was opened for. The room would begin anew while it is still on its way out.
  if (isOpen && agent !== current) setAgent(current);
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
