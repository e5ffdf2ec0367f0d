/*
 * Drives the application in a browser through the ways it can start: at an unknown address, with a
 * script missing, with a failing or absent server, and inside a desktop or a mobile shell. The
 * tests share one `stage`, which hands out pages and holds the company: its `control` sets off
 * failures, its `world` keeps the records. A failure set for `*` is in force until `calm()`, so
 * each test that sets one calls it before waiting for the recovery. The shell tests put their
 * globals into the page before it first loads, and sign in with a session that was fetched over
 * HTTP.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { people, PASSWORD } from '../demo/people/people';
import { setStage } from './browser';

const stage = setStage();

test("an address without a page says so, in the company's name and colours and the reader's language", async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/nowhere`);
  await page.getByRole('heading', { name: 'Error 404: Page not found' }).waitFor();
  // This polls inside the page, so a title that is set later than the heading still passes.
  await page.waitForFunction(() => document.title === '404: Resource Not Found - Aldermoor');
  expect(await readPrimaryColor(page)).not.toBe('#cccccc');

  const { users } = stage.company.world;
  const ravi = users.all().find(({ email }) => email.startsWith('ravi.deshpande'));
  // The language has to be in the world before `enter`, so that the session and its pages start
  // with it.
  users.change(Number(ravi?.id), { preferred_language_id: 'de' });
  const own = await stage.enter('ravi.deshpande');
  await own.goto(`${stage.url}/nowhere`);
  await own.getByRole('heading', { name: 'Fehler 404: Seite nicht gefunden' }).waitFor();
});

test('a page whose file is missing reloads once, then offers to try again', async () => {
  const page = await stage.openPage();
  let loads = 0;
  page.on('load', () => (loads += 1));
  // The route has to be there before `goto`, or the script would arrive and nothing would fail.
  await page.route(/TenantSelectPage.*\.js/, (route) => route.abort());
  await page.goto(`${stage.url}/notenant`);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  // The first visit counts 1 and the page's own reload makes it 2. A page that kept reloading
  // would go beyond that, and one that gave up at once would stay at 1.
  expect(loads).toBe(2);
  // The button can lead somewhere only once the script is let through again.
  await page.unroute(/TenantSelectPage.*\.js/);
  await tryAgain.click();
  await page.getByRole('button', { name: 'Select Tenant' }).waitFor();
});

test('a failed start says so, and starts anew on request', async () => {
  const page = await stage.enter('employee');
  // The trouble starts after `enter`, which needs a working server to sign in. The reload then
  // meets status 500 for its requests.
  stage.company.control.trouble('*', { status: 500 });
  await page.reload();
  await page.getByRole('heading', { name: "We couldn't load your workspace" }).waitFor();
  expect(await page.getByText('SEE CONSOLE').count()).toBe(0);
  stage.company.control.calm();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('navigation').getByRole('link', { name: 'Home' }).waitFor();
  await page.getByRole('img', { name: 'Aldermoor' }).waitFor();
  expect(await readPrimaryColor(page)).not.toBe('#cccccc');
  expect(await page.getByRole('button', { name: 'Try again' }).count()).toBe(0);
});

test('a page that finds no server says so, and goes on by itself when there is one', async () => {
  const page = await stage.openPage();
  stage.company.control.trouble('*', { isCut: true });
  await page.goto(`${stage.url}/login`);
  await page.getByText("We can't reach the server").waitFor();
  // Nothing is clicked from here on: the login heading has to appear because the page itself tries
  // again.
  stage.company.control.calm();
  await page.getByRole('heading', { name: 'Log in to Aldermoor' }).waitFor();
  expect(await page.getByRole('button', { name: 'Try again' }).count()).toBe(0);
});

test('the desktop shell opens at the company that was chosen in it', async () => {
  const page = await stage.openPage();
  // An init script runs before the page's own scripts, and again on every load. The shell is
  // therefore there after the reload too, with an empty `sent`.
  await page.addInitScript(() => {
    const sent: unknown[] = [];
    Object.assign(window, {
      sent,
      desktopShell: {
        getAppName: () => 'Quarvel',
        getOSPlatform: () => 'linux',
        getOSHostName: () => 'desk-7',
        getAppVersion: () => '4.2.0',
        ipcSend: (...message: unknown[]) => sent.push(message),
        ipcOn: () => undefined,
      },
    });
  });
  await page.goto(stage.url);
  await page.waitForURL(/#\/notenant$/);
  await page.getByRole('button', { name: 'Version Info' }).click();
  await page.getByText('App Version: 4.2.0').waitFor();

  // Local storage belongs to an origin, so the session can be written only after a page of the
  // stage has opened. Each value is wrapped, so the address is kept as `{"data": address}`, and
  // the reload makes the application read it.
  await page.evaluate(
    (entries) => {
      for (const [key, data] of entries) localStorage.setItem(key, JSON.stringify({ data }));
    },
    await createStoredSession(),
  );
  await page.reload();
  await page.waitForURL(/#\/app\/home$/);
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  // `ipcSend` keeps its arguments as an array, so a message without details is
  // `['window-online']`. Other messages may stand beside it.
  expect(await page.evaluate(() => Reflect.get(window, 'sent'))).toContainEqual(['window-online']);

  // The application that runs here would only change its page.
  await page.goto('about:blank');
  await page.goto(`${stage.url}/#/auth/oauth`);
  await page.getByRole('heading', { name: 'Log in to Aldermoor' }).waitFor();
  await page.waitForURL(/#\/auth\/oauth$/);
});

test('the mobile shell brings back what the system took, and opens what people tap outside', async () => {
  const { control } = stage.company;
  const page = await stage.openPage();
  await page.addInitScript(putMobileShell, await createStoredSession());
  // Adds a setting to the HTML of the start page: `{"apiServer"` becomes
  // `{"tenantLookupDomain":"cloud.example","apiServer"`. The deep link below is an address under
  // that domain.
  await page.route(stage.url, async (route) => {
    const html = await (await route.fetch()).text();
    const settings = '{"tenantLookupDomain":"cloud.example",';
    await route.fulfill({
      contentType: 'text/html',
      body: html.replace('{"apiServer"', `${settings}"apiServer"`),
    });
  });
  await page.goto(stage.url);
  // The application has to wait for `deviceready`, and draws nothing before it.
  expect(await page.locator('#app').textContent()).toBe('');
  await page.evaluate(() => document.dispatchEvent(new Event('deviceready')));
  await page.waitForURL(/#\/app\/home$/);
  await page.getByRole('navigation').getByRole('link', { name: 'Home' }).waitFor();

  // Calls the handler that the application registered under this name. It throws if there is none,
  // so it may be used only after the start.
  const tell = (eventName: string, event: unknown) =>
    page.evaluate(([name, details]) => Reflect.get(window, 'heard')[name](details), [
      eventName,
      event,
    ] as const);
  await tell('registration', { registrationId: 'device-77' });
  // Until the request arrives, `[0]` is undefined and the expectation fails, which makes `waitFor`
  // try again.
  await vi.waitFor(() =>
    expect(control.requestsTo('POST qvruser/v0.1/device/gcm')[0]?.body).toMatchObject({
      registration_id: 'device-77',
    }),
  );
  // The host is not that of the stage. What counts is the path, which ends up behind the `#`.
  await tell('notification', { additionalData: { url: 'https://x.example/app/home/task/12' } });
  await page.waitForURL(/#\/app\/home\/task\/12$/);
  await tell('launchedAppFromDeepLink', {
    url: 'https://aldermoor.cloud.example/app/about-tellwyn',
  });
  await page.waitForURL(/#\/app\/about-tellwyn$/);
});

/** Runs in the page. What the application listens to can be set off by name in `window.heard`. */
function putMobileShell(entries: [string, unknown][]): void {
  // The function is sent to the browser as text, so it can use nothing from this module but its
  // argument.
  const stored = new Map(entries);
  const heard: Record<string, unknown> = {};
  // Push events and deep links share this one record. A second handler for the same name replaces
  // the first.
  const listen = (eventName: string, handler: unknown) => (heard[eventName] = handler);
  Object.assign(window, {
    heard,
    mobileShell: {
      device: { platform: 'Android', version: '15', uuid: 'phone-1' },
      push: { init: () => ({ on: listen }) },
      universalLinks: { subscribe: listen },
      storage: {
        // Asks `has` and not the value, so that a key without an entry goes to `onError`, while an
        // entry with an empty value would still be handed over.
        getItem: (key: string, onValue: (value: unknown) => void, onError: () => void) =>
          stored.has(key) ? onValue(stored.get(key)) : onError(),
        setItem: () => undefined,
        removeItem: () => undefined,
      },
    },
  });
}

/** What a shell keeps of a person who signed in yesterday. */
async function createStoredSession(): Promise<[string, unknown][]> {
  const answer = await fetch(`${stage.url}/api/authentication/v0.1/auth/login/`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: people.employee.email, password: PASSWORD }),
  });
  const { key } = (await answer.json()) as { key: string };
  // Pairs of key and value, since one shell writes them to local storage in a loop and the other
  // makes a `Map` of them.
  return [
    ['QUARVEL_SESSION', { accessToken: key }],
    ['QUARVEL_TENANT_URL', stage.url],
  ];
}

/**
 * Reads the inline style of the root element, not the computed one, so a value from a style sheet
 * would not show here. Without an inline value the result is an empty string.
 */
function readPrimaryColor(page: Page): Promise<string> {
  return page.evaluate(() =>
    document.documentElement.style.getPropertyValue('--tenant-primary').trim(),
  );
}
