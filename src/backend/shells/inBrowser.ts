import { platformDetect } from './platformDetect';
import type { Shell } from './Shell';

/** An ordinary browser window, or a page of another company site that frames the application. */
export const inBrowser: Shell = {
  alert: (text) => window.alert(text),
  confirm: (text) => window.confirm(text),
  prompt: (text, { callback, defaultText }) => {
    const input1 = window.prompt(text, defaultText);
    callback({ buttonIndex: input1 === null ? 1 : 2, input1 });
  },
  openExternalUrl: (url, openedWindow) => {
    if (openedWindow && platformDetect.isIOS()) {
      openedWindow.opener = null;
      openedWindow.location.href = url;
      return;
    }
    const opened = window.open(url, 'qvr_download');
    // The page there must not be able to move ours.
    if (opened) opened.opener = null;
  },
  takesOverLink: () => false,
  loginExternally: (url) => window.location.assign(url),
  logoutExternallyWithHTML: (html) => {
    // The browser may refuse a window that opens long after the click.
    const page = window.open('', '_blank')?.document;
    page?.write(html);
    page?.close();
  },
  logoutExternallyWithURL: (url) => window.location.assign(url),
  deRegisterNotifications: () => () => Promise.resolve(),
};
