import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { ChatKitSwitch } from '../lumeno/ChatKitSwitch';
import { ChatRoom } from '../room/ChatRoom';
import { readProposedText } from './readProposedText';

interface DirectChatViewProps {
  readonly userID?: number | string;
  /** The address names the person. */
  readonly active?: boolean;
}

/** The conversation with one colleague. */
export function DirectChatView({ userID, active = false }: DirectChatViewProps) {
  const { query } = useLocation();
  const userId = Number(userID);
  const isMyself = useAppSelector(getCurrentUserId) === userId;
  const isOpen = useAppSelector((state) => getUserById(state, userId)?.is_active !== false);
  if (isMyself) return <Redirect to={appRoutes.genPath('app.messages.direct')} />;
  if (!(userId > 0)) return null;
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-padding main-active' : 'main-padding'} />
      <ChatKitSwitch withUserId={userId}>
        <ChatRoom
          key={userId}
          active={active}
          withUserId={userId}
          isChatAlive={isOpen}
          defaultMessage={readProposedText(query)}
        />
      </ChatKitSwitch>
    </Boundaries>
  );
}
