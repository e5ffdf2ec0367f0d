import type { RootState } from '#/core/store/rootState';

export const selectSession = (state: RootState) => state.session;

/**
 * As whom the virtual agent is being tried out. Until that ends, calls and socket act for that person, and nothing of
 * theirs may show up elsewhere. Somebody who acts for a colleague is another matter.
 */
export function selectTriedUserId(state: RootState): number | null {
  return selectIsImpersonating(state) ? null : state.session.impersonation.impersonatingUser;
}

/** The signed-in person acts as somebody else. */
export function selectIsImpersonating({ session }: RootState): boolean {
  return (
    session.currentUser !== null && session.impersonation.impersonatingUser === session.currentUser
  );
}
