import { memo, useEffect } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getUserById } from '#/core/users/getUserById';
import { TellwynBotAvatar } from '#/tenant/images/TellwynBotAvatar';
import { loadShownUser } from '../users/loadShownUser';
import { findUserImage } from './findUserImage';
import { getUserInitials } from './getUserInitials';
import { PersonPicture } from './PersonPicture';
import { ProfileLink } from './ProfileLink';

export interface UserAvatarProps {
  /** The virtual agent's id shows the agent; 0 is somebody who is still loading. */
  readonly userId?: number | string | null;
  /** A picture that came with a message. The one in the person's record stands in when it fails. */
  readonly userImgUrl?: string | null;
  readonly isTellwyn?: boolean;
  readonly isLoading?: boolean;
  /** Leads to the person's page. Not inside another link. */
  readonly isProfileLink?: boolean;
}

/**
 * Somebody's round picture, or their initials, as wide as its box: `<UserAvatar userId={card.author} />`. Sees to it
 * that the person's record is there. The name belongs beside it: screen readers skip the picture.
 */
export const UserAvatar = memo(function UserAvatar({
  userId,
  userImgUrl,
  isTellwyn = false,
  isLoading = false,
  isProfileLink = false,
}: UserAvatarProps) {
  const dispatch = useAppDispatch();
  const id = Number(userId);
  const { user, status, isAgent } = useAppSelector(
    (state) => selectPerson(state, id),
    isSamePerson,
  );
  const isPerson = !isTellwyn && !isAgent;
  const isRecordWanted = isPerson && id > 0 && !user && (!userImgUrl || isProfileLink);

  useEffect(() => {
    if (isRecordWanted) dispatch(loadShownUser(id));
  }, [dispatch, id, isRecordWanted]);

  if (!isPerson) return <TellwynBotAvatar />;
  if (userId == null) return null;
  const picture = (
    <PersonPicture
      key={id}
      userId={id}
      initials={getUserInitials(user)}
      addresses={[userImgUrl, findUserImage(user, 'PROFILE')?.picture].map(toPageAddress)}
      isLoading={isLoading || status?.loading || (isRecordWanted && !status?.error)}
      hasFailed={status?.error && !user}
    />
  );
  return isProfileLink ? <ProfileLink user={user}>{picture}</ProfileLink> : picture;
});

type Person = ReturnType<typeof selectPerson>;

function selectPerson(state: RootState, id: number) {
  return {
    user: getUserById(state, id),
    status: state.containersStatus.users[id],
    isAgent: id > 0 && Number(state.tellwyn.tellwynID) === id,
  };
}

/** Every avatar asks this at every change of the store. */
function isSamePerson(one: Person, other: Person): boolean {
  return one.user === other.user && one.status === other.status && one.isAgent === other.isAgent;
}

/** In the mobile shell, the application's own pictures lie beside its page and not at the root of the device. */
function toPageAddress(address: string | null | undefined) {
  return platformDetect.isMobileShell() ? address?.replace(/^\//, '') : address;
}
