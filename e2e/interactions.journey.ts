import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const TABLE = '/admin/interactions-dashboard/drilldown';

/** What the pager says. */
async function readCount(page: Page): Promise<number> {
  return Number.parseInt(await page.getByRole('status', { name: 'Record Count' }).innerText());
}

test('a table of interactions keeps its conditions from page to page, and its file has the same rows', async () => {
  const page = await stage.enter('admin');
  await page.clock.install();
  const { clock, interactions } = stage.company.world;
  const start = clock.day(-30);
  const found = interactions
    .all()
    .filter(
      ({ actual_matched_application_type: type, date, deflected, os }) =>
        date >= start && deflected && type !== 'chitchat' && (os === 'macOS' || os === 'iOS'),
    );
  expect(found.length).toBeGreaterThan(50);
  const counted = () => expect.poll(() => readCount(page)).toBe(found.length);
  const rows = page.getByRole('row').filter({ has: page.getByRole('button', { name: 'Actions' }) });

  const smallTalk = 'actual_matched_application_type=chitchat';
  const noSmallTalk = `${smallTalk}&operator_actual_matched_application_type=differentTo`;
  const days = `start_date=${start}&end_date=${clock.day(0)}`;
  await page.goto(`${stage.url}${TABLE}?${days}&deflected=true&os=macOS&os=iOS&${noSmallTalk}`);
  await counted();
  await rows.getByText('Content Helpful').first().waitFor();
  const first = await rows.first().innerText();
  await page.getByRole('button', { name: 'Next page' }).click();
  await expect.poll(() => rows.first().innerText()).not.toBe(first);
  await counted();
  const answer = stage.company.control.hold('GET tellwyn/v0.1/report9_data');
  for (const _ of [3, 4]) await page.getByRole('button', { name: 'Next page' }).click();
  answer();
  await expect.poll(() => page.url()).toContain('&offset=75&page=4');
  await page.getByLabel('per page').selectOption('50');
  await expect.poll(() => rows.count()).toBe(50);
  expect(await rows.first().innerText()).toBe(first);
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('button', { name: 'Export' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByText('is different from').waitFor();
  await dialog.getByRole('button', { name: 'Confirm Export' }).click();
  await page.getByRole('button', { name: 'Cancel Export' }).waitFor();
  const offered = page.getByRole('button', { name: 'Download CSV' });
  await expect
    .poll(async () => {
      await page.clock.fastForward(10_000);
      return offered.isVisible();
    })
    .toBe(true);
  const saved = page.waitForEvent('download');
  await offered.click();
  const lines = (await readFile(await (await saved).path(), 'utf8')).trim().split('\r\n');
  expect(lines[0]).toMatch(/^sys_date_created,interaction_text,user_name/);
  expect(lines.slice(1).map((line) => line.split(',')[0])).toEqual(found.map(({ date }) => date));
});

test('an administrator corrects an interaction, and reads the conversation without a trace', async () => {
  const { control, world } = stage.company;
  const said = world.interactions.all().find((one) => one.deflected && one.kb_response);
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}${TABLE}`);
  const row = page.getByRole('row', { name: said?.interaction_text }).first();
  await row.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'View interaction' }).click();
  await page.getByRole('heading', { name: said?.interaction_text }).waitFor();
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('checkbox', { name: 'Deflected' }).uncheck();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Edit' }).waitFor();
  const find = () => world.interactions.all().find(({ eid }) => eid === said?.eid);
  expect(find()?.deflected).toBe(false);

  const opened = page.context().waitForEvent('page');
  await page.getByRole('link', { name: 'View Conversation' }).click();
  const tab = await opened;
  const dialog = tab.getByRole('dialog', { name: 'Interactions' });
  const link = dialog.getByRole('link', { name: said?.kb_results[0]?.title }).first();
  const address = tab.url();
  await link.focus();
  await tab.keyboard.press('Enter');
  expect(tab.url()).toBe(address);
  expect(tab.context().pages()).toHaveLength(2);
  const marks = control.requests.filter(({ path }) => path.endsWith('mark_read'));
  expect([...marks, ...control.frames.filter(({ request }) => request)]).toEqual([]);

  await dialog.getByRole('button', { name: 'Close' }).click();
  await tab.getByText('The conversation is closed').waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('heading', { name: 'Details' }).waitFor();
});

test('whoever comes from the list of questions sees what was said about their topic', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/faqsV2/list/1?searchTerm=wireless&display=active`);
  await page
    .getByRole('row', { name: 'Connect to the wireless network' })
    .getByRole('button', { name: 'Actions' })
    .click();
  await page.getByRole('menuitem', { name: 'View Interactions' }).click();
  await page.getByRole('heading', { name: 'Details' }).waitFor();
  const { clock, interactions } = stage.company.world;
  const start = clock.day(-3);
  const found = interactions
    .all()
    .filter(
      (one) => one.date >= start && one.actual_matched_application === 'Network and printing',
    );
  expect(found.length).toBeGreaterThan(0);
  await expect.poll(() => readCount(page)).toBe(found.length);
});

test('the interactions of one team stay those of the team when the server can not name its fields', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const [start, end] = [world.clock.day(-30), world.clock.day(0)];
  const found = world.interactions
    .all()
    .filter((one) => one.date >= start && one.qvr_service_team === 'Help Desk');
  control.trouble('GET common/v0.1/object_mapping', { status: 500 });
  const days = `start_date=${start}&end_date=${end}`;
  await page.goto(`${stage.url}${TABLE}?${days}&qvr_service_team=Help%20Desk`);
  await expect.poll(() => readCount(page)).toBe(found.length);
});

test('the dashboard keeps the day that somebody clears, and its other figures when one row is empty', async () => {
  const page = await stage.enter('admin');
  const { clock, control } = stage.company.world;
  const body = { results: [null, { automation_status: 'automation', total: 7 }] };
  const endpoint = 'GET tellwyn/v0.1/report9_data/get_automation_reports_by_status';
  control.trouble(endpoint, { status: 200, body });
  const [start, end] = [clock.day(-60), clock.day(-30)];
  await page.goto(`${stage.url}/admin/interactions-dashboard?start_date=${start}&end_date=${end}`);
  await page
    .getByRole('figure', { name: 'Automation By Status' })
    .getByText('Automated: 7')
    .waitFor();
  const field = page.getByLabel('Start Date');
  await field.fill('');
  await field.press('Tab');
  await page.getByText('Start date is not valid').waitFor();
  expect(await field.inputValue()).toBe(start);
  expect(page.url()).toContain(`start_date=${start}`);

  // Whoever presses the words beside a box goes on with the next filter.
  await page.getByRole('button', { name: 'Filters' }).click();
  await page.getByText('Display Chit Chat Intents').click();
  await expect.poll(() => page.getByRole('checkbox').isChecked()).toBe(false);
});
