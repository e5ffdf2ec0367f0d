import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage();
let page: Page;
let complaints: string[];

beforeEach(async () => {
  complaints = [];
  page = await stage.openPage();
  page.on('pageerror', (error) => complaints.push(error.message));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) complaints.push(message.text());
  });
  await page.goto(`${stage.url}/kit.html`);
  await page.getByRole('heading', { name: 'Kit' }).waitFor();
});

afterEach(() => {
  if (complaints.length > 0) throw new Error(`The page complained:\n${complaints.join('\n')}`);
});

test('the kit has no accessibility fault that a machine can find, whatever the tenant colours', async () => {
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'amber' }).click();
  expect(await findFaults(page, 'html', { runOnly: 'color-contrast' })).toEqual([]);

  await page.getByRole('combobox', { name: 'Team' }).first().click();
  expect(await findFaults(page, '.ui.options')).toEqual([]);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Actions' }).click();
  expect(await findFaults(page, '.ui.menu.floating')).toEqual([]);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Rename' }).click();
  await page.getByRole('dialog').waitFor();
  expect(await findFaults(page, '.ui.modal')).toEqual([]);
});

test('neither has the kit of the administration, also while something is edited', async () => {
  await page.goto(`${stage.url}/lumeno.html`);
  await page.getByRole('heading', { name: 'Administration kit' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Edit', exact: true }).first().click();
  await page.getByRole('textbox', { name: 'Name' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
});

/** One of each kind of console page, and what is there once it is drawn. */
const CONSOLE_PAGES = [
  ['admin/service-teams/list', 'table'],
  ['admin/bundle/list/1', 'list'],
  ['admin/global-settings/tenant-branding', 'textbox'],
  ['admin/global-settings/menu', 'switch'],
  ['admin/integrations/email/case', 'table'],
  ['admin/reports/list/1', 'table'],
] as const;

test.each(['en-us', 'de'])(
  'nor have whole pages of the console, which also fit the smallest phone: %s',
  async (preferred_language_id) => {
    stage.company.world.users.change(people.admin.id, { preferred_language_id });
    const admin = await stage.enter('admin');
    for (const [path, role] of CONSOLE_PAGES) {
      await admin.goto(`${stage.url}/${path}`);
      for (const width of [1280, 320]) {
        await admin.setViewportSize({ width, height: 740 });
        await admin.getByRole('main').getByRole(role).first().waitFor();
        expect({
          path,
          width: await admin.evaluate('document.documentElement.scrollWidth'),
          faults: await findFaults(admin),
        }).toEqual({ path, width, faults: [] });
      }
    }
  },
);

test('nothing is wider than the smallest phone, even with longer texts', async () => {
  await page.setViewportSize({ width: 320, height: 640 });
  const measure = () => page.evaluate('document.documentElement.scrollWidth');
  expect(await measure()).toBe(320);
  await page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode.nodeValue ?? '';
      texts.currentNode.nodeValue = text + text.slice(0, text.length / 2);
    }
  });
  expect(await measure()).toBe(320);
});

test('menu, dialog and drop-down work by keyboard alone and give the focus back', async () => {
  const readFocus = () =>
    page.evaluate(
      () =>
        document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent,
    );
  await page.getByRole('button', { name: 'Actions' }).focus();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('End');
  await page.keyboard.press('r');
  expect(await readFocus()).toBe('Rename');
  await page.keyboard.press('Enter');

  const dialog = page.getByRole('dialog', { name: 'Rename this team' });
  await dialog.waitFor();
  await page.waitForFunction(() => document.activeElement instanceof HTMLInputElement);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.keyboard.press('ArrowDown');
  // Escape closes only what was opened last.
  await page.keyboard.press('Escape');
  expect(await page.getByRole('listbox').count()).toBe(0);
  expect(await dialog.getByRole('combobox').textContent()).toBe('HR');
  await page.keyboard.type('fac');
  await page.keyboard.press('Enter');
  expect(await dialog.getByRole('combobox').textContent()).toBe('Facilities');
  for (let presses = 0; presses < 6; presses++) await page.keyboard.press('Tab');
  expect(await dialog.evaluate((element) => element.contains(document.activeElement))).toBe(true);
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
  expect(await readFocus()).toBe('Actions');
});

test.each([
  ['en', '19.00', '19.00'],
  ['en', '1,249.05', '1249.05'],
  ['en', '1,249.50', '1249.50'],
  ['de', '10,05', '10.05'],
  ['de', '19,00', '19.00'],
  ['de', '1.249,50', '1249.50'],
])('typed key by key on a page in "%s", %s is a number', async (language, typed, value) => {
  await page.evaluate((tag) => void (document.documentElement.lang = tag), language);
  const seats = page.getByLabel('Seats');
  await seats.fill('');
  await seats.pressSequentially(typed);
  expect(await seats.inputValue()).toBe(value);
  // Pasted, it comes in one piece.
  await seats.selectText();
  await page.keyboard.insertText(`${typed} €`);
  expect(await seats.inputValue()).toBe(value);
});

test('what is no number is said in its field, and neither sent nor taken for nothing', async () => {
  const type = async (field: string, text: string) => {
    await page.getByLabel(field).press('ControlOrMeta+a');
    await page.keyboard.type(text);
  };
  const problem = page.getByText('Must be a number');
  const seats = page.getByLabel('Seats');
  const kitForm = page.locator('form').filter({ has: seats });
  await kitForm.getByLabel('Title').fill('Ada');
  await type('Seats', '1-2');
  // A minus may still become a number.
  expect(await problem.count()).toBe(0);
  await page.keyboard.press('Enter');
  await problem.waitFor();
  expect(await page.getByLabel('Saved').textContent()).toBe('');
  await kitForm.getByRole('button', { name: 'Cancel' }).click();
  expect(await seats.inputValue()).toBe('12');
  expect(await problem.count()).toBe(0);

  await page.goto(`${stage.url}/lumeno.html`);
  const record = page.locator('form').filter({ hasText: 'No. of items' });
  await record.getByRole('button', { name: 'Edit' }).click();
  await record.getByLabel('Name').fill('Screens');
  await type('No. of items', '1-2');
  const save = record.getByRole('button', { name: 'Save' });
  await save.click();
  await problem.waitFor();
  await type('No. of items', '14');
  // A date without its month is none.
  await record.getByLabel('Start').press('Delete');
  await save.click();
  await page.getByText('"name":"Screens","count":"14"').waitFor();
});

test('a drop-down of 5,000 people is searched, scrolled and chosen from', async () => {
  const people = page.getByRole('combobox', { name: 'One of 5,000 people' });
  await people.click();
  expect(await page.getByRole('option').count()).toBeLessThan(100);
  await page.getByRole('listbox').evaluate((list) => list.scrollTo(0, list.scrollHeight));
  await page.getByRole('option', { name: 'Employee 5000' }).waitFor();
  await people.fill('4999');
  await page.keyboard.press('Enter');
  expect(await people.inputValue()).toBe('Employee 4999');
});

const LANGUAGES = [
  { name: 'English', edit: 'Edit', cancel: 'Cancel', discard: 'Discard', save: 'Save' },
  {
    name: 'Deutsch',
    edit: 'Bearbeiten',
    cancel: 'Abbrechen',
    discard: 'Verwerfen',
    save: 'Speichern',
  },
] as const;

test.each(LANGUAGES)(
  'by keyboard alone a form is cancelled and saved, with what nobody touched: $name',
  async ({ name, cancel }) => {
    await page.getByRole('button', { name }).click();
    const form = page.locator('form').filter({ has: page.getByLabel('Seats') });
    const title = form.getByLabel('Title');
    const saved = page.getByLabel('Saved');
    await title.focus();
    await page.keyboard.type('Ada');
    const cancelButton = form.getByRole('button', { name: cancel });
    for (let presses = 0; presses < 20; presses++) {
      await page.keyboard.press('Tab');
      if (await cancelButton.evaluate((button) => button === document.activeElement)) break;
    }
    await page.keyboard.press('Enter');
    expect(await title.inputValue()).toBe('');
    expect(await saved.textContent()).toBe('');

    await title.focus();
    await page.keyboard.type('Ada');
    await page.keyboard.press('Enter');
    await saved.filter({ hasText: 'Ada' }).waitFor();
    expect(JSON.parse((await saved.textContent()) ?? '')).toEqual({
      title: 'Ada',
      priority: 2,
      seats: 12,
      note: null,
      isActive: true,
      lines: ['Welcome aboard'],
    });
  },
);

test.each(LANGUAGES)(
  'a row of an administration table is cancelled and saved in its place: $name',
  async ({ name, edit, cancel, discard, save }) => {
    await page.goto(`${stage.url}/lumeno.html`);
    await page.getByRole('button', { name }).click();
    const row = page.getByRole('row').nth(3);
    await row.getByRole('button', { name: edit }).click();
    await page.keyboard.type('?');
    await row.getByRole('button', { name: cancel }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: discard }).click();
    await row.getByText('How many days of leave are le...').waitFor();

    // The focus is back on the button that began it.
    await page.keyboard.press('Enter');
    await page.keyboard.type('?');
    await row.getByRole('button', { name: save }).click();
    const said = await page.locator('output', { hasText: 'edit.save' }).textContent();
    expect(JSON.parse(said ?? '')).toEqual([
      { name: 'edit.save' },
      {
        eid: 'i2',
        created: '2027-01-03',
        phrase: 'How many days of leave are left??',
        requester: 'chloé',
        count: 2,
        isDeflected: true,
      },
    ]);
  },
);
