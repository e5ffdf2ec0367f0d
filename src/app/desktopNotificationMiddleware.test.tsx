import { afterEach, expect, test, vi } from 'vitest';
import type { DesktopBridge } from '#/backend/shells/shellGlobals';
import { desktopShellActions } from '#/core/appUI/desktopShellActions';
import { appHistory } from '#/core/routes/appHistory';
import { TestServer } from '#/testing/TestServer';
import { createAppStore } from './createAppStore';

afterEach(() => {
  vi.unstubAllGlobals();
  appHistory.replace('/');
});

class SystemNotification extends EventTarget {
  static readonly shown: SystemNotification[] = [];
  readonly text: string;
  constructor(title: string, options: { body: string }) {
    super();
    this.text = `${title}: ${options.body}`;
    SystemNotification.shown.push(this);
  }
}

test('the desktop shell shows a push, and a click opens its card and no other address', () => {
  const ipcSend = vi.fn<DesktopBridge['ipcSend']>();
  vi.stubGlobal('Notification', SystemNotification);
  vi.stubGlobal('desktopShell', { ipcSend });
  const store = createAppStore({ APIcall: new TestServer() });
  const push = (url: string) =>
    store.dispatch(desktopShellActions.desktopNotification({ message: 'Approved', url }));

  push('https://acme.test/app/home/task/1');
  expect(SystemNotification.shown).toHaveLength(0);

  vi.stubGlobal('isDesktopMode', true);
  push('https://acme.test/app/home/task/42?from=mail');
  push('https://evil.test/');
  const [card, other] = SystemNotification.shown;
  expect(card?.text).toBe('Tellwyn: Approved');

  const { pathname } = appHistory.location;
  other?.dispatchEvent(new Event('click'));
  expect(appHistory.location.pathname).toBe(pathname);
  card?.dispatchEvent(new Event('click'));
  expect(appHistory.location.pathname).toBe('/app/home/task/42');
  expect(ipcSend).toHaveBeenCalledExactlyOnceWith('notification-clicked');
});
