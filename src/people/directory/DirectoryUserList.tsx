import { memo, useState, type CSSProperties } from 'react';
import type { User } from '#/core/users/records';
import { List } from '#/ui/kit/List';
import type { DirectoryUser } from './directoryRecords';
import { hasSameItems } from '../hasSameItems';
import { DirectoryUserListItem } from './DirectoryUserListItem';
import { useGradualRows } from './useGradualRows';
import styles from './people.module.css';

interface DirectoryUserListProps {
  readonly users: readonly DirectoryUser[];
  readonly currentUser: User | undefined;
  /** Whose profile the address names. */
  readonly openId: number | undefined;
  /** Whose profile stands beside the list while the address names nobody. */
  readonly selectedUserId: number | null | undefined;
  /** Nobody stands before them: they are what people look at first. */
  readonly isFirst: boolean;
}

const PEOPLE_IN_PART = 8;

/** The people of one letter. There may be thousands: they are drawn in parts, and those out of sight cost nothing. */
export function DirectoryUserList({
  users,
  currentUser,
  openId,
  selectedUserId,
  isFirst,
}: DirectoryUserListProps) {
  const [firstId, setFirstId] = useState(users[0]?.id);
  const first = users.findIndex(({ id }) => id === firstId);
  if (first < 0 && firstId !== users[0]?.id) setFirstId(users[0]?.id);
  const parts = Array.from(splitPeople(users, first), ([place, people], index) => {
    // Only the part in which somebody opens or closes is drawn again.
    const isHere = (id: number | null | undefined) => people.some((user) => user.id === id);
    return (
      <Part
        key={place}
        users={people}
        currentUser={currentUser}
        openId={isHere(openId) ? openId : undefined}
        selectedUserId={isHere(selectedUserId) ? selectedUserId : undefined}
        isFirst={isFirst && index === 0}
      />
    );
  });
  // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- it is one, but with parts between it and its entries
  return <List role="list">{parts}</List>;
}

const Part = memo(function Part({
  users,
  currentUser,
  openId,
  selectedUserId,
  isFirst,
}: DirectoryUserListProps) {
  const count = useGradualRows(users.length, isFirst || openId !== undefined);
  return (
    <div
      role="none"
      className={styles.part}
      data-whole={count >= users.length}
      style={{ '--people': users.length } as CSSProperties}
    >
      {users.slice(0, count).map((user) => (
        <DirectoryUserListItem
          key={user.id}
          user={user}
          currentUser={currentUser}
          active={user.id === openId}
          activeEmpty={user.id === selectedUserId}
        />
      ))}
    </div>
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
