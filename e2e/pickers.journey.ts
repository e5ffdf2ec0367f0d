import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { people, type PersonKey } from '../demo/people/people';
import { setStage, signIn } from './browser';

// What is handed on or followed changes the company.
const stage = setStage({ companyFor: 'journey' });
let page: Page;
/** What the page has asked in the browser's own dialogs. It always agrees. */
let questions: string[];

beforeEach(async () => {
  page = await stage.openPage();
  questions = [];
  page.on('dialog', (dialog) => {
    questions.push(dialog.message());
    void dialog.accept();
  });
});

const getDialog = () => page.getByRole('dialog').last();
const getField = (name: string) => page.getByRole('combobox', { name, exact: true });
const readFocused = () => page.evaluate(() => document.activeElement?.textContent);

/** The page of the kits shows pickers that no screen has yet. */
async function openExamples(): Promise<void> {
  await signIn(page, stage.url, 'employee');
  await page.goto(`${stage.url}/kit.html`);
}

async function findCard(title: string) {
  const cards = page.getByRole('list', { name: 'Cards' }).locator('[data-component=ListCard]');
  const card = cards.filter({ hasText: title });
  await cards.first().waitFor();
  // More of them come as somebody scrolls.
  await expect
    .poll(async () => {
      await cards.last().scrollIntoViewIfNeeded();
      return card.count();
    })
    .toBe(1);
  return card;
}

test('a place is picked level by level, by keyboard alone, and no level is asked for twice', async () => {
  await openExamples();
  const choose = async (level: string, letters: string) => {
    await getField(level).waitFor();
    await expect.poll(readFocused).toBe('Select one');
    await page.keyboard.type(letters);
    await page.keyboard.press('Enter');
  };
  const goToNext = () => page.keyboard.press('Tab');
  await getField('Office').press('Enter');
  await choose('Country', 'ge');
  for (const [level, letters] of [
    ['State', 'b'],
    ['City', 'b'],
    ['Building', 'ha'],
    ['Floor', 'stu'],
  ] as const) {
    await getField(level).waitFor();
    await goToNext();
    await choose(level, letters);
  }
  await goToNext();
  await page.keyboard.press('Enter');
  await getDialog().waitFor({ state: 'detached' });
  expect(await readFocused()).toBe('Floor: Studio floor');

  await page.keyboard.press('Enter');
  await getField('Country').click();
  await page.getByRole('option', { name: 'Portugal' }).click();
  await getField('State').waitFor();
  expect(await getField('City').count()).toBe(0);
  const asked = stage.company.control
    .requestsTo('GET places/v0.1/locations')
    .map(({ query }) => JSON.stringify(query));
  expect(asked).toHaveLength(6);
  expect(new Set(asked).size).toBe(6);
});

test('a level that could not be loaded comes when it is asked for again', async () => {
  await openExamples();
  const { control } = stage.company;
  control.trouble('GET qvruser/v0.1/department', { status: 500, times: 1 });
  await page.getByRole('region', { name: 'Pickers' }).getByLabel('Department').click();
  await getDialog().getByRole('button', { name: 'Try again' }).click();
  await getDialog().getByRole('combobox', { name: 'Company' }).click();
  await page.getByRole('option', { name: 'Aldermoor' }).click();
  await getDialog().getByRole('combobox', { name: 'Division' }).waitFor();
  expect(control.requestsTo('GET qvruser/v0.1/department')).toHaveLength(3);
});

test('an activity is handed to a colleague from its card', async () => {
  await signIn(page, stage.url, 'employee');
  const card = await findCard('Show Linnea the bicycles');
  await card.getByRole('button', { name: 'Options' }).click();
  await card.getByRole('button', { name: 'Assign' }).click();
  await getDialog().getByRole('button', { name: 'Yuki Tanabe' }).waitFor();
  const asker = getDialog().getByRole('button', { name: 'Tomás Herrera' });
  expect(await asker.count()).toBe(0);
  await getDialog().getByRole('button', { name: 'Yuki Tanabe' }).click();
  const { control, world } = stage.company;
  const release = control.hold('POST todo/v0.1/progress/:id/assign_to_delegate');
  await getDialog().getByRole('button', { name: 'Assign' }).click();
  // The card leaves before the answer is there.
  const record = world.cards
    .all()
    .find(({ header }) => header.text === 'Show Linnea the bicycles')!;
  world.sockets.push('cardfeed.QvrCard', { ...record, state: 'DELETED' }, [people.employee.id]);
  await card.waitFor({ state: 'detached' });
  release();
  await getDialog().waitFor({ state: 'detached' });
  await page.getByRole('list', { name: 'Cards' }).locator(':focus').waitFor();
  const [request] = control.requestsTo('POST todo/v0.1/progress/:id/assign_to_delegate');
  expect(request?.body).toEqual({ assigned_user: 117 });
});

test('somebody lets a colleague follow a request, and then follows it no longer', async () => {
  await signIn(page, stage.url, 'employee');
  const card = await findCard('Laptop fan is louder than the workshop');
  await card.getByRole('link', { name: 'Comment' }).click();
  await page.getByRole('button', { name: 'Attach something' }).click();
  await page.getByRole('menuitem', { name: 'Subscribers' }).click();
  await getDialog().getByRole('tab', { name: 'All employees' }).click();
  await getDialog().getByRole('searchbox').fill('Mateo');
  await getDialog().getByRole('button', { name: 'Mateo Ibarra' }).click();
  await getDialog().getByRole('button', { name: 'Select' }).click();
  await page.getByText('Subscriber was saved').waitFor();

  const room = page.getByRole('region', { name: 'Details' });
  await room.getByRole('button', { name: 'Unsubscribe' }).click();
  await page.waitForURL(`${stage.url}/app/home`);
  await card.waitFor({ state: 'detached' });
  expect(questions).toEqual([
    'You are about to add "Mateo Ibarra". This cannot be undone.',
    'You are about to unsubscribe. This cannot be undone.',
  ]);
});

test('the agent is tried out as somebody else, until its window closes', async () => {
  const { control } = stage.company;
  const enter = async (key: PersonKey) => {
    await signIn(page, stage.url, key);
    await page.getByRole('button', { name: 'Get Help' }).click();
    await page.getByText(/^Hello/).waitFor();
  };
  const getTalker = () => page.getByRole('textbox', { name: 'Talking as' });
  await enter('admin');
  expect(await getTalker().count()).toBe(0);

  await enter('serviceAgent');
  await page.getByRole('button', { name: 'Options', exact: true }).last().click();
  await page.getByRole('menuitem', { name: 'Impersonate User' }).click();
  await getDialog().getByRole('searchbox').fill('Maya');
  await getDialog().getByRole('button', { name: 'Maya Lindqvist' }).click();
  await getDialog().getByRole('button', { name: 'Select' }).click();
  await page.getByText(/^Hello Maya!/).waitFor();
  expect(await getTalker().inputValue()).toBe('Maya Lindqvist');

  const starts = () =>
    control.requestsTo('POST tellwyn/v0.1/conversation/get_support_channel').length;
  const before = starts();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await getTalker().waitFor({ state: 'detached' });
  await expect.poll(starts).toBe(before + 1);
  await page.getByRole('button', { name: 'Get Help' }).click();
  await page.getByText(/^Hello Priya!/).waitFor();
  expect(await getTalker().inputValue()).toBe('Priya Raman');
});
