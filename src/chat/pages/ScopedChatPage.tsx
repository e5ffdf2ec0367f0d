import { useAppSelector } from '#/core/store/hooks';
import { NameInAddress } from '#/ui/panels/NameInAddress';
import { useShownItem } from '#/ui/panels/useShownItem';
import { getChannelsOfType } from '../channelSelectors';
import { ScopedChatView } from './ScopedChatView';

interface ScopedChatPageProps {
  readonly params: { readonly channelID?: string };
}

/** Beside the list of help requests: the conversation about the chosen one, or the first. */
export function ScopedChatPage({ params: { channelID } }: ScopedChatPageProps) {
  const firstId = useAppSelector((state) => getChannelsOfType(state, 'scoped')[0]?.id);
  const { shown, isMoved } = useShownItem(channelID, firstId);
  return (
    <>
      {isMoved && <NameInAddress id={shown} />}
      {shown !== undefined && (
        <ScopedChatView key={shown} channelID={shown} active={Boolean(channelID)} />
      )}
    </>
  );
}
