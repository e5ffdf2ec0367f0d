import { memo } from 'react';
import type { User } from '#/core/users/records';
import { List } from '#/ui/kit/List';
import type { DirectoryUser } from '../directoryRecords';
import { hasSameItems } from '../hasSameItems';
import { DirectoryUserListItem } from './DirectoryUserListItem';

interface DirectoryUserListProps {
  readonly users: readonly DirectoryUser[];
  readonly currentUser: User | undefined;
  /** Whose profile the address names. */
  readonly openId: number | undefined;
  /** Whose profile stands beside the list while the address names nobody. */
  readonly selectedUserId: number | null | undefined;
}

/** The people of one letter. */
export const DirectoryUserList = memo(function DirectoryUserList({
  users,
  currentUser,
  openId,
  selectedUserId,
}: DirectoryUserListProps) {
  return (
    <List>
      {users.map((user) => (
        <DirectoryUserListItem
          key={user.id}
          user={user}
          currentUser={currentUser}
          active={user.id === openId}
          activeEmpty={user.id === selectedUserId}
        />
      ))}
    </List>
  );
}, hasSamePeople);

/** Each page that joins the list groups everybody anew. */
function hasSamePeople(
  { users, ...rest }: DirectoryUserListProps,
  { users: otherUsers, ...otherRest }: DirectoryUserListProps,
): boolean {
  return (
    hasSameItems(users, otherUsers) && hasSameItems(Object.values(rest), Object.values(otherRest))
  );
}
