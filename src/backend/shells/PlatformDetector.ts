import { externalAuthHandoff } from './externalAuthHandoff';
import { hasDesktopBridge, hasMobilePlatform } from './shellGlobals';
import { signOnInWindow } from './signOnInWindow';

/** What an identity provider's pages have led to. */
export interface SignOnResult {
  readonly accessToken?: string;
  readonly sessionIndex?: string;
  readonly isOAuth: boolean;
  readonly isSAML: boolean;
  /** For the server to judge. */
  readonly queryParams?: string;
}

export type PlatformType = 'mobile shell' | 'desktop shell' | 'teams' | 'web';

/** Where a page with the sign-in kit runs, and how people sign on there with their company's identity provider. */
export class PlatformDetector {
  readonly type = findType();

  /** Pages of `server`, the company's address, are the only ones that may hand a session over. */
  readonly handleSingleSignOn = (url: string, server: string): Promise<SignOnResult> => {
    if (this.type === 'mobile shell') return signOnInWindow(url, server);
    if (this.type === 'desktop shell') {
      const answer = window.desktopShell?.invoke?.('ssoRequest', url);
      return (answer as Promise<SignOnResult> | undefined) ?? Promise.reject(new Error('No shell'));
    }
    // The provider leads to the application, which keeps the session for this page, too.
    externalAuthHandoff.loginExternally(url);
    return new Promise(() => undefined);
  };
}

function findType(): PlatformType {
  if (hasMobilePlatform()) return 'mobile shell';
  if (hasDesktopBridge()) return 'desktop shell';
  // The script that Teams' own pages bring along.
  return 'microsoftTeams' in globalThis ? 'teams' : 'web';
}
