import type { Store } from '@reduxjs/toolkit';
import { leaveEndedSession } from '#/backend/apiClient';
import { genReturnPath } from '#/backend/session/genReturnPath';
import { sessionActions } from '#/backend/session/sessionActions';
import { appStorage } from '#/backend/storage/appStorage';
import { appHistory } from '#/core/routes/appHistory';
import { isLedOut } from '#/core/routes/isLedOut';
import type { RootState } from '#/core/store/rootState';

/**
 * Who signs out in one window signs out in all of them: nobody may read on in the others, or write in that name. Those go
 * on where they were once one of them has signed in again.
 */
export function followOtherWindows(store: Pick<Store<RootState>, 'getState' | 'dispatch'>): void {
  window.addEventListener('storage', ({ key }) => {
    // Without a key, all of the storage was emptied.
    if (key !== null && key !== appStorage.storageKeyFor('SESSION')) return;
    const { accessToken } = store.getState().session;
    const stored = appStorage.get('SESSION');
    if (accessToken) {
      if (accessToken !== stored?.accessToken) leaveEndedSession();
    } else if (stored?.accessToken && stored.currentUser && isLedOut(appHistory.location)) {
      const path = genReturnPath(store.getState());
      // The store starts anew from what is stored.
      store.dispatch(sessionActions.userLogout());
      appHistory.replace(path);
    }
  });
}
