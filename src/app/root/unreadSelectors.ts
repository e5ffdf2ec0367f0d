import type { RootState } from '#/core/store/rootState';

/** Unread messages of both kinds, or null while one of the counts is unknown. */
export function selectUnreadTotal({ socialize }: RootState): number | null {
  const { unreadCountDirect: direct, unreadCountScoped: scoped } = socialize;
  return Number.isInteger(direct) && Number.isInteger(scoped)
    ? Number(direct) + Number(scoped)
    : null;
}

/** For badges, which show nothing either way. */
export function selectUnreadTotalOrZero(state: RootState): number {
  return selectUnreadTotal(state) ?? 0;
}
