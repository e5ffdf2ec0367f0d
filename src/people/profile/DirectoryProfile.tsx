import { memo, useEffect } from 'react';
import { WindowTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Loader } from '#/ui/kit/Loader';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { directoryThunks } from '../directory/directoryCommands';
import { getSelectedDirectoryUser } from '../directory/directorySelectors';
import { formatUserName } from '../names/formatUserName';
import { ContactProfileDetails } from './ContactProfileDetails';
import { ProfileBanner } from './ProfileBanner';
import { ProfileFailure } from './ProfileFailure';

interface DirectoryProfileProps {
  readonly userID?: number | string;
  /** The address names the person; else the profile only stands beside a list. */
  readonly active?: boolean;
}

/** Who somebody is, where they sit and how to reach them. Give it a key of the person. */
export const DirectoryProfile = memo(function DirectoryProfile({
  userID,
  active = false,
}: DirectoryProfileProps) {
  const id = Number(userID);
  const { user, known, isViewingMyself } = useProfile(id);
  const hasFailed = useAppSelector(({ directory: { selectedUser } }) => selectedUser.error != null);
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-active main-padding' : 'main-padding'} />
      <MainPanel className="qvr-profile">
        {active && <BackTitleMenu />}
        {active && known && <WindowTitle title={formatUserName(known)} />}
        {known && <ProfileBanner user={known} isViewingMyself={isViewingMyself} />}
        {user && <ContactProfileDetails user={user} isViewingMyself={isViewingMyself} />}
        {!user && (hasFailed ? <ProfileFailure userID={id} /> : <Loader size="large" />)}
      </MainPanel>
    </Boundaries>
  );
});

/** `known` is what lists have told of the person. It is there at once, and enough for the banner. */
function useProfile(id: number) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(directoryThunks.selectDirectoryUser(id));
  }, [dispatch, id]);

  const viewer = useAppSelector(getCurrentUser);
  const selected = useAppSelector(getSelectedDirectoryUser);
  const known = useAppSelector((state) => getUserById(state, id));
  const isViewingMyself = viewer?.id === id;
  const shown = selected?.id === id ? selected : undefined;
  return { user: isViewingMyself ? viewer : shown, known, isViewingMyself };
}
