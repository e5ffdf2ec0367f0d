import { getShell } from './getShell';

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

/** Such an address would run with the application's own rights. */
function runsCode(url: string): boolean {
  return URL.canParse(url) && ['javascript:', 'data:', 'vbscript:'].includes(new URL(url).protocol);
}
