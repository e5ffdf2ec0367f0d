import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { getChannelsOfType } from '../channelSelectors';
import { DirectChatView } from './DirectChatView';
import { NameInAddress } from '#/ui/panels/NameInAddress';
import { useShownItem } from '#/ui/panels/useShownItem';

interface DirectChatPageProps {
  readonly params: { readonly userID?: string };
}

/** Beside the list of conversations with colleagues: the chosen one, or the first. */
export function DirectChatPage({ params: { userID } }: DirectChatPageProps) {
  const viewerId = useAppSelector(getCurrentUserId);
  const first = useAppSelector((state) => getChannelsOfType(state, 'direct')[0]);
  const firstId = first?.participants?.find((id) => id !== viewerId);
  const { shown, isMoved } = useShownItem(
    userID === undefined ? undefined : Number(userID),
    firstId,
  );
  return (
    <>
      {isMoved && <NameInAddress id={shown} />}
      {shown !== undefined && (
        <DirectChatView key={shown} userID={shown} active={Boolean(userID)} />
      )}
    </>
  );
}
