/*
 * Checks the ways in and out: password, identity provider, forgotten password, captcha, chat
 * widget, and the mobile and desktop shells. Each test gets a page of its own and steers the
 * company through its control, or ends and opens sessions directly in its world. Many of them ask
 * whether people come back to where they wanted to be, and whether windows of one browser agree
 * about who is signed in. The two functions at the end run inside the browser and play the shells
 * there.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { PASSWORD, people, type PersonKey } from '../demo/people/people';
import { setStage, signIn } from './browser';

const stage = setStage();
/**
 * Replaced before each test, so helpers such as fillIn must be called while a test runs.
 */
let page: Page;

beforeEach(async () => {
  page = await stage.openPage();
});

afterEach(() => {
  // The way of signing in belongs to the company and not to the page. It is set back here, where
  // it also happens after a test that failed.
  stage.company.control.signOn = 'password';
});

const fillIn = async (key: PersonKey, password: string) => {
  // The spaces around the address are deliberate: they must not matter. After a refusal the field
  // is expected to hold the address without them.
  await page.getByLabel('Email or username').fill(` ${people[key].email} `);
  await page.getByLabel('Password').fill(password);
  await page.keyboard.press('Enter');
};

test('after a refused password one types it again, and comes to the page that was asked for', async () => {
  const { control } = stage.company;
  // The query is part of the address that was asked for, and has to be there again after the
  // sign-in.
  await page.goto(`${stage.url}/app/home?from=mail`);
  await fillIn('employee', 'wrong');
  await page.getByText('Invalid email/password combination').waitFor();
  expect(await page.getByLabel('Email or username').inputValue()).toBe(people.employee.email);

  const answer = control.hold('POST authentication/v0.1/auth/login');
  // The refused try is already in the log, so the number is taken before and after, and the
  // difference counts.
  const requests = () => control.requestsTo('POST authentication/v0.1/auth/login').length;
  const before = requests();
  // The focus has stayed where it is needed.
  await page.keyboard.type(PASSWORD);
  // While the answer is held back, a double click and the Enter key ask three times. One request
  // may come of it.
  await page.getByRole('button', { name: 'Login' }).dblclick();
  await page.keyboard.press('Enter');
  answer();
  await page.waitForURL('**/app/home?from=mail');
  expect(requests() - before).toBe(1);

  await page.reload();
  // The session outlasts a reload.
  await page.getByRole('link', { name: 'Home' }).first().waitFor();
});

test('whoever can not come in is told why', async () => {
  await page.goto(`${stage.url}/login`);
  await fillIn('lockedOut', PASSWORD);
  await page.getByText('Your account is locked for 300 seconds').waitFor();

  // A server that fails for once. The message must not blame the password, which was right.
  stage.company.control.trouble('POST authentication/v0.1/auth/login', { status: 502, times: 1 });
  await fillIn('employee', PASSWORD);
  await page.getByText("We couldn't log you in").waitFor();
  expect(await page.getByText('Invalid email/password combination').count()).toBe(0);

  await fillIn('leaver', PASSWORD);
  await page.getByText('Unable to login with the credentials provided').waitFor();
  // This refusal leads to a page without the form, and the link brings it back.
  await page.getByRole('link', { name: 'Login' }).click();
  await page.getByLabel('Password').waitFor();
});

test.each(['oauth', 'saml'] as const)(
  'the identity provider leads back to the page that was asked for (%s)',
  async (signOn) => {
    // Set before the page is opened, because it decides which sign-in is offered there.
    stage.company.control.signOn = signOn;
    await page.goto(`${stage.url}/app/requests`);
    await page.getByRole('button', { name: 'Continue to company login' }).click();
    // Picks the employee by their job title on the identity provider's page.
    await page.getByText(people.employee.title, { exact: true }).first().click();
    await page.getByText('Authenticating with').waitFor();
    await page.waitForURL('**/app/requests');
    // No token may be left in the browser's storage after the way back.
    expect(await page.evaluate(() => localStorage.getItem('authToken'))).toBeNull();
  },
);

test('somebody who has forgotten the password gets a code, and chooses a new one', async () => {
  // The password of this person is changed below. The other tests sign in as somebody else, so
  // they don't depend on it.
  const { email } = people.catalogManager;
  await page.goto(`${stage.url}/login`);
  await page.getByLabel('Email or username').fill(email);
  await page.getByRole('link', { name: 'Forgot Password?' }).click();
  await page.getByRole('button', { name: 'Send Code' }).click();

  const code = page.getByLabel('Verification Code');
  await code.fill('000');
  await page.keyboard.press('Enter');
  await page.getByText('Invalid code').waitFor();
  await page.getByRole('button', { name: 'Send a new code' }).click();
  // Asking for a new code leads back to the form, which still knows the address.
  expect(await page.getByRole('textbox', { name: 'Email' }).inputValue()).toBe(email);
  await page.getByRole('button', { name: 'Send Code' }).click();
  // Reads the code that the company keeps for this address. The spaces around it must be ignored,
  // as with the email.
  await code.fill(` ${stage.company.control.codes.get(email)} `);
  await page.keyboard.press('Enter');

  const dialog = page.getByRole('dialog', { name: 'Change Your Password' });
  const change = dialog.getByRole('button', { name: 'Change My Password' });
  await dialog.getByLabel('New Password').fill('Walnut-7');
  // With the first field filled, one condition is still unmet, and the button stays off until the
  // password is repeated.
  expect(await dialog.getByLabel('Missing:').count()).toBe(1);
  expect(await change.isDisabled()).toBe(true);
  await dialog.getByLabel('Confirm Password').fill('Walnut-7');
  await change.click();
  await dialog.getByText('Your password has been changed').waitFor();
  await dialog.getByRole('button', { name: 'Close' }).last().click();

  await page.goto(`${stage.url}/logout`);
  await page.getByRole('link', { name: 'Login' }).click();
  // Signing out and in again proves that the new password is really the valid one.
  await fillIn('catalogManager', 'Walnut-7');
  await page.waitForURL('**/app/home');
});

test('the captcha comes before the code where a deployment has one', async () => {
  // Changes the page on its way to the browser: a site key is put into its settings in front of
  // "apiServer". If that text didn't occur, the page would go through unchanged and the captcha's
  // button would never appear.
  await page.route('**/reset-password', async (route) => {
    const answer = await route.fetch();
    const body = (await answer.text()).replace(
      '{"apiServer"',
      '{"captchaSiteKey":"key","apiServer"',
    );
    await route.fulfill({ response: answer, body });
  });
  await page.route('https://www.google.com/**', (route) =>
    route.fulfill({
      contentType: 'text/javascript',
      body: `window.grecaptcha = {
        reset() {},
        render(place, { sitekey, callback }) {
          place.innerHTML = '<button type="button">I am no ' + sitekey + '</button>';
          place.firstChild.onclick = callback;
          return 0;
        },
      };
      quarvelCaptchaReady();`,
    }),
  );
  await page.goto(`${stage.url}/reset-password`);
  const send = page.getByRole('button', { name: 'Send Code' });
  await page.getByRole('button', { name: 'I am no key' }).waitFor();
  // The code can't be sent until the captcha has called back.
  expect(await send.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'I am no key' }).click();
  await page.getByLabel('Cell Phone').check();
  expect(await send.isEnabled()).toBe(true);
});

test('a session that was ended everywhere ends on this page too', async () => {
  await signIn(page, stage.url, 'manager');
  // Shares the session with the first page, which is neither reloaded nor touched while this one
  // signs out.
  const other = await page.context().newPage();
  await other.goto(`${stage.url}/logout`);
  await other.getByText('You are logged out').waitFor();
  // Nobody can read on here.
  await page.getByText('You are logged out').waitFor();

  await signIn(page, stage.url, 'manager');
  // Ended on the server, where the browser had no part in it. The page learns of it when it is
  // loaded again.
  stage.company.world.sessions.closeAllOf(people.manager.id);
  await page.reload();
  await page.getByText('You are logged out').waitFor();
  expect(new URL(page.url()).search).toBe('?isLocalOnly=');
});

test('whoever has to sign in again in the middle of something comes back to it', async () => {
  await signIn(page, stage.url, 'manager');
  await page.goto(`${stage.url}/app/about-tellwyn/feedback-and-help`);
  const letter = page.getByRole('textbox', { name: 'Describe your issue or feedback' });
  await letter.fill('The lift hums.');
  // The page doesn't know yet that its session is over; it finds out when the letter is sent.
  stage.company.world.sessions.closeAllOf(people.manager.id);
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByRole('link', { name: 'Login' }).click();
  await fillIn('manager', PASSWORD);
  await page.waitForURL('**/app/about-tellwyn/feedback-and-help');
  // The text that couldn't be sent must survive the whole way through the sign-in.
  expect(await letter.inputValue()).toBe('The lift hums.');
});

test('a window whose session has ended goes on where it was once another has signed in', async () => {
  await signIn(page, stage.url, 'manager');
  const old = await page.context().newPage();
  await old.goto(`${stage.url}/app/about-tellwyn`);
  const letter = old.getByRole('link', { name: 'Feedback & Help' });
  await letter.waitFor();
  stage.company.world.sessions.closeAllOf(people.manager.id);
  // Only this window asks the server again. The old one has to learn of the ended session from it.
  await page.reload();
  await old.getByText('You are logged out').waitFor();
  await page.getByRole('link', { name: 'Login' }).click();
  await fillIn('manager', PASSWORD);
  await page.waitForURL('**/app/home');

  // The locator is resolved when it is clicked, so it waits for the old window to show its page
  // again without having been reloaded.
  await letter.click();
  await old.getByRole('textbox', { name: 'Describe your issue or feedback' }).waitFor();
  await old.getByRole('button', { name: 'Your menu, Tomás Herrera' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: 'Your menu, Tomás Herrera' }).waitFor();
  // The window that signed in stays on its own page and doesn't follow the other.
  expect(new URL(page.url()).pathname).toBe('/app/home');
});

test('what was asked before the sign-out no longer matters when it is answered', async () => {
  await signIn(page, stage.url, 'manager');
  // Does nothing until the route below has a request in hand, and then becomes the function that
  // lets the answer go.
  let answerLate = () => {};
  await page.route('**/bootstrap/v0.1/start/', async (route) => {
    const response = await route.fetch();
    await new Promise<void>((resolve) => (answerLate = resolve));
    await route.fulfill({ response });
  });
  await page.reload();
  await page.getByRole('link', { name: 'Logout' }).click();
  await page.getByText('You are logged out').waitFor();
  // Starts to listen before the answer is let go, as it could otherwise be missed. finished() then
  // waits until the body has arrived too.
  const answer = page.waitForResponse('**/bootstrap/v0.1/start/');
  answerLate();
  await (await answer).finished();
  await page.getByRole('link', { name: 'Login' }).click();
  await page.getByLabel('Password').waitFor();
  // The late answer belongs to the session before the sign-out, and must not lead away from the
  // login page.
  expect(new URL(page.url()).pathname).toBe('/login');
});

test('a chat widget on another page has somebody signed in, and gets them back', async () => {
  const host = `${stage.url}/kit.html?from=widget`;
  // Plays the foreign page with the widget in a frame. When the widget asks for a sign-in, the
  // page goes to the address it was given and adds its own as the place to return to. That one is
  // encoded, so that its "?from=widget" stays part of it.
  await page.route('**/host', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>addEventListener('message', ({ data }) => {
        if (data.type === 'event_widget_auth_redirect')
          location.assign(data.url + '&redirect=' + encodeURIComponent('${host}'));
      })</script><iframe src="/widget-auth-success" style="width:100%;height:500px"></iframe>`,
    }),
  );
  await page.goto(`${stage.url}/host`);
  await page.frameLocator('iframe').getByRole('button', { name: 'Login' }).click();
  await fillIn('employee', PASSWORD);
  await page.getByRole('button', { name: 'Take me back' }).click();
  await page.waitForURL(host);
  // What was remembered about the widget's frame is cleared once the person has been sent back.
  expect(await page.evaluate(() => localStorage.getItem('client_widget_frame'))).toBeNull();
});

test("a link of the agent's is followed after the sign-in, but never into a script", async () => {
  const link = `${stage.url}/proxy/tquery?phrase=new%20laptop`;
  await page.goto(link);
  await fillIn('employee', PASSWORD);
  // The phrase arrives whole: "%20" and "+" both stand for the space in a query.
  await page.waitForURL('**/portal/tellwyn?phrase=new+laptop');

  // Browsers ignore a leading space and the case of the scheme, so this address would run as a
  // script. A plain comparison with "javascript:" would miss it.
  stage.company.control.trouble('POST tellwynbot/v0.1/deeplink', {
    status: 200,
    body: { redirect_url: ' JavaScript:document.body.remove()' },
  });
  await page.goto(link);
  await page.getByText('Response does not contain redirect_url.').waitFor();
  // The refused address is treated like a missing one, and the page stays where it was.
  expect(page.url()).toBe(link);
});

test('in the mobile shell the identity provider has a window of its own', async () => {
  const { control, world } = stage.company;
  control.signOn = 'saml';
  // The windows of the played shell load nothing, so the session that the identity provider would
  // bring about is opened here.
  const token = world.sessions.open(people.employee.id, world.clock.now());
  // Runs before the page's own scripts on each load. The function is sent to the browser as text
  // and can't see anything around it, so it gets its values as an argument.
  await page.addInitScript(actAsMobileShell, { origin: stage.url, token });
  await page.goto(stage.url);
  await page.getByRole('button', { name: 'Continue to company login' }).click();
  await page.waitForURL('**/#/app/home');

  await page.goto(`${stage.url}/#/logout`);
  await page.getByText('You are logged out').waitFor();
  // The list belongs to the document. Both entries are there because going to "#/logout" changes
  // just the hash and loads nothing anew.
  const windows = await page.evaluate('openedWindows');
  expect(windows).toEqual([
    expect.stringContaining('/api/demo/sign-on/'),
    expect.stringMatching(/^data:text\/html/),
  ]);
});

test('the desktop shell takes people to the identity provider, and back', async () => {
  stage.company.control.signOn = 'saml';
  await page.addInitScript(actAsDesktopShell);
  await page.goto(stage.url);
  // This shell doesn't know its company yet, so it is asked for first.
  await page.getByPlaceholder('my-company').fill('aldermoor');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Continue to company login' }).click();
  expect(await page.evaluate('sentMessages')).toContain('request-sso-login');

  const { clock, sessions } = stage.company.world;
  const token = sessions.open(people.employee.id, clock.now());
  // Plays the way back from the identity provider: the token is stored and the page started again
  // at the return address. The reload is needed because a new hash alone doesn't load a page.
  await page.evaluate((value) => {
    localStorage.setItem('authToken', value);
    location.hash = '#/auth/saml';
    location.reload();
  }, token);
  await page.waitForURL('**/#/app/home');
  // The token is taken out of the storage once it has been used.
  expect(await page.evaluate(() => localStorage.getItem('authToken'))).toBeNull();
});

/** Runs in the page: a shell that knows its company, and whose identity provider knows the person. */
function actAsMobileShell({ origin, token }: { origin: string; token: string }) {
  const openedWindows: string[] = [];
  // The two stops that a person known to the provider passes through: the sign-on, and then the
  // return address.
  const signInPages = [`${origin}/api/demo/sign-on/?next=/auth/saml`, `${origin}/auth/saml`];
  const open = (url: string) => {
    openedWindows.push(url);
    return {
      addEventListener(eventName: string, handler: (event: { url: string }) => void) {
        // Reports both addresses in their order as soon as somebody listens for "loadstart";
        // handlers for other events are dropped.
        if (eventName === 'loadstart') for (const address of signInPages) handler({ url: address });
      },
      executeScript({ code }: { code: string }, onResult?: (results: unknown[]) => void) {
        // Scripts aren't run. The result is a list with one value: the token if the script reads
        // it from the storage, and null for anything else.
        onResult?.([code.includes("getItem('authToken')") ? token : null]);
      },
      close() {},
    };
  };
  // Answers through a callback and knows a single key, the company's address. That is why this
  // shell doesn't ask for the company.
  const storage = {
    getItem: (key: string, onValue: (value: unknown) => void) =>
      onValue(key === 'QUARVEL_TENANT_URL' ? origin : null),
    setItem() {},
    removeItem() {},
  };
  Object.assign(window, { openedWindows, mobileShell: { inAppBrowser: { open }, storage } });
  // The signal that the device is ready is sent after the page has loaded, when the app's scripts
  // have had the chance to listen for it.
  addEventListener('load', () => document.dispatchEvent(new Event('deviceready')));
}

/**
 * Runs in the page too. Messages to the shell are noted by their channel and never answered, and
 * listeners are dropped, so the test itself has to play the return from the sign-in.
 */
function actAsDesktopShell() {
  const sentMessages: string[] = [];
  const desktopShell = {
    getAppName: () => 'Quarvel',
    getAppVersion: () => '1.0',
    getOSHostName: () => 'desk',
    getOSPlatform: () => 'linux',
    ipcOn() {},
    ipcSend: (channel: string) => sentMessages.push(channel),
  };
  Object.assign(window, { sentMessages, desktopShell });
}
