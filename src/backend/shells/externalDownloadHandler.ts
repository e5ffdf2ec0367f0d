import { getShell } from './getShell';
import { openExternalUrlInNative } from './openExternalUrlInNative';

interface LinkClick {
  readonly currentTarget: HTMLAnchorElement;
  readonly preventDefault?: () => void;
}

/** For every link that leads out: opens it where the shell can't follow links by itself. */
export function externalDownloadHandler(event: LinkClick): void {
  const link = event.currentTarget;
  if (!getShell().takesOverLink(link)) return;
  event.preventDefault?.();
  if (link.href) openExternalUrlInNative(link.href);
  else console.error('Opened externalDownloadHandler with no valid href in event object');
}
