import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { findFaults, setStage } from './browser';

// Each journey changes the cases.
const stage = setStage({ companyFor: 'journey' });

const getDetail = (page: Page) => page.getByRole('region', { name: 'Details' });
const getSummary = (page: Page) => page.getByLabel('Summary');
const getNote = (page: Page) => getDetail(page).getByLabel('Notes', { exact: true });
const press = (page: Page, name: string) =>
  getDetail(page).getByRole('button', { name, exact: true }).click();

async function openCase(page: Page, path: string, title: string): Promise<void> {
  await page.goto(`${stage.url}/app/cases/${path}`);
  await waitForCase(page, title);
}

const waitForCase = (page: Page, title: string) =>
  getDetail(page).getByRole('heading', { name: title }).waitFor();

test('an agent settles a new case, while a colleague watches it change and goes on writing', async () => {
  const [priya, chloe] = await Promise.all([
    stage.enter('serviceAgent'),
    stage.enter('chloe.marchand'),
  ]);
  const title = 'Laptop wakes up at three every night';
  await Promise.all([priya, chloe].map((page) => openCase(page, '1201/info', title)));
  expect(await findFaults(priya, '.qvr-main')).toEqual([]);
  await getNote(chloe).fill('Half a thought');

  await press(priya, 'Assign to Me');
  await priya.getByRole('dialog').getByRole('button', { name: 'Select' }).click();
  await getDetail(chloe).getByRole('group', { name: 'Agent' }).getByText('Priya Raman').waitFor();
  await getNote(priya).fill('It is the lid. A new one is on its way.');
  await press(priya, 'Save Notes');
  await getDetail(chloe).getByText('It is the lid').waitFor();

  await press(priya, 'Add Subtask');
  await priya.getByRole('menuitem', { name: 'Action Item' }).click();
  await getSummary(priya).fill('Screw on the lid');
  await getDetail(priya).getByRole('combobox', { name: 'Category' }).click();
  await priya.getByRole('option', { name: 'Laptops' }).click();
  await press(priya, 'Create Subtask');
  await waitForCase(priya, 'Screw on the lid');
  await getDetail(chloe).getByText('Its subtasks have to be finished first.').waitFor();
  await press(priya, 'Resolve');
  await getDetail(priya).getByRole('button', { name: 'Re-open' }).waitFor();

  await getDetail(priya).getByRole('link', { name: title }).click();
  await waitForCase(priya, title);
  await getDetail(priya).getByRole('button', { name: 'Resolve' }).hover();
  // The second click of a double click doesn't open it again.
  for (const clickCount of [1, 2]) {
    await priya.mouse.down({ clickCount });
    await priya.mouse.up({ clickCount });
    await getDetail(priya).getByRole('button', { name: 'Re-open' }).waitFor();
  }
  await getDetail(chloe).getByRole('button', { name: 'Re-open' }).waitFor();
  expect(await getNote(chloe).inputValue()).toBe('Half a thought');
  expect(stage.company.world.tasks.get(1201)).toMatchObject({
    status: 'resolved',
    owner: 103,
    notes: [{ notes: 'It is the lid. A new one is on its way.' }],
  });
});

test('the list shows what waits to be read, and no longer once it was', async () => {
  const { conversations, tasks } = stage.company.world;
  const page = await stage.enter('serviceAgent');
  await openCase(page, '1201/info', 'Laptop wakes up');
  const card = page
    .getByRole('list', { name: 'Cases' })
    .locator('[data-component=ListCard]')
    .filter({ hasText: 'New phone asks for a code' });
  await expect.poll(() => card.ariaSnapshot()).toContain('1 unread');
  const { author, channel } = tasks.get(1203)!;
  conversations.say(channel!, { user_id: author, text: 'It asks again.' });
  await expect.poll(() => card.ariaSnapshot()).toContain('2 unread');
  await card.getByRole('link', { name: 'New phone' }).click();
  await getDetail(page).getByRole('link', { name: 'Conversation' }).click();
  await getDetail(page).getByText('It asks again.').waitFor();
  await expect.poll(() => card.ariaSnapshot()).not.toContain('unread');
});

test('after Back and Forward everything belongs to the case in the address', async () => {
  const page = await stage.enter('serviceAgent');
  const drawing = 'Drawing program closes when I save';
  const phone = 'New phone asks for a code I never had';
  const begin = async () => {
    await press(page, 'Add Subtask');
    await page.getByRole('menuitem', { name: 'Action Item' }).click();
  };
  const waitForSubtaskOf = async (title: string, author: string) => {
    await getDetail(page).getByRole('link', { name: title }).waitFor();
    await getDetail(page).getByRole('group', { name: 'From' }).getByText(author).waitFor();
  };
  await openCase(page, '1206/info', drawing);
  await begin();
  await waitForSubtaskOf(drawing, 'Þóra Jónsdóttir');
  await getSummary(page).fill('Ask the maker');

  await page.getByRole('list', { name: 'Cases' }).getByRole('link', { name: phone }).click();
  await waitForCase(page, phone);
  await getSummary(page).fill('A phone with secrets');
  await getDetail(page).getByRole('link', { name: 'Conversation' }).click();
  await getDetail(page).getByText('I have tried my birthday').waitFor();
  await getDetail(page).getByRole('link', { name: 'Info' }).click();
  expect(await getSummary(page).inputValue()).toBe('A phone with secrets');
  await begin();
  await waitForSubtaskOf(phone, 'Hannah Goldberg');
  expect(await getSummary(page).inputValue()).toBe('');

  await page.goBack();
  await waitForCase(page, phone);
  expect(await getSummary(page).inputValue()).toBe('A phone with secrets');
  await page.goBack();
  await waitForSubtaskOf(drawing, 'Þóra Jónsdóttir');
  expect(await getSummary(page).inputValue()).toBe('Ask the maker');
  await page.goBack();
  await waitForCase(page, drawing);
  expect(await getSummary(page).inputValue()).toBe(drawing);
  await page.goForward();
  await waitForSubtaskOf(drawing, 'Þóra Jónsdóttir');
  await getSummary(page).fill('Ask the maker again');
  await getDetail(page).getByRole('combobox', { name: 'Category' }).click();
  await page.getByRole('option', { name: 'Software' }).click();
  await press(page, 'Create Subtask');
  await waitForCase(page, 'Ask the maker again');
  const created = stage.company.world.tasks.all().find(({ title }) => title.startsWith('Ask the'));
  expect(created).toMatchObject({ parent: 1206, author: 120 });
});

test('what is typed stays until it is saved, and a save undoes nothing of a colleague', async () => {
  const page = await stage.enter('serviceAgent');
  const { control, world } = stage.company;
  await openCase(page, '1206/info', 'Drawing program');
  await getSummary(page).fill('Drawing program closes');
  await getNote(page).fill('Ask the maker.');
  await getDetail(page).getByText("What you typed isn't saved yet.").waitFor();

  const refusals = ['PATCH task/v0.1/tasks/:id', 'POST task/v0.1/task_notes'].map((endpoint) =>
    control.trouble(endpoint, { status: 500, times: 1 }),
  );
  await press(page, 'Update');
  await press(page, 'Save Notes');
  await vi.waitFor(() => expect(control.requestsTo('POST task/v0.1/task_notes')).toHaveLength(1));
  for (const takeBack of refusals) takeBack();

  // The list starts over under the open case, and a colleague changes another field of it.
  const release = control.hold('GET task/v0.1/tasks/:id');
  await page.getByRole('button', { name: /Case Filters/ }).click();
  await page.getByRole('radio', { name: 'Unassigned' }).first().check();
  await page.getByRole('button', { name: /Case Filters \(1\d/ }).waitFor();
  await page.keyboard.press('Escape');
  world.tasks.change(1206, { category: world.tasks.get(1201)!.category }, 127);
  release();
  await getDetail(page).getByRole('combobox', { name: 'Category' }).waitFor();

  expect(await getNote(page).inputValue()).toBe('Ask the maker.');
  await press(page, 'Update');
  await vi.waitFor(() =>
    expect(world.tasks.get(1206)).toMatchObject({
      title: 'Drawing program closes',
      category: world.tasks.get(1201)!.category,
    }),
  );
  expect(control.requestsTo('PATCH task/v0.1/tasks/1206').at(-1)?.body).toEqual({
    title: 'Drawing program closes',
  });

  // A colleague gives the case to another department.
  world.tasks.change(1206, { team: 703, owner: null }, 127);
  await getNote(page).waitFor({ state: 'detached' });
  await getDetail(page).getByText('Ask the maker.').waitFor();
});

test('on a laptop at one and a half times the size, the text box of a case is in sight', async () => {
  const page = await stage.enter('serviceAgent', { viewport: { width: 910, height: 430 } });
  await page.goto(`${stage.url}/app/cases/1203`);
  const box = await getDetail(page).getByPlaceholder('Send message...').boundingBox();
  expect(box!.y + box!.height).toBeLessThan(430);
});

test('a link to a case that one may not see says so, and one that fails can be tried again', async () => {
  const page = await stage.enter('serviceAgent');
  await page.goto(`${stage.url}/app/cases/1236/info`);
  await page.getByText('This case does not exist, or you may not see it.').waitFor();
  await waitForCase(page, 'Laptop wakes up');

  const { control } = stage.company;
  control.trouble('GET task/v0.1/tasks/:id', { status: 500, times: 1 });
  // No list brings this one.
  await page.goto(`${stage.url}/app/cases/1267/info`);
  await press(page, 'Try again');
  await waitForCase(page, 'Label printer for the gallery');
  expect(page.url()).toContain('/app/cases/1267/info');
});

test('some cases are resolved only after a search for answers', async () => {
  const page = await stage.enter('serviceAgent');
  const title = 'Battery lasts from breakfast';
  await openCase(page, '1211/info', title);
  await press(page, 'Resolve');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'Use this answer' }).click();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  await page.waitForURL(/\/app\/cases\/1211\?/);
  await getDetail(page).getByRole('link', { name: 'Info' }).click();
  await press(page, 'Resolve');
  await getDetail(page).getByRole('button', { name: 'Re-open' }).waitFor();
  expect(stage.company.world.tasks.get(1211)).toMatchObject({
    status: 'resolved',
    type: 'incident',
  });
});
