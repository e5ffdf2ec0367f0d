/*
 * Carries out the Shell contract through the desktop bridge on `window`. Sign-in and sign-out
 * leave as one-way messages by `send`, so no result comes back here. Addresses to open are first
 * sorted by `findFileName`: files go to `download`, which reports failures as a toast, and the
 * rest open as pages.
 */
import { APIcall } from '#/backend/apiClient';
import { toastActions } from '#/backend/toasts/toastActions';
import { formatMessage } from '#/i18n/formatMessage';
import { desktopBridge } from './desktopBridge';
import { inBrowser } from './inBrowser';
import type { Shell } from './Shell';

export const inDesktopShell: Shell = {
  alert: inBrowser.alert,
  confirm: inBrowser.confirm,
  // A null answer means cancelled and gives button 1; any text, even an empty one, gives 2.
  // Without the bridge's prompt the callback is never called.
  prompt: (_text, { buttons, callback, content, defaultText, title }) => {
    window.desktopShell
      ?.prompt?.({ buttons, label: content, title, value: defaultText })
      .then((input1) => callback({ buttonIndex: input1 === null ? 1 : 2, input1 }))
      .catch((error: unknown) => console.error(error));
  },
  openExternalUrl: (url) => {
    const fileName = findFileName(url);
    if (fileName) void download(url, fileName);
    else window.open(url, '_system');
  },
  takesOverLink: (link) => link.hasAttribute('download'),
  loginExternally: (url) => {
    console.log('Signing in at', url);
    send('request-sso-login', url);
  },
  logoutExternallyWithHTML: (html) => send('request-sso-logout-with-html', html),
  logoutExternallyWithURL: (url) => send('request-sso-logout-with-url', url),
  deRegisterNotifications: desktopBridge.deRegisterClientNotification,
};

function send(channel: string, payload: string): void {
  window.desktopShell?.ipcSend(channel, payload);
}

/** Links to files carry a signature as their query; without one an address is a page. */
function findFileName(url: string): string | undefined {
  // For "/files/report.pdf?x=1" the name is "report.pdf". Without "?x=1" the query is undefined
  // and the address counts as a page, as does a name that starts with a dot or has no ending.
  const [path = '', query] = url.split('?');
  const name = path.slice(path.lastIndexOf('/') + 1);
  return query !== undefined && /^[^.].*\.[^.]+$/.test(name) ? name : undefined;
}

async function download(url: string, defaultPath: string): Promise<void> {
  const { desktopShell } = window;
  try {
    const choice = await desktopShell?.showSaveDialog?.({ defaultPath });
    // Closing the dialog without a choice is no failure, so it ends without a toast.
    if (!choice?.filePath) return;
    const answer = await desktopShell?.request?.(
      url.startsWith('https://') ? 'https' : 'http',
      url,
    );
    // An expired link is answered too, with a page that says so.
    if (!answer || answer.status < 200 || answer.status > 299) throw new Error('Not downloaded.');
    // Awaited so that a failure while writing also reaches the catch below.
    await answer.saveTo(choice.filePath);
  } catch {
    const message = formatMessage({ id: 'ui.failure.download', values: { name: defaultPath } });
    APIcall.store?.dispatch(toastActions.error({ message }));
  }
}
