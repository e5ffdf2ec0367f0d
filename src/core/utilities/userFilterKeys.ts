/** Which colleagues the directory lists. */
export const USER_FILTER_KEYS = {
  ALL: 'ALL',
  MY_FAVORITES: 'MY_FAVORITES',
  MY_TEAM: 'MY_TEAM',
  NEW_HIRES: 'NEW_HIRES',
} as const;

export type UserFilterKey = keyof typeof USER_FILTER_KEYS;
