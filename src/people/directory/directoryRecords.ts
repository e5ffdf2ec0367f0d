import type { User } from '#/core/users/records';

/** The orders of the directory. The server takes the values as they are. */
export const DIRECTORY_SORT_ORDERS = {
  FIRST_NAME: 'nickname,last_name,id',
  LAST_NAME: 'last_name,nickname,id',
  RECENTLY_ADDED: '-sys_date_created,last_name,nickname,id',
} as const;

/** Somebody as the directory shows them. */
export interface DirectoryUser extends User {
  /** Among the signed-in person's favorites. */
  readonly isFavorited: boolean;
}

/** People whose names begin alike. The letter is empty where the order isn't that of names. */
export interface LetterGroup<Person extends User = User> {
  readonly letter: string;
  readonly users: readonly Person[];
}
