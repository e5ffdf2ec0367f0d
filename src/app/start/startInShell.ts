import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { nativeCopy } from '#/backend/shells/nativeCopy';
import { platformDetect } from '#/backend/shells/platformDetect';
import { appStorage } from '#/backend/storage/appStorage';
import { STORAGE_KEYS, type StorageKey } from '#/backend/storage/storageKeys';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { pageAnalytics } from '#/lumeno/pageAnalytics';
import { loadPageAnalytics } from './loadPageAnalytics';

/** Finds out which shell the page runs in, chooses the first page there, and draws it. */
export function startInShell(drawApplication: () => void): void {
  if (platformDetect.isMobileShell()) startInMobileShell(drawApplication);
  else if (platformDetect.isDesktopShell()) startInDesktopShell(drawApplication);
  else startInBrowser(drawApplication);
}

/** The address bar has chosen the page already. */
function startInBrowser(drawApplication: () => void): void {
  drawApplication();
  pageAnalytics.page();
  loadPageAnalytics();
}

function startInDesktopShell(drawApplication: () => void): void {
  // A sign-in at the company's own provider comes back with an address of its own.
  if (!window.location.hash.includes('#/auth')) {
    openFirstPage(appStorage.has('SESSION') && appStorage.has('TENANT_URL'));
  }
  window.addEventListener('online', desktopBridge.tellWindowIsOnline);
  drawApplication();
}

function startInMobileShell(drawApplication: () => void): void {
  document.addEventListener('deviceready', () => {
    void Promise.all(Object.values(STORAGE_KEYS).map(restoreFromNativeStorage)).then(() => {
      const tenantUrl = appStorage.get('TENANT_URL');
      // The web view may not have known the company before.
      if (tenantUrl) apiEndpoints.setDomainResolution(tenantUrl);
      openFirstPage(Boolean(tenantUrl));
      drawApplication();
    });
  });
}

function openFirstPage(isTenantKnown: boolean): void {
  appHistory.push(appRoutes.genPath(isTenantKnown ? 'app.toDo' : 'noTenant'));
}

/** The system may have emptied the web view's storage; the shell's own copy survives that. */
async function restoreFromNativeStorage(key: StorageKey): Promise<void> {
  const value = await nativeCopy.getItem(appStorage.storageKeyFor(key));
  if (value != null) appStorage.put(key, value as never);
}
