import { memo, useState, type CSSProperties } from 'react';
import type { User } from '#/core/users/records';
import { List } from '#/ui/kit/List';
import type { DirectoryUser } from './directoryRecords';
import { hasSameItems } from '../hasSameItems';
import { DirectoryUserListItem } from './DirectoryUserListItem';
import styles from './people.module.css';

interface DirectoryUserListProps {
  readonly users: readonly DirectoryUser[];
  readonly currentUser: User | undefined;
  /** Whose profile the address names. */
  readonly openId: number | undefined;
  /** Whose profile stands beside the list while the address names nobody. */
  readonly selectedUserId: number | null | undefined;
}

const PEOPLE_IN_PART = 20;

/** The people of one letter. There may be thousands: they are drawn in parts, and those out of sight cost nothing. */
export function DirectoryUserList({
  users,
  currentUser,
  openId,
  selectedUserId,
}: DirectoryUserListProps) {
  const [firstId, setFirstId] = useState(users[0]?.id);
  const first = users.findIndex(({ id }) => id === firstId);
  if (first < 0 && firstId !== users[0]?.id) setFirstId(users[0]?.id);
  return Array.from(splitPeople(users, first), ([place, people]) => {
    // Only the part in which somebody opens or closes is drawn again.
    const isHere = (id: number | null | undefined) => people.some((user) => user.id === id);
    return (
      <Part
        key={place}
        users={people}
        currentUser={currentUser}
        openId={isHere(openId) ? openId : undefined}
        selectedUserId={isHere(selectedUserId) ? selectedUserId : undefined}
      />
    );
  });
}

const Part = memo(function Part({
  users,
  currentUser,
  openId,
  selectedUserId,
}: DirectoryUserListProps) {
  return (
    <List className={styles.part} style={{ '--people': users.length } as CSSProperties}>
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

/** Counts from whoever came first, so that everybody stays in their part when the list grows at either end. */
function splitPeople(users: readonly DirectoryUser[], first: number) {
  const parts = new Map<number, DirectoryUser[]>();
  for (const [index, user] of users.entries()) {
    const place = Math.floor((index - first) / PEOPLE_IN_PART);
    const part = parts.get(place);
    if (part) part.push(user);
    else parts.set(place, [user]);
  }
  return parts;
}

/** Each page that joins the list groups everybody anew. */
function hasSamePeople(
  { users, ...rest }: DirectoryUserListProps,
  { users: otherUsers, ...otherRest }: DirectoryUserListProps,
): boolean {
  return (
    hasSameItems(users, otherUsers) && hasSameItems(Object.values(rest), Object.values(otherRest))
  );
}
