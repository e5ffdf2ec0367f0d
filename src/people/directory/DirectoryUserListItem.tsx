import { memo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { User } from '#/core/users/records';
import { canRemoveAssignment } from '#/core/users/assignmentHelpers';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { ListItem } from '#/ui/lists/ListItem';
import type { DirectoryUser } from './directoryRecords';
import { UserName } from '../names/UserName';
import styles from './people.module.css';
import { SmallPicture } from './SmallPicture';

interface DirectoryUserListItemProps {
  readonly user: DirectoryUser;
  readonly currentUser: User | undefined;
  readonly active: boolean;
  readonly activeEmpty: boolean;
}

/** A colleague in the directory. Leads to the profile. */
export const DirectoryUserListItem = memo(function DirectoryUserListItem({
  user,
  currentUser,
  active,
  activeEmpty,
}: DirectoryUserListItemProps) {
  const { formatMessage } = useIntl();
  const isLookedAfter = canRemoveAssignment({
    user,
    currentUser,
    isViewingMyself: user.id === currentUser?.id,
    userAssignment: { [user.id]: { groups: user.contacts } },
  });
  return (
    <ListItem
      to={appRoutes.genPath('app.directory.detail', { userID: user.id })}
      active={active}
      activeEmpty={activeEmpty}
      className={styles.person}
      image={<SmallPicture user={user} />}
      imageIcon={
        user.isFavorited && (
          <Icon
            name="bookmark"
            title={formatMessage({ id: 'label.favorite' })}
            className={styles.favorite}
          />
        )
      }
      name={<UserName user={user} />}
      headerAction={
        isLookedAfter && (
          <Icon
            name="check"
            title={formatMessage({ id: 'ui.people.looked_after' })}
            className={styles.lookedAfter}
          />
        )
      }
      content={user.title}
      description={user.department}
    />
  );
});
