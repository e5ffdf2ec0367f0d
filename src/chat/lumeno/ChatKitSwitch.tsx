import type { ReactNode } from 'react';
import { webStorage } from '#/backend/storage/webStorage';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { lateModule } from '#/ui/kit/lateModule';
import type { ChatLumenoProps } from './initializeChat';

const useLateKit = lateModule(() => import('./ChatLumeno'));

interface ChatKitSwitchProps extends ChatLumenoProps {
  /** The room that is usually shown. */
  readonly children: ReactNode;
}

/** To try out the chat kit: it shows the conversation for as long as web storage has a text under "lumenoTellwyn". */
export function ChatKitSwitch({ children, ...place }: ChatKitSwitchProps) {
  const isOn = Boolean(webStorage.getItem('lumenoTellwyn'));
  const kit = useLateKit(isOn);
  if (!isOn) return children;
  if (!kit) return <SuspenseFallback />;
  // Another conversation begins anew, at its end: else it would be read out as news.
  return <kit.ChatLumeno key={place.withUserId ?? place.channelId} {...place} />;
}
