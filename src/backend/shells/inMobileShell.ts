/*
 * Carries out the Shell contract with the services on `window.mobileShell`. Dialogs fall back to
 * the browser's where the service is missing, while addresses go to the in-app browser through
 * `openWindow`, which does nothing without it. Native dialogs answer by callback only, the
 * browser's `confirm` by its return value only.
 */
import { inBrowser } from './inBrowser';
import { mobileShell } from './mobileShell';
import { platformDetect } from './platformDetect';
import type { Shell } from './Shell';
import { openSignInWindow } from './signInWindow';

const MAIL_LINK = /mailto:[^\s@]+@[^\s@]+\.[^\s@]/i;

export const inMobileShell: Shell = {
  alert: (text, options) => {
    const dialogs = window.mobileShell?.dialogs;
    if (!dialogs || !options) return inBrowser.alert(text);
    const { buttons, callback, content, title } = options;
    dialogs.alert(content, () => callback(1), title, buttons);
  },
  confirm: (text, options) => {
    const dialogs = window.mobileShell?.dialogs;
    if (!dialogs || !options) return inBrowser.confirm(text);
    dialogs.confirm(options.content, options.callback, options.title, options.buttons);
    // Undefined tells callers such as `askToConfirm` to wait for the callback; a boolean would
    // settle their answer before the person has pressed anything.
    return undefined;
  },
  prompt: (text, options) => {
    const dialogs = window.mobileShell?.dialogs;
    if (!dialogs) return inBrowser.prompt(text, options);
    const { buttons, callback, content, defaultText, title } = options;
    dialogs.prompt(content, callback, title, buttons, defaultText);
  },
  takePicture: async (sourceType) => {
    const { camera } = window.mobileShell ?? {};
    // In an async function this becomes a rejection, which the picture picker catches like a
    // cancelled picture.
    if (!camera) throw new Error('This device offers no camera.');
    return camera.getPicture({
      cameraDirection: 1,
      correctOrientation: true,
      destinationType: 'fileUri',
      encodingType: 'jpeg',
      mediaType: 'picture',
      quality: 50,
      sourceType,
    });
  },
  openExternalUrl: (url, openedWindow) => {
    // Mail links are tested first, or on iOS they would be loaded into the window that the click
    // has opened.
    if (MAIL_LINK.test(url)) openWindow(url, '_system', 'location=yes');
    else if (openedWindow && platformDetect.isIOS()) openedWindow.location.href = url;
    else openWindow(url, '_self');
  },
  // Makes `externalDownloadHandler` stop every link's own navigation and pass its address to
  // `openExternalUrl`.
  takesOverLink: () => true,
  loginExternally: openSignInWindow,
  logoutExternallyWithHTML: (html) => {
    // `btoa` throws on characters above 255, so each UTF-8 byte becomes one character: "é" turns
    // into 195 and 169, which the page's charset joins again.
    const bytes = Array.from(new TextEncoder().encode(html), (byte) => String.fromCharCode(byte));
    const page = `data:text/html;charset=utf-8;base64,${btoa(bytes.join(''))}`;
    openWindow(page, '_blank', 'hidden=no,location=no');
  },
  logoutExternallyWithURL: (url) => {
    const logoutWindow = openWindow(
      url,
      '_blank',
      'location=no, clearsessioncache=yes, clearcache=yes, hardwareback=no',
    );
    // The window stays open for the provider's pages and closes once it starts to load an address
    // with this text.
    logoutWindow?.addEventListener('loadstart', ({ url: address }) => {
      if (address.includes('logout?isLocalOnly')) logoutWindow.close();
    });
  },
  deRegisterNotifications: mobileShell.deRegisterAPNS,
};

function openWindow(url: string, target: string, options?: string) {
  return window.mobileShell?.inAppBrowser?.open(url, target, options);
}
