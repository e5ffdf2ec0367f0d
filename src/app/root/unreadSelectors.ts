import type { RootState } from '#/core/store/rootState';

/** Unread messages of both kinds, or null while one of the counts is unknown. */
export function selectUnreadTotal({ socialize }: RootState): number | null {
  const { unreadCountDirect, unreadCountScoped } = socialize;
  if (unreadCountDirect === null || unreadCountScoped === null) return null;
  return unreadCountDirect + unreadCountScoped;
}

/** For badges, which show nothing either way. */
export function selectUnreadTotalOrZero(state: RootState): number {
  return selectUnreadTotal(state) ?? 0;
}
