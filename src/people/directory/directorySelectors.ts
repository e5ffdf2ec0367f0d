import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import type { User } from '#/core/users/records';
import { DIRECTORY_SORT_ORDERS, type DirectoryUser, type LetterGroup } from './directoryRecords';
import { getIdFromAddress } from '../getIdFromAddress';
import { hasSameItems } from '../hasSameItems';

const NO_FAVORITES: readonly number[] = [];

const selectFavorites = (state: RootState) => getCurrentUser(state)?.favorites ?? NO_FAVORITES;

/** The loaded people in the order of the list; nothing until a list has come. Those who have left are left out. */
export const getDirectoryUserRecords = createSelector(
  [
    ({ directory }: RootState) => directory.users.ids,
    ({ entities }: RootState) => entities.users.entities,
    selectFavorites,
  ],
  (ids, users, favorites): readonly DirectoryUser[] | undefined =>
    ids?.flatMap((id) => {
      const user = users[id];
      return user?.is_active === true ? markFavorite(user, favorites.includes(id)) : [];
    }),
  { memoizeOptions: { resultEqualityCheck: hasSameItems } },
);

/** The same people under their initials. */
export const getDirectoryUsersByLetter = createSelector(
  [getDirectoryUserRecords, ({ directory }: RootState) => directory.sortBy],
  (users, sortBy) => users && groupByLetter(users, sortBy),
);

/** Whom the profile shows: with the manager's record, or without a manager while that isn't loaded. */
export const getSelectedDirectoryUser = createSelector(
  [
    (state: RootState) => getUserById(state, state.directory.selectedUser.id),
    (state: RootState) => getUserById(state, findSelectedManagerId(state)),
    selectFavorites,
  ],
  (user, manager, favorites): DirectoryUser | undefined =>
    user && {
      ...user,
      isFavorited: favorites.includes(user.id),
      manager: typeof user.manager === 'string' ? manager : user.manager,
    },
);

/** Groups stand in the order in which their letters come up first, and keep the order of the people. */
export function groupByLetter<Person extends User>(
  users: readonly Person[],
  sortBy: string,
): readonly LetterGroup<Person>[] {
  const groups = new Map<string, Person[]>();
  for (const user of users) {
    const letter = getLetter(user, sortBy);
    const group = groups.get(letter);
    if (group) group.push(user);
    else groups.set(letter, [user]);
  }
  return Array.from(groups, ([letter, people]) => ({ letter, users: people }));
}

function getLetter({ last_name: lastName, nickname }: User, sortBy: string): string {
  if (sortBy === DIRECTORY_SORT_ORDERS.RECENTLY_ADDED) return '';
  const name = sortBy === DIRECTORY_SORT_ORDERS.FIRST_NAME ? nickname : lastName;
  // By code point: half of a character is none.
  return (Array.from(name ?? '')[0] ?? '').toUpperCase();
}

function findSelectedManagerId(state: RootState): number | undefined {
  const manager = getUserById(state, state.directory.selectedUser.id)?.manager;
  return typeof manager === 'string' ? getIdFromAddress(manager) : undefined;
}

const favorites = new WeakMap<User, DirectoryUser>();
const others = new WeakMap<User, DirectoryUser>();

/** The same record gives the same object, so that a row is drawn again only when its person changes. */
function markFavorite(user: User, isFavorited: boolean): DirectoryUser {
  const known = isFavorited ? favorites : others;
  const marked = known.get(user) ?? { ...user, isFavorited };
  known.set(user, marked);
  return marked;
}
