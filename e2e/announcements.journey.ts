import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const PATH = 'notification/v0.1/notification';
const WRITER = 'elif.sahin';

const getCard = (page: Page, title: string) =>
  page.getByRole('list', { name: 'Cards' }).getByRole('heading', { name: title, exact: true });
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function enterBerlin(page: Page): Promise<void> {
  await page.getByLabel('Restrict to users in a single location').check();
  await page.getByRole('combobox', { name: 'Location' }).click();
  const dialog = page.getByRole('dialog');
  for (const [place, name] of ['Germany', 'Berlin'].entries()) {
    await dialog.getByRole('combobox').nth(place).click();
    await page.getByRole('option', { name }).click();
  }
  await dialog.getByRole('button', { name: 'Select', exact: true }).click();
}

test('a draft is tried out and published to one office, where everybody has it, and nobody else', async () => {
  const { announcements, cards, locations, users } = stage.company.world;
  const before = announcements.all().length;
  // Maya works in Berlin, Kofi in Lisbon.
  const maya = await stage.enter('employee');
  const kofi = await stage.enter('catalogManager');
  const page = await stage.enter(WRITER);
  await page.goto(`${stage.url}/app/announcements`);
  await page.getByRole('link', { name: 'Create New Announcement' }).click();
  await page.getByLabel('Title').fill('Cake in the kitchen');
  await page.getByLabel('Summary').fill('Bring a fork.');
  await enterBerlin(page);
  await page.getByRole('heading', { name: /^Audience \([1-9]\d* Users\)$/ }).waitFor();
  expect(await findFaults(page)).toEqual([]);

  // What fails keeps the text, and a double press makes one announcement.
  stage.company.control.trouble(`POST ${PATH}`, { status: 500, times: 1 });
  await press(page, 'Save');
  await page.getByRole('alert').first().waitFor();
  expect(await page.getByLabel('Title').inputValue()).toBe('Cake in the kitchen');
  await page.getByRole('button', { name: 'Save', exact: true }).dblclick();
  await page.getByRole('heading', { name: 'Manage Announcement' }).waitFor();
  expect(announcements.all()).toHaveLength(before + 1);

  await press(page, 'Test');
  await page
    .getByLabel('Test recipients emails')
    .fill('kofi.mensah@aldermoor.example, nobody@aldermoor.example');
  await press(page, 'Send test');
  await page.getByRole('listitem').filter({ hasText: 'nobody@aldermoor.example' }).waitFor();
  await getCard(kofi, 'Test: Cake in the kitchen').waitFor({ state: 'attached' });
  await page.keyboard.press('Escape');

  // The second click doesn't close the question that the first has asked.
  await page.getByRole('button', { name: 'Publish', exact: true }).dblclick();
  await page.getByText(/will be sent to \d+ users/).waitFor();
  await page.getByRole('button', { name: 'Ok', exact: true }).dblclick();
  await page.getByRole('button', { name: 'Resolve', exact: true }).waitFor();
  await getCard(maya, 'Cake in the kitchen').waitFor({ state: 'attached' });
  expect(await getCard(maya, 'Cake in the kitchen').count()).toBe(1);
  const berlin = locations.all().find(({ code }) => code === 'BER');
  const isInBerlin = ({ recipient }: { readonly recipient: number }) => {
    const place = locations.all().find(({ url }) => users.get(recipient)?.location.endsWith(url));
    return place?.ancestry.ancestry_id_list.includes(berlin?.id ?? 0);
  };
  const sent = cards.all().filter(({ header }) => header.text === 'Cake in the kitchen');
  expect(sent.length).toBeGreaterThan(1);
  expect(sent.filter((card) => !isInBerlin(card))).toEqual([]);
  expect(await getCard(kofi, 'Cake in the kitchen').count()).toBe(0);
});

test('a correction and a recall reach a feed that is open', async () => {
  const reader = await stage.enter('employee');
  await getCard(reader, 'Summer party on the roof').waitFor({ state: 'attached' });
  const page = await stage.enter(WRITER);
  await page.goto(`${stage.url}/app/announcements/42`);
  await press(page, 'Update');
  await page.getByLabel('Title').fill('Summer party in the yard');
  stage.company.control.trouble(`PATCH ${PATH}/:id/update_notification`, { status: 500, times: 1 });
  await press(page, 'Send update');
  await page.getByRole('alert').first().waitFor();
  expect(await page.getByLabel('Title').inputValue()).toBe('Summer party in the yard');
  await press(page, 'Send update');
  await getCard(reader, 'Summer party in the yard').waitFor({ state: 'attached' });
  await page.getByRole('article').getByText('Summer party in the yard').waitFor();

  page.on('dialog', (dialog) => void dialog.accept());
  await press(page, 'Recall');
  await getCard(reader, 'Summer party in the yard').waitFor({ state: 'detached' });
  await page.waitForURL('**/app/announcements');
  expect(await page.getByText('Summer party in the yard').count()).toBe(0);
});
