import { useLocation } from '#/core/routes/useLocation';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { ChatKitSwitch } from '../lumeno/ChatKitSwitch';
import { ChatRoom } from '../room/ChatRoom';
import { readProposedText } from './readProposedText';

interface ScopedChatViewProps {
  readonly channelID?: string;
  /** The address names the conversation. */
  readonly active?: boolean;
  /** The case that it is about, where that is known. */
  readonly caseTaskId?: number;
}

/** A conversation about something: a help request, a case, a card. */
export function ScopedChatView({ channelID, active = false, caseTaskId }: ScopedChatViewProps) {
  const { query } = useLocation();
  if (!channelID) return null;
  return (
    <BodyClassName className={active ? 'main-padding main-active' : 'main-padding'}>
      <ChatKitSwitch channelId={channelID}>
        <ChatRoom
          key={channelID}
          active={active}
          channelId={channelID}
          caseTaskId={caseTaskId}
          defaultMessage={readProposedText(query)}
        />
      </ChatKitSwitch>
    </BodyClassName>
  );
}
