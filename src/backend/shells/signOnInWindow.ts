import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { parseAddress } from '#/core/urls/parseAddress';
import type { SignOnResult } from './PlatformDetector';
import type { InAppWindow } from './shellGlobals';
import { markWindow, readItem, SIGN_IN_WINDOW } from './signInWindow';

const POLL_MS = 500;

/**
 * The identity provider's pages in a window over the page. Gives what the company's own landing page has got there;
 * `server` is the company's address, and no other host is believed.
 */
export function signOnInWindow(url: string, server: string): Promise<SignOnResult> {
  const signIn = window.mobileShell?.inAppBrowser?.open(url, '_blank', SIGN_IN_WINDOW);
  return new Promise<SignOnResult>((resolve, reject) => {
    if (!signIn) throw new Error('This device opens no window.');
    let isOver = false;
    let pagesLoaded = 0;
    const end = (tell: () => void) => {
      isOver = true;
      tell();
    };
    const fail = (message: unknown) =>
      end(() => reject(Object.assign(new Error(String(message)), { isOAuth: true, isSAML: true })));

    signIn.addEventListener('exit', () => {
      if (!isOver) fail('The window was closed.');
    });
    signIn.addEventListener('loadstart', ({ url: address }) => {
      if (isOver) return;
      pagesLoaded += 1;
      const page = pagesLoaded;
      const finish = (result: SignOnResult) => {
        end(() => resolve(result));
        signIn.close();
      };
      try {
        markWindow(signIn);
        if (parseAddress(address)?.host !== parseAddress(server)?.host) return;
        if (/\bauth\/saml\b/.test(address)) {
          takeToken(signIn, () => isOver || page !== pagesLoaded).then(
            (result) => result && finish(result),
            fail,
          );
        } else if (/\bauth\/oauth\b/.test(address) && !address.includes('redirect_uri')) {
          finish({ isOAuth: true, isSAML: false, queryParams: readAnswer(address) });
        }
      } catch (error) {
        fail(error);
      }
    });
  });
}

/** Waits for the landing page to store a token. Nothing when the window went on or was closed. */
async function takeToken(
  signIn: InAppWindow,
  isGone: () => boolean,
): Promise<SignOnResult | undefined> {
  let accessToken = await readItem(signIn, HANDOVER_KEYS.authToken);
  while (!accessToken && !isGone()) {
    await new Promise((resolve) => setTimeout(resolve, POLL_MS));
    accessToken = await readItem(signIn, HANDOVER_KEYS.authToken);
  }
  if (!accessToken || isGone()) return undefined;
  const sessionIndex = (await readItem(signIn, HANDOVER_KEYS.sessionIndex)) ?? undefined;
  return { accessToken, isOAuth: true, isSAML: true, sessionIndex };
}

/** Most providers answer behind "#", some behind "?". */
function readAnswer(address: string): string {
  const [path = '', fragment] = address.split('#');
  return fragment ?? path.split('?')[1] ?? '';
}
