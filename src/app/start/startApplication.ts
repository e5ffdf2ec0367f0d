import type { Store } from '@reduxjs/toolkit';
import { unsavedWork } from '#/core/forms/unsavedWork';
import { appHistory } from '#/core/routes/appHistory';
import type { AppDispatch } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { followOtherWindows } from './followOtherWindows';
import { guardDoubleClicks } from './guardDoubleClicks';
import { keepFocus } from './keepFocus';
import { startInShell } from './startInShell';
import { startRouterSync } from './startRouterSync';
import { followTenantColors } from './followTenantColors';

type AppStore = Pick<Store<RootState>, 'getState' | 'subscribe'> & { dispatch: AppDispatch };

/** Everything that happens once a page load. Nothing here waits for the server. */
export function startApplication(store: AppStore, drawApplication: () => void): void {
  startRouterSync(appHistory, store);
  followTenantColors(store);
  followOtherWindows(store);
  unsavedWork.guard(store);
  keepFocus();
  guardDoubleClicks();
  for (const eventName of ['dragover', 'drop']) {
    // A file that misses its place must not replace the application.
    document.addEventListener(eventName, (event) => event.preventDefault());
  }
  startInShell(drawApplication);
}
