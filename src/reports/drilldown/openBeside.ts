import type { History } from 'history';
import { platformDetect } from '#/backend/shells/platformDetect';

/** Where a link leads that opens beside the page. The applications for phones and desktops have one window only. */
export function getNewTabTarget(): '_blank' | undefined {
  return platformDetect.isMobileShell() || platformDetect.isDesktopShell() ? undefined : '_blank';
}

/** Opens a page of ours in a tab of its own. */
export function openBeside(history: History, path: string): void {
  if (getNewTabTarget()) window.open(history.createHref(path), '_blank', 'noopener');
  else history.push(path);
}
