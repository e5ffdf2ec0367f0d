import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const getDialog = (page: Page) => page.getByRole('dialog');

async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).last().click();
  await page.getByRole('option', { name: option }).click();
}

async function addTask(page: Page, name: string) {
  await press(page, 'Add Workflow Task');
  await getDialog(page).getByLabel('Name').fill(name);
  await page.keyboard.press('Enter');
}

async function addBlock(page: Page, type: string, template: string) {
  await press(page, 'Add Block');
  await getDialog(page).getByRole('combobox').fill(type);
  await page.getByRole('option', { name: type, exact: true }).click();
  await getDialog(page).getByRole('button', { name: 'Add' }).click();
  await page.getByRole('heading', { name: `${type} Block` }).waitFor();
  await choose(page, 'Select a Template', template);
}

async function openTask(page: Page, name: string) {
  await page.getByRole('combobox', { name: 'Task' }).click();
  await page.getByRole('option', { name }).click();
  await page.getByRole('heading', { name, exact: true }).waitFor();
}

async function save(page: Page, what: string) {
  await press(page, `Save ${what}`);
  await page.getByRole('button', { name: 'Saved' }).waitFor();
}

/** A task with one text, and a button to go on. */
async function writeTask(page: Page, words: string, next: string) {
  await page.getByText('Show Footer').click();
  await page.getByLabel('Next').fill(next);
  await addBlock(page, 'Text', 'text_1');
  await page.getByLabel('text', { exact: true }).fill(words);
}

const getTaskNames = (page: Page) =>
  page.getByRole('listitem').getByRole('heading').allInnerTexts();

test('a new workflow asks for a city, and shows one of its three tasks only to those who come from there', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/editor`);
  await press(page, 'Create new workflow');
  await page.getByLabel('Workflow Name').fill('   ');
  await page.getByText('Please add a value').waitFor();
  await page.getByLabel('Workflow Name').fill('Lost and found');
  await loseAnswer(page, 'POST', '**/workflow/v0.1/workflow/');
  await page.keyboard.press('Enter');
  await getDialog(page)
    .getByText(/offline/)
    .waitFor();
  await getDialog(page).getByRole('button', { name: 'Submit' }).click();
  await page.getByText('This workflow has no tasks yet.').waitFor();
  // Where a task was that is gone, as for whoever comes by Back.
  await page.goto(`${page.url()}/1`);
  await page.getByText('This workflow has no such task.').waitFor();
  await page.goBack();
  for (const name of ['Where', 'In Kyoto', 'Thanks']) {
    await addTask(page, name);
    await getDialog(page).waitFor({ state: 'detached' });
    await expect.poll(() => getTaskNames(page).then((names) => names.at(-1))).toBe(name);
  }
  expect(await getTaskNames(page)).toEqual(['Where', 'In Kyoto', 'Thanks']);

  await page.getByRole('link', { name: 'Edit Where' }).click();
  await press(page, 'Add attribute');
  await choose(page, 'Model', 'temp_data');
  await choose(page, 'Object', 'temp_data');
  await getDialog(page).getByLabel('Attribute', { exact: true }).fill('city');
  await getDialog(page).getByText('Write').click();
  await getDialog(page).getByRole('button', { name: 'Add' }).click();
  await page.getByLabel('temp_data:city').waitFor();
  await writeTask(page, 'Where have you lost it?', 'Go on');
  await addBlock(page, 'Field', 'field_1');
  await page.getByLabel('labelText').fill('City');
  await choose(page, 'inputType', 'text');
  await choose(page, 'Map to attribute', 'temp_data:city');
  expect(await findFaults(page)).toEqual([]);
  await save(page, 'Blocks');

  await openTask(page, 'In Kyoto');
  await writeTask(page, 'Ask at the temple.', 'Done');
  await save(page, 'Blocks');
  await page.getByRole('tab', { name: 'Conditions' }).click();
  await page.getByRole('button', { name: /^Condition \[0\]/ }).click();
  const last = await page.getByLabel('Success Workflow Task').inputValue();

  await openTask(page, 'Thanks');
  await writeTask(page, 'We look for it.', 'Done');
  await save(page, 'Blocks');

  await openTask(page, 'Where');
  await page.getByRole('tab', { name: 'Conditions' }).click();
  await page.getByRole('button', { name: /^Condition \[0\]/ }).click();
  const condition = page.getByRole('textbox', { name: 'Conditions' });
  await condition.fill('city is Kyoto');
  await press(page, 'Save Conditions');
  await page.getByText('A condition looks like this').waitFor();
  await condition.fill('city__EQ=Kyoto');
  await press(page, 'Add new Object Instance');
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Delete Object [0]');
  await press(page, 'Add Conditions');
  await page.getByLabel('Success Workflow Task').last().fill(last);
  await save(page, 'Conditions');

  const employee = await stage.enter('employee');
  const workflow = employee.getByRole('dialog', { name: 'Guided workflow' });
  const { eid } = stage.company.world.workflowRuns.book.findByName('Lost and found')!;
  for (const [city, words] of [
    ['Kyoto', 'Ask at the temple.'],
    ['Lisbon', 'We look for it.'],
  ] as const) {
    await employee.goto(`${stage.url}/app/home?workflowEID=${eid}`);
    await workflow.getByText('Where have you lost it?').waitFor();
    await workflow.getByLabel('City').fill(city);
    await workflow.getByRole('button', { name: 'Go on' }).click();
    await workflow.getByText(words).waitFor();
  }
});

test('whatever is refused while a task is added, the workflow opens and plays as before', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const { workflowRuns: runs } = world;
  const play = () => {
    let run = runs.begin({ workflow: 94, assigned_to: people.employee.id });
    const seen: (string | undefined)[] = [];
    while (run.state === 'ACTIVE' && seen.length < 30) {
      run = runs.goOn(run, world);
      seen.push(runs.book.tasks.get(run.task)?.name);
    }
    return seen.filter((name) => name && !name.startsWith('New'));
  };
  const known = play();
  expect(known).toEqual(['Who comes', 'A tour', 'Lunch', 'All set']);

  const calls = [
    'POST workflow/v0.1/workflowtask',
    'POST workflow/v0.1/workflowconditionset',
    'POST workflow/v0.1/condition',
    'PATCH workflow/v0.1/workflowtask/:id',
    'GET workflow/v0.1/workflow/:id',
    'GET workflow/v0.1/workflowtask/:id',
  ];
  for (const [index, call] of calls.entries()) {
    await page.goto(`${stage.url}/editor/94`);
    await page.getByRole('heading', { name: 'All set' }).waitFor();
    control.trouble(call, { status: 500, times: 1 });
    await addTask(page, `New ${index}`);
    await page.getByRole('alert').first().waitFor();
    await expect.poll(() => page.locator('[aria-busy=true]').count()).toBe(0);
    expect([call, ...play()]).toEqual([call, ...known]);
  }

  await page.goto(`${stage.url}/editor/94`);
  await loseAnswer(page, 'PATCH', '**/workflowtask/*/');
  await addTask(page, 'New at last');
  await getDialog(page).getByRole('alert').waitFor();
  await getDialog(page).getByRole('button', { name: 'Add' }).click();
  await expect.poll(() => getTaskNames(page).then((names) => names.at(-1))).toBe('New at last');
  const names = await getTaskNames(page);
  expect(names.filter((name) => name === 'New at last')).toHaveLength(1);
});

test('what is typed into a task meanwhile waits for the next save, and nobody leaves it behind unasked', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  await page.goto(`${stage.url}/editor/94/9402`);
  const text = page.getByLabel('text', { exact: true });
  await text.fill('One');
  const letSave = control.hold('PATCH workflow/v0.1/workflowtask/:id');
  await press(page, 'Save Blocks');
  await text.fill('Two');
  letSave();
  await press(page, 'Add attribute');
  await choose(page, 'Model', 'qvruser');
  await getDialog(page).getByRole('combobox', { name: 'Attribute' }).click();
  await page.getByRole('option', { name: 'nickname' }).click();
  await getDialog(page).getByRole('button', { name: 'Add' }).click();
  await page.getByLabel('qvruser.qvruser:nickname').waitFor();
  await save(page, 'Blocks');
  const { attributes, frontend_blob: blob } = world.workflowRuns.book.tasks.get(9402)!;
  expect(Object.values(attributes).map(({ name }) => name)).toEqual(['tour', 'nickname']);
  expect(blob.blocks[0]?.text).toBe('Two');
  const asked: string[] = [];
  page.on('dialog', (question) => {
    asked.push(question.type());
    void question.accept();
  });
  await page.reload();
  expect(asked, 'all is saved').toEqual([]);

  await text.fill('Three');
  await page.getByRole('combobox', { name: 'Task' }).click();
  await page.getByRole('option', { name: 'Lunch' }).click();
  await press(page, 'Keep editing');
  expect(await text.inputValue()).toBe('Three');
  await page.getByRole('link', { name: 'Visitors in the house' }).click();
  await press(page, 'Discard');
  await page.reload();
  expect(asked, 'nothing is left to save').toEqual([]);
  await page.getByRole('link', { name: 'Edit A tour' }).click();
  expect(await text.inputValue()).toBe('Two');

  // A block that has gone again takes along what was missing in it.
  await addBlock(page, 'Hero', 'hero_1');
  await page.getByRole('button', { name: 'Something is missing or wrong' }).waitFor();
  await press(page, 'Delete 3. Hero');
  await getDialog(page).getByRole('button', { name: 'Delete' }).click();
  await text.fill('Four');
  await loseAnswer(page, 'PATCH', '**/workflowtask/*/');
  await press(page, 'Save Blocks');
  await page.getByText('Network Failure').waitFor();
  await save(page, 'Blocks');

  // One block that is right again says nothing of another one.
  await page.goto(`${stage.url}/editor/94/9401`);
  const limits = page.getByLabel('charLimit');
  await limits.first().pressSequentially('1-2');
  await limits.last().pressSequentially('--');
  await limits.last().fill('9');
  await page.getByRole('button', { name: 'Something is missing or wrong' }).waitFor();
  await limits.first().fill('12');
  await save(page, 'Blocks');
});

test('conditions are there once, also after a save that broke off, and tasks in a ring are put right', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const { book } = world.workflowRuns;
  const openConditions = () => page.getByRole('tab', { name: 'Conditions' }).click();
  await page.goto(`${stage.url}/editor/94/9404`);
  control.trouble('POST workflow/v0.1/workflowconditionset', { status: 500, times: 1 });
  await page.getByRole('tab', { name: 'Create Conditions' }).click();
  await page.getByText('This could not be saved').waitFor();
  await page.goto(`${stage.url}/editor/94/9401`);
  await openConditions();
  await press(page, 'Add Conditions');
  await page.getByLabel('Description').fill('Second');
  await save(page, 'Conditions');
  await press(page, 'Delete Condition [1]');
  await press(page, 'Add Conditions');
  await page.getByLabel('Description').fill('Third');
  control.trouble('PATCH workflow/v0.1/workflowconditionset/:id', { status: 500, times: 1 });
  await press(page, 'Save Conditions');
  await page.getByRole('alert').first().waitFor();
  await save(page, 'Conditions');
  const stored = book.listConditions(book.tasks.get(9401)!.set);
  expect(stored.map(({ description }) => description.replace(/\d+/, ''))).toEqual([
    'Condition ',
    'Third',
  ]);

  await page.getByRole('button', { name: /^Condition \[0\]/ }).click();
  const second = await page.getByLabel('Success Workflow Task').first().inputValue();
  await openTask(page, 'All set');
  await page.getByRole('tab', { name: 'Create Conditions' }).dblclick();
  await press(page, 'Add Conditions');
  await page.getByLabel('Success Workflow Task').fill(second);
  await loseAnswer(page, 'POST', '**/workflow/v0.1/condition/');
  await press(page, 'Save Conditions');
  await page.getByText(/offline/).waitFor();
  await save(page, 'Conditions');
  expect(book.listConditions(book.tasks.get(9404)!.set)).toHaveLength(1);
  await page.getByRole('link', { name: 'Visitors in the house' }).click();
  await press(page, 'Save');
  await page.getByRole('button', { name: 'Saved' }).waitFor();
  expect(await getTaskNames(page)).toEqual(['Who comes', 'A tour', 'Lunch', 'All set']);
  expect(book.tasks.get(9404)?.set).toBeNull();
});

test('a new task stands last at once, though somebody else adds one at the same moment', async () => {
  const { control, world } = stage.company;
  const { book } = world.workflowRuns;
  const listTasks = () => book.listTasks(book.workflows.get(94)!).map(({ name }) => name);
  const [one, other] = [await stage.enter('admin'), await stage.enter('admin')];
  for (const page of [one, other]) {
    await page.goto(`${stage.url}/editor/94`);
    await page.getByRole('heading', { name: 'All set' }).waitFor();
  }
  const letLink = control.hold('PATCH workflow/v0.1/workflowtask/:id');
  await addTask(one, 'Coffee');
  await addTask(other, 'Tea');
  const countLinks = () => control.requestsTo('PATCH workflow/v0.1/workflowtask/:id').length;
  // Both have seen the same last task by then.
  await expect.poll(countLinks).toBe(2);
  letLink();
  for (const page of [one, other]) await getDialog(page).waitFor({ state: 'detached' });
  const known = ['Who comes', 'A tour', 'Lunch', 'All set'];
  expect(listTasks().slice(0, 4)).toEqual(known);
  expect(listTasks().slice(4).toSorted()).toEqual(['Coffee', 'Tea']);

  await addTask(one, 'Goodbye');
  await getDialog(one).waitFor({ state: 'detached' });
  await one.reload();
  await expect.poll(() => getTaskNames(one)).toEqual(listTasks());
  expect(listTasks().at(-1)).toBe('Goodbye');

  await addTask(one, 'Until soon');
  await one.getByRole('link', { name: 'Edit Until soon' }).click();
  await one.getByRole('tab', { name: 'Create Conditions' }).waitFor();
  await other.reload();
  await addTask(other, 'The end');
  await getDialog(other).waitFor({ state: 'detached' });
  await one.getByRole('tab', { name: 'Create Conditions' }).click();
  await one.getByRole('button', { name: /^Condition \[0\]/ }).waitFor();
  expect(listTasks().slice(-2)).toEqual(['Until soon', 'The end']);
});

test('the list of tasks knows what was changed right before, also by a try that failed', async () => {
  const page = await stage.enter('admin');
  const { control } = stage.company;
  await page.goto(`${stage.url}/editor/94`);
  await page.getByRole('link', { name: 'Edit A tour' }).click();
  await press(page, 'Edit A tour');
  await getDialog(page).getByLabel('Task name').fill('The tour');
  const letSave = control.hold('PATCH workflow/v0.1/workflowtask/:id');
  await page.keyboard.press('Enter');
  await expect
    .poll(() => control.requestsTo('PATCH workflow/v0.1/workflowtask/:id').length)
    .toBe(1);
  await page.getByRole('link', { name: 'Visitors in the house' }).click();
  await page.getByRole('heading', { name: 'Lunch' }).waitFor();
  letSave();
  await page.getByRole('heading', { name: 'The tour' }).waitFor();

  control.trouble('DELETE workflow/v0.1/workflowtask/:id', { status: 500, times: 1 });
  await press(page, 'Delete Lunch');
  await getDialog(page).getByRole('button', { name: 'Delete' }).click();
  await page.getByText('Unable to delete workflow task.').waitFor();
  await press(page, 'Cancel');
  await expect.poll(() => getTaskNames(page)).toEqual(['Who comes', 'The tour', 'All set']);
});

test('a block is dragged to the end, and the page ends where it did', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/editor/94/9402`);
  const grip = page.getByRole('button', { name: 'Move 1. Text' });
  await grip.scrollIntoViewIfNeeded();
  const getHeight = () => page.evaluate(() => document.documentElement.scrollHeight);
  const before = await getHeight();
  await grip.hover();
  await page.mouse.down();
  await page.mouse.move(100, 735, { steps: 5 });
  await page.waitForTimeout(1000);
  expect(await getHeight()).toBeLessThan(before + 200);
  await page.mouse.up();
  await page.getByRole('button', { name: 'Move 2. Text' }).waitFor();
});

test('two people write one workflow: neither loses what the other has done since they opened it', async () => {
  const { book } = stage.company.world.workflowRuns;
  const [one, other] = [await stage.enter('admin'), await stage.enter('admin')];
  const openBoth = async (address: string, heading: string) => {
    for (const page of [one, other]) {
      await page.goto(`${stage.url}/editor/${address}`);
      await page.getByRole('heading', { name: heading }).first().waitFor();
    }
  };
  const listTasks = () => book.listTasks(book.workflows.get(94)!).map(({ name }) => name);
  const removeTask = async (page: Page, name: string) => {
    await press(page, `Delete ${name}`);
    await getDialog(page).getByRole('button', { name: 'Delete' }).click();
    await getDialog(page).waitFor({ state: 'detached' });
  };
  await openBoth('94', 'All set');
  await removeTask(one, 'Who comes');
  await addTask(other, 'Goodbye');
  await expect.poll(listTasks).toEqual(['A tour', 'Lunch', 'All set', 'Goodbye']);
  await removeTask(one, 'All set');
  await expect.poll(listTasks).toEqual(['A tour', 'Lunch', 'Goodbye']);

  await openBoth('94/9402', 'A tour');
  await other.getByRole('tab', { name: 'Conditions' }).click();
  await other.getByRole('button', { name: /^Condition \[0\]/ }).click();
  await one.getByRole('link', { name: 'Visitors in the house' }).click();
  await removeTask(one, 'Lunch');
  await other.getByLabel('Description').fill('Always');
  await save(other, 'Conditions');
  expect(listTasks()).toEqual(['A tour', 'Goodbye']);

  await openBoth('94/9402', 'A tour');
  const getText = (page: Page) => page.getByLabel('text', { exact: true });
  await getText(one).fill('Theirs');
  await save(one, 'Blocks');
  await press(other, 'Edit A tour');
  await getDialog(other).getByLabel('Task name').fill('The tour');
  await other.keyboard.press('Enter');
  await expect.poll(() => book.tasks.get(9402)?.name).toBe('The tour');
  await getText(other).fill('Mine');
  await press(other, 'Save Blocks');
  await other.getByText(/A colleague has changed this task/).waitFor();
  expect(book.tasks.get(9402)?.frontend_blob.blocks?.[0]?.text).toBe('Theirs');
  await save(other, 'Blocks');
  expect(book.tasks.get(9402)?.frontend_blob.blocks?.[0]?.text).toBe('Mine');
});
