import type { RootState } from '#/core/store/rootState';

export const selectSession = (state: RootState) => state.session;

/** The signed-in person acts as somebody else. */
export function selectIsImpersonating({ session }: RootState): boolean {
  return (
    session.currentUser !== null && session.impersonation.impersonatingUser === session.currentUser
  );
}
