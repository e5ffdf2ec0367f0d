/*
 * Runs the shell services against fakes: where a test needs a shell, it plants one on `window`,
 * calls a service, and checks what reached the shell, the browser or the store. Services that work
 * on state get a fresh store whose requests go to a `TestServer`. The planted shells, the spies,
 * the timers and `appHistory` are shared by all tests, so `afterEach` puts them back. A test that
 * changes something else, such as the language, the web storage or the store of `APIcall`, undoes
 * that itself.
 */
import { render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
// The whole store, as the page has it.
import { createAppStore } from '#/app/createAppStore';
import { APIcall } from '#/backend/apiClient';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { sessionActions } from '#/backend/session/sessionActions';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { TestServer } from '#/testing/TestServer';
import { formatMessage, initMessages } from '#/i18n/formatMessage';
import { loadMessages } from '#/i18n/languages';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { askToConfirm } from './askToConfirm';
import { externalAuthHandoff } from './externalAuthHandoff';
import { externalDownloadHandler } from './externalDownloadHandler';
import { mobileShell } from './mobileShell';
import { nativeDialogs } from './nativeDialogs';
import { openExternalUrlInNative } from './openExternalUrlInNative';
import { picturePicker } from './picturePicker';
import { PlatformDetector } from './PlatformDetector';
import { saveBlobAsFile } from './saveBlobAsFile';
import type { DesktopBridge, MobileShell } from './shellGlobals';
import { validatePushUrl } from './validatePushUrl';

/**
 * Assigns a whole new object, so services from an earlier call in the same test are gone. The
 * spread comes last, which lets a test bring its own `device`; without one the shell calls itself
 * Android.
 */
const startInMobileShell = (shell: MobileShell) => {
  window.mobileShell = { device: { platform: 'Android', version: '15', uuid: '1' }, ...shell };
};

/**
 * The cast allows a bridge with just the calls that a test needs. `isDesktopMode` is set together
 * with the bridge, so both have to be deleted afterwards.
 */
const startInDesktopShell = (bridge: Partial<DesktopBridge>) => {
  window.desktopShell = bridge as DesktopBridge;
  window.isDesktopMode = true;
};

/**
 * Each call gives a new store and a new server, so neither a registration id nor a recorded
 * request carries over from an earlier call.
 */
const start = () => {
  const server = new TestServer();
  const store = createAppStore({ APIcall: server });
  return { server, store };
};

/**
 * With an empty `href` the attribute stays off, because assigning an empty string would make the
 * link resolve to the page's own address.
 */
const drawLink = (href: string, isDownload = false) => {
  const link = document.createElement('a');
  if (href) link.href = href;
  link.toggleAttribute('download', isDownload);
  return link;
};

beforeEach(() => {
  // Keeps the output quiet when tests provoke failures on purpose. A test that cares about a log
  // entry has to look at the spy.
  for (const method of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation(() => undefined);
  }
});

afterEach(() => {
  // The shell is looked up on the window when it is needed, so one left behind would change how
  // the next test runs.
  delete window.mobileShell;
  delete window.desktopShell;
  delete window.isDesktopMode;
  vi.restoreAllMocks();
  // `openSignIn` turns on fake timers; left on, they would hold up a later test that waits on a
  // real timeout.
  vi.useRealTimers();
  // The push test expects to be at `/` still after two notifications that it must ignore, so no
  // path may stay behind.
  appHistory.replace('/');
});

// The pattern has no anchors, and only the matched part is returned. So host and query fall away,
// and `7xyz` is cut after its digits to give `/app/home/third_panel/7`. Letter case counts, and at
// least one digit must follow the kind of card.
test.each([
  ['https://acme.example/app/home/task/42?a=1', '/app/home/task/42'],
  ['/app/home/third_panel/7xyz', '/app/home/third_panel/7'],
  ['/app/home/TASK/42', null],
  ['/app/home/task/', null],
  ['/app/cases/42', null],
  ['', null],
])('a notification leads to cards only: %s', (url, path) => {
  expect(validatePushUrl(url)).toEqual({ isValid: path !== null, path });
});

test('registers the device once, follows its notifications, and lets it go at sign-out, also after acting for a colleague', async () => {
  // Keeps the latest handler for each event name, so the test can fire device events by hand.
  const handlers = new Map<string, (event: object) => void>();
  const channel = { on: (name: string, handler: never) => void handlers.set(name, handler) };
  startInMobileShell({ push: { init: () => channel } });
  const { server, store } = start();
  store.dispatch(mobileShell.initPushNotifications());
  const notify = (foreground: boolean, url: string) =>
    handlers.get('notification')?.({ additionalData: { foreground, url } });

  handlers.get('registration')?.({ registrationId: 'device-1' });
  // The device may report the same id again. `toMatchObject` also compares the length of an array,
  // so a second request would fail the check below.
  handlers.get('registration')?.({ registrationId: 'device-1' });
  await vi.waitFor(() => expect(store.getState().mobileShellState.registrationId).toBe('device-1'));
  expect(server.requests).toMatchObject([
    { path: '/qvruser/v0.1/device/gcm/', data: { cloud_message_type: 'FCM' } },
  ]);

  // Neither of these two may navigate: the first arrived while the application was open, and the
  // second does not lead to a card.
  notify(true, '/app/home/task/1');
  notify(false, '/admin/');
  expect(appHistory.location.pathname).toBe('/');
  // The host is dropped, so the application moves to the bare path within its own history.
  notify(false, 'https://acme.example/app/home/task/2');
  expect(appHistory.location.pathname).toBe('/app/home/task/2');

  // Registering again while acting for a colleague must send nothing: the list below still holds
  // one POST, followed by the DELETE for the same id.
  store.dispatch(sessionActions.impersonatingStart());
  store.dispatch(mobileShell.initPushNotifications());
  handlers.get('registration')?.({ registrationId: 'device-1' });
  await store.dispatch(mobileShell.deRegisterAPNS());
  expect(server.requests).toMatchObject([
    { method: 'POST' },
    { method: 'DELETE', path: '/qvruser/v0.1/device/gcm/device-1/' },
  ]);
  // A fresh store has no registration id, so there is nothing to take back and the command
  // rejects.
  await expect(start().store.dispatch(mobileShell.deRegisterAPNS())).rejects.toThrow(
    'No registration id',
  );
});

// The phone's sides are 1920 to 1080, about 1.78 to 1, and it stays free to rotate. The tablet's
// are 1600 to 1200, about 1.33 to 1, and it is locked.
test.each([
  ['a long phone', 1080, 1920, false],
  ['a tablet', 1600, 1200, true],
])('%s rotates unless it is held upright: %i by %i', async (_name, width, height, isLocked) => {
  const lockOrientation = vi.fn<() => void>();
  startInMobileShell({ screen: { getSize: async () => ({ width, height }), lockOrientation } });
  await start().store.dispatch(mobileShell.lockScreenRotation());
  expect(lockOrientation).toHaveBeenCalledTimes(isLocked ? 1 : 0);
});

test('a question is answered once: at once in a browser, later in the mobile shell', () => {
  vi.spyOn(window, 'confirm').mockReturnValue(true);
  vi.spyOn(window, 'prompt').mockReturnValue(null);
  const callback = vi.fn<(answer: unknown) => void>();
  // In a browser the answer is the return value. The callback stays silent, or a caller that uses
  // both would act twice.
  expect(nativeDialogs.confirm('Delete?', { callback })).toBe(true);
  expect(callback).not.toHaveBeenCalled();
  nativeDialogs.prompt('Why?', { callback });
  // A cancelled browser prompt gives null, which is passed on in the form of a device dialog:
  // button 1, the first one, and no text.
  expect(callback).toHaveBeenLastCalledWith({ buttonIndex: 1, input1: null });

  // Presses the second button at once. Buttons count from 1, so with `Cancel` and `OK` the number
  // 2 means yes.
  const confirm = vi.fn<NonNullable<MobileShell['dialogs']>['confirm']>((_text, answer) =>
    answer(2),
  );
  startInMobileShell({ dialogs: { confirm } as unknown as MobileShell['dialogs'] });
  expect(nativeDialogs.confirm('Delete?', { callback })).toBeUndefined();
  expect(callback).toHaveBeenLastCalledWith(2);
  // `slice(2)` skips the content and the callback. No title was given, so the question itself
  // stands in its place.
  expect(confirm.mock.lastCall?.slice(2)).toEqual(['Delete?', ['Cancel', 'OK']]);
  // Without a callback the answer can only come back as the return value, even inside the mobile
  // shell.
  expect(nativeDialogs.confirm('Delete?')).toBe(true);
});

test('in the mobile shell, a question under another title is asked in full', async () => {
  const confirm = vi.fn<(...args: unknown[]) => void>((_text, answer) =>
    (answer as (button: number) => void)(2),
  );
  startInMobileShell({ dialogs: { confirm } as unknown as MobileShell['dialogs'] });
  const text = 'message.unsubscribe_confirmation';
  expect(await askToConfirm({ text, title: 'label.tellwyn_navigation_alert' })).toBe(true);
  // The title is a different text here, so the content has to carry the whole message.
  expect(confirm.mock.lastCall?.[0]).toBe(formatMessage({ id: text }));

  await loadMessages('de');
  initMessages('de');
  await askToConfirm({ text });
  // Goes back to English before the check, so that a failed check does not leave the later tests
  // in German.
  initMessages('en-us');
  // The labels follow the language in force when the question is asked, not the one at load time.
  expect(confirm.mock.lastCall?.[3]).toEqual(['Abbrechen', 'OK']);
});

test('a picture comes from the device, or from a file where there is no camera', async () => {
  const inputRef = document.createElement('input');
  const click = vi.spyOn(inputRef, 'click');
  const promptCallback = vi.fn<(uri: string) => void>();
  // There is no shell yet, so the picker falls back to the file input and clicks it.
  picturePicker.promptPicturePicker({ inputRef, promptCallback });
  expect(click).toHaveBeenCalledTimes(1);

  startInMobileShell({
    camera: { getPicture: async ({ sourceType }) => `file:///${sourceType}.jpg` },
    dialogs: {
      confirm: (_text: string, answer: (index: number) => void) => answer(2),
    } as unknown as MobileShell['dialogs'],
  });
  // The fake dialog presses button 2, which stands for the photo library. The click count stays at
  // 1, as the file input is not used this time.
  picturePicker.promptPicturePicker({ inputRef, promptCallback });
  await vi.waitFor(() => expect(promptCallback).toHaveBeenCalledWith('file:///photoLibrary.jpg'));
  expect(click).toHaveBeenCalledTimes(1);
});

// URL parsing strips leading spaces and removes line breaks, so the second address is also a
// `javascript:` one. Comparing the start of the raw text would miss it.
test.each(['javascript:alert(1)', ' java\nscript:alert(1)', 'data:text/html,<script></script>'])(
  'never opens an address that is code: %s',
  (url) => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    openExternalUrlInNative(url);
    // The same spy serves as the browser's and the shell's `open`, so one check covers all three
    // calls.
    startInMobileShell({ inAppBrowser: { open: open as never } });
    externalAuthHandoff.loginExternally(url);
    externalAuthHandoff.logoutExternallyWithURL(url);
    expect(open).not.toHaveBeenCalled();
  },
);

test('a page that was opened has no hold on the application', () => {
  const opened = { opener: window } as unknown as Window;
  vi.spyOn(window, 'open').mockReturnValue(opened);
  openExternalUrlInNative('https://example.com/');
  // Through `opener`, a page could steer the window that opened it.
  expect(opened.opener).toBeNull();
});

test('the shells open the links that they cannot follow by themselves', () => {
  const open = vi.fn<(...target: unknown[]) => never>();
  const preventDefault = vi.fn<() => void>();
  const click = (link: HTMLAnchorElement) =>
    externalDownloadHandler({ currentTarget: link, preventDefault });

  // With no shell the browser handles the download itself, and the click must go through
  // untouched.
  click(drawLink('https://files.example/a.pdf', true));
  startInDesktopShell({});
  // A plain link, without `download`, is left alone in the desktop shell too.
  click(drawLink('https://files.example/page'));
  expect(preventDefault).not.toHaveBeenCalled();

  // The desktop bridge is still on the window here, yet the mobile shell is the one that opens
  // both links.
  startInMobileShell({ inAppBrowser: { open } });
  click(drawLink('https://files.example/page'));
  click(drawLink('mailto:anna@example.com'));
  // A web page opens with `_self` and no options, while `mailto:` goes to `_system`.
  expect(open.mock.calls).toEqual([
    ['https://files.example/page', '_self', undefined],
    ['mailto:anna@example.com', '_system', 'location=yes'],
  ]);
  // Both clicks are stopped, or each link would be followed a second time by the web view.
  expect(preventDefault).toHaveBeenCalledTimes(2);
});

test('a page of ours that opens beside a shell is at the address of the company', () => {
  // Inside a shell a bare path would resolve against the shell's own address, which is of no use
  // to a separate browser.
  startInDesktopShell({});
  render(<ExternalLink href="/portal?phrase=Badge">Ask</ExternalLink>);
  const link = screen.getByRole('link');
  expect(link.getAttribute('href')).toBe(`${apiEndpoints.getApiServer()}/portal?phrase=Badge`);
});

test('the desktop shell saves files under their name, and never an error page in their place', async () => {
  const { store } = start();
  // The download reports its failure through the store of `APIcall`, so the test lends it its own
  // store and returns the old one at the end.
  const { store: pageStore } = APIcall;
  APIcall.setStore(store);
  const saveTo = vi.fn<(path: string) => Promise<void>>().mockResolvedValue();
  const showSaveDialog = vi.fn<NonNullable<DesktopBridge['showSaveDialog']>>(
    async ({ defaultPath }) => ({ filePath: `/home/${defaultPath}` }),
  );
  // The fake request reads this variable on every call, so changing it later changes the next
  // answer without a new shell.
  let status = 200;
  startInDesktopShell({ showSaveDialog, request: async () => ({ status, saveTo }) });

  // The name is the last part of the path, with its inner dots kept. The dot in `v1.2` and the
  // slash and dot in the query do not count.
  openExternalUrlInNative('https://files.example/v1.2/my.list.csv?signature=a.b/c');
  await vi.waitFor(() => expect(saveTo).toHaveBeenCalledWith('/home/my.list.csv'));

  status = 403;
  openExternalUrlInNative('https://files.example/report.pdf?signature=old');
  await vi.waitFor(() =>
    expect(store.getState().toastNotifications).toMatchObject([
      { className: 'error', message: expect.stringContaining('report.pdf') },
    ]),
  );
  // Still the one call from the first file: the body of the 403 answer was not written to disk.
  expect(saveTo).toHaveBeenCalledTimes(1);

  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  // The last part of the path, `page`, has no extension, and the `1.2` in the query is not taken
  // for one. So the address is opened rather than saved.
  openExternalUrlInNative('https://example.com/page?version=1.2');
  expect(open).toHaveBeenCalledWith('https://example.com/page?version=1.2', '_system');
  if (pageStore) APIcall.setStore(pageStore);
});

test('a file is named after its kind, and the mobile shell opens it at once', async () => {
  const data = new Blob(['a,b'], { type: 'text/csv;charset=utf-8' });
  vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:csv');
  const links: string[] = [];
  // A named function and not an arrow, because `this` has to be the clicked link.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function click(
    this: HTMLAnchorElement,
  ) {
    links.push(`${this.href} ${this.download}`);
  });
  await saveBlobAsFile(data, 'Survey Report');
  expect(links).toEqual(['blob:csv Survey Report.csv']);

  const write = vi.fn<(...file: unknown[]) => Promise<string>>().mockResolvedValue('file:///1');
  // The file is written but cannot be opened, and that refusal must reach the caller.
  const open = vi.fn<(...file: unknown[]) => Promise<void>>().mockRejectedValue(new Error('full'));
  startInMobileShell({ files: { write, open } });
  await expect(saveBlobAsFile(data, 'Survey Report')).rejects.toThrow('full');
  expect(write).toHaveBeenCalledWith('Download', 'Survey Report.csv', data);
  // The count is unchanged, so a refusal by the device does not fall back to a browser download.
  expect(links).toHaveLength(1);
});

/** A window over the application, whose pages keep `items`. */
function openSignIn() {
  // Comes before the window opens, so that the polling for a token waits on the fake clock.
  vi.useFakeTimers();
  const handlers = new Map<string, (event: object) => void>();
  const items = new Map<string, string>();
  const signIn = {
    addEventListener: (name: string, handler: never) => void handlers.set(name, handler),
    // Takes the key from between the quotes of a `getItem` call and answers null for a missing
    // one, as `localStorage` does. The script that marks the window passes no `onResult`, so for
    // it nothing is looked up.
    executeScript: ({ code }: { code: string }, onResult?: (results: unknown[]) => void) =>
      onResult?.([items.get(/'(.*)'/.exec(code)?.[1] ?? '') ?? null]),
    close: vi.fn<() => void>(),
  };
  startInMobileShell({ inAppBrowser: { open: () => signIn as never } });
  const visit = async (url: string) => {
    handlers.get('loadstart')?.({ url });
    // 100 ms is room for many polls at 5 ms, but for none at 500 ms. The async form also lets
    // promises settle between timers.
    await vi.advanceTimersByTimeAsync(100);
  };
  return { items, signIn, visit };
}

test('takes the session out of the sign-in window, and only from the landing page', async () => {
  const { items, signIn, visit } = openSignIn();
  externalAuthHandoff.loginExternally('https://provider.example/');
  items.set(HANDOVER_KEYS.authToken, 'not for us');
  // Both the path and the query look like the landing page, but the host is the provider's, so the
  // token in that window is not taken.
  await visit('https://provider.example/auth/saml?next=http://localhost/auth/saml');
  expect(signIn.close).not.toHaveBeenCalled();

  items.clear();
  // The landing page has stored nothing yet. The token appears only afterwards, so it is a
  // repeated poll that finds it.
  await visit('http://localhost/auth/saml');
  items.set(HANDOVER_KEYS.authToken, 'token');
  await vi.advanceTimersByTimeAsync(100);
  expect(signIn.close).toHaveBeenCalledTimes(1);
  expect(webStorage.getItem(HANDOVER_KEYS.authToken)).toBe('token');
  expect(appHistory.location.pathname).toBe('/auth/saml');
  // `afterEach` does not clear the web storage, so the copied token is removed here.
  webStorage.removeItem(HANDOVER_KEYS.authToken);
});

// The answer behind `#` wins over the query: `?lang=de#code=1` gives `code=1`. Without a fragment
// the query is taken, as in the row before.
test.each([
  ['auth/saml', { accessToken: 'token', isOAuth: true, isSAML: true, sessionIndex: '7' }],
  ['auth/oauth?code=1', { isOAuth: true, isSAML: false, queryParams: 'code=1' }],
  ['auth/oauth?lang=de#code=1', { isOAuth: true, isSAML: false, queryParams: 'code=1' }],
])(
  "a page with the sign-in kit gets the result from the company's own %s",
  async (path, result) => {
    const { items, signIn, visit } = openSignIn();
    const outcome = new PlatformDetector().handleSingleSignOn(
      'https://provider.example/',
      'https://acme.example',
    );
    // Both items must be there before the landing page loads. The first read then finds the token,
    // while the next poll would come after 500 ms, later than `visit` advances the clock.
    items.set(HANDOVER_KEYS.authToken, 'token').set(HANDOVER_KEYS.sessionIndex, '7');
    // The same path on the provider's host must neither settle the promise nor close the window.
    await visit(`https://provider.example/${path}`);
    expect(signIn.close).not.toHaveBeenCalled();
    await visit(`https://acme.example/${path}`);
    expect(await outcome).toEqual(result);
    expect(signIn.close).toHaveBeenCalledTimes(1);
  },
);
