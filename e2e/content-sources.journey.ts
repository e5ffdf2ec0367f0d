/*
 * Clicks through the admin pages of two integrations, SharePoint and Confluence, and checks what
 * the page shows against the requests that the company behind the stage has received. The first
 * test goes the whole way, from refused credentials to a schedule and a sync. The second makes
 * single endpoints fail and looks at what the page then claims. Both use one stage, whose
 * `control` lists past requests, causes trouble and ends it with `calm`. Within a test the order
 * of steps matters, as later ones need the settings that earlier ones have saved or loaded.
 */
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * With a method before it and an action after it, such a path names the endpoint whose requests
 * are looked up or disturbed.
 */
const SHAREPOINT = 'integration/v0.1/integrations/f6ff385e-da8d-42d8-a302-349895a9438f';
const CONFLUENCE = 'integration/v0.1/integrations/6ffd0f03-13ba-4d46-a7e8-fa92d2ef6b49';

test('an administrator connects SharePoint, and only what works is saved', async () => {
  const page = await stage.enter('admin', { timezoneId: 'America/New_York' });
  await page.goto(`${stage.url}/admin`);
  await page.getByRole('link', { name: 'Integration Hub' }).click();
  await page.getByRole('link', { name: 'Configure SharePoint' }).click();

  await page.getByLabel('SharePoint URL').fill('https://aldermoor.sharepoint.example');
  // The tab is visible but can't be followed: without an `href` it leads nowhere while no working
  // credentials are saved.
  expect(await page.getByRole('link', { name: 'Content Sync' }).getAttribute('href')).toBeNull();
  await page.getByLabel('Tenant Id').fill('aldermoor');
  await page.getByLabel('Client ID', { exact: true }).fill('reader');
  const secret = page.getByLabel('Client ID Secret');
  await secret.fill('expired');
  await page.getByRole('button', { name: 'Save' }).click();
  const refusal = page.getByRole('dialog', { name: 'Saving Authentication' });
  await refusal.getByText('The site has refused the credentials.').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await refusal.getByRole('button', { name: 'Done' }).click();
  // Looked up after the refusal was shown, so the attempt is over: the refused secret has not got
  // as far as being stored.
  expect(stage.company.control.requestsTo(`POST ${SHAREPOINT}/set_credential`)).toEqual([]);

  await secret.fill('new secret');
  await page.getByRole('button', { name: 'Test connection' }).click();
  await page.getByRole('button', { name: 'Save and configure sync' }).click();

  // On an evening in New York it is the next day in UTC.
  await page.getByLabel('Exposed Sites').fill('hr, it');
  // Sunday 22:30 in New York is Monday 03:30 in UTC, or 02:30 in summer time, so the request below
  // must say `mon`. The time zone given to `enter` makes this independent of the machine.
  await page.getByRole('button', { name: 'Sunday' }).click();
  await page.getByLabel('Time of day').fill('22:30');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('The schedule is saved.').waitFor();
  const [saved] = stage.company.control.requestsTo('POST integration/v0.1/sharepoint_kb/set');
  expect(saved?.body).toMatchObject({ sites: 'hr, it', scheduled_sync: { days: ['mon'] } });
  await page.getByText('Content has never been synced.').waitFor();
  await page.getByRole('button', { name: 'Sync Now' }).click();
  await page.getByText('Last Sync').waitFor();
  expect(await findFaults(page)).toEqual([]);

  // Nothing is left unsaved, and the way back leads past the tabs.
  await page.getByRole('link', { name: 'Connection Settings' }).click();
  await secret.waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('link', { name: 'Configure SharePoint' }).waitFor();
});

test('on a bad day nothing passes for what it is not, and nothing is lost', async () => {
  const { control } = stage.company;
  const page = await stage.enter('admin');
  const spaces = page.getByLabel('Exposed Spaces');

  // Settings that nobody could read can't be overwritten.
  control.trouble('GET integration/v0.1/confluence_kb/set', { status: 500 });
  await page.goto(`${stage.url}/admin/integrations/confluence`);
  await page.getByText('The schedule could not be loaded.').waitFor();
  // The form must not offer its empty fields for saving while the stored ones are unknown. After
  // the retry, `EN,HR` shows that they were still there.
  expect(await page.getByRole('button', { name: 'Save' }).isDisabled()).toBe(true);
  control.calm();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(() => spaces.inputValue()).toBe('EN,HR');

  // A test that gets no answer has failed, whatever the last one said.
  await page.getByRole('link', { name: 'Connection Settings' }).click();
  // Hides the `test` of vitest until the end of this function.
  const test = page.getByRole('button', { name: 'Test connection' });
  const dialog = page.getByRole('dialog');
  await test.click();
  await dialog.getByText('Settings test passed').waitFor();
  // The dialog with the good result is closed first, so the failure awaited below can't be
  // confused with it.
  await page.keyboard.press('Escape');
  control.trouble(`POST ${CONFLUENCE}/is_active`, { isCut: true });
  await test.click();
  await dialog.getByText('Authentication failed.').waitFor();
  await page.keyboard.press('Escape');

  // Who only passes the token keeps it, and it isn't sent.
  control.calm();
  await page.getByLabel('API Token').focus();
  expect(await page.getByLabel('API Token').inputValue()).toBe('');
  await page.keyboard.press('Tab');
  expect(await page.getByLabel('API Token').inputValue()).not.toBe('');
  await page.getByRole('button', { name: 'Save' }).click();
  await spaces.waitFor();
  // The last request counts. Its empty body shows that the text which fills the field again after
  // Tab is not taken for a new token.
  expect(control.requestsTo(`POST ${CONFLUENCE}/set_credential`).at(-1)?.body).toEqual({});
});
