import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import { useAppSelector } from '#/core/store/hooks';
import { selectIsCompanyKnown } from '#/core/tenant/tenantSelectors';
import { getCurrentUserId } from '#/core/users/currentUser';
import { NameInAddress } from '#/ui/panels/NameInAddress';
import { useShownItem } from '#/ui/panels/useShownItem';
import { getChannelsOfType } from '../channelSelectors';
import { selectAreDirectHidden } from '../list/listSettings';
import { DirectChatView } from './DirectChatView';

interface DirectChatPageProps {
  readonly params: { readonly userID?: string };
}

/** Beside the list of conversations with colleagues: the chosen one, or the first. */
export function DirectChatPage({ params: { userID } }: DirectChatPageProps) {
  const viewerId = useAppSelector(getCurrentUserId);
  const areHidden = useAppSelector(selectAreDirectHidden);
  const first = useAppSelector((state) =>
    selectIsCompanyKnown(state) ? getChannelsOfType(state, 'direct')[0] : undefined,
  );
  const firstId = first?.participants?.find((id) => id !== viewerId);
  const { shown, isMoved } = useShownItem(
    userID === undefined ? undefined : Number(userID),
    firstId,
  );
  if (areHidden && userID === undefined) {
    return <Redirect to={appRoutes.genPath('app.messages.scoped')} />;
  }
  return (
    <>
      {isMoved && <NameInAddress id={shown} />}
      {shown !== undefined && (
        <DirectChatView key={shown} userID={shown} active={Boolean(userID)} />
      )}
    </>
  );
}
