import { FirstSearchResultRoute } from '#/search/results/FirstSearchResultRoute';
import { DirectChatView } from './DirectChatView';
import { ScopedChatView } from './ScopedChatView';

interface ResultProps {
  readonly params: { readonly userID?: number; readonly channelID?: string };
}

/** Beside the conversations with colleagues that a search has found. */
export function DirectChatResultPage({ params }: ResultProps) {
  return (
    <FirstSearchResultRoute params={params}>
      <DirectChatView />
    </FirstSearchResultRoute>
  );
}

/** Beside the help requests that a search has found. */
export function ScopedChatResultPage({ params }: ResultProps) {
  return (
    <FirstSearchResultRoute params={params}>
      <ScopedChatView />
    </FirstSearchResultRoute>
  );
}
