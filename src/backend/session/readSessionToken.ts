import { tokenStore } from '#/backend/storage/tokenStore';
import type { RootState } from '#/core/store/rootState';

/** The token of the signed-in person, or "". A session that the mobile shell brought back is known to storage only. */
export function readSessionToken({ session }: RootState): string {
  return session.accessToken || tokenStore.getToken();
}
