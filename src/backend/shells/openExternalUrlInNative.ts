import { getShell } from './getShell';
import { runsCode } from './runsCode';

/**
 * Opens or downloads an address outside the application. Browsers on iOS block a window that opens after a wait: open
 * an empty one in the click itself, and hand it over here.
 */
export function openExternalUrlInNative(url = '', openedWindow?: Window | null): void {
  if (runsCode(url)) {
    console.error('Refused to open', url);
    openedWindow?.close();
    return;
  }
  getShell().openExternalUrl(url, openedWindow);
}
