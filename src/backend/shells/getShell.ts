/*
 * Picks the shell's implementation anew at each call: mobile is tested first, then desktop, and
 * every other setting gets the browser's.
 */
import { inBrowser } from './inBrowser';
import { inDesktopShell } from './inDesktopShell';
import { inMobileShell } from './inMobileShell';
import { platformDetect } from './platformDetect';
import type { Shell } from './Shell';

export function getShell(): Shell {
  if (platformDetect.isMobileShell()) return inMobileShell;
  return platformDetect.isDesktopShell() ? inDesktopShell : inBrowser;
}
