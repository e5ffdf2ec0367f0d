import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const getWorkflow = (page: Page) => page.getByRole('dialog', { name: 'Guided workflow' });
const findRun = (id: number) => stage.company.world.workflowRuns.all().find((run) => run.id === id);

test('a new colleague goes from the e-mail to the feed, also with a reload on the way', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/a/41/41/spring/welcome-marcus`);
  await page.getByText('Hello Marcus, and welcome to Aldermoor!').waitFor();
  expect(await findFaults(page)).toEqual([]);
  const name = page.getByLabel('Last name');
  await name.fill('Smith');
  await page.getByRole('button', { name: 'Begin' }).click();
  await page.getByText('This is not the name that we have.').waitFor();
  expect(await name.inputValue()).toBe('Smith');
  await name.fill('Boateng');
  await page.getByRole('button', { name: 'Begin' }).click();

  const nickname = page.getByLabel('What shall we call you?');
  await expect.poll(() => nickname.inputValue()).toBe('Marcus');
  await page.reload();
  await nickname.fill('Mac');
  await page.keyboard.press('Enter');
  await page.getByText('Good to know, Mac.').waitFor();
  await page.getByRole('button', { name: 'I eat everything' }).click();
  // Another workflow goes on where this one ends.
  await page.getByRole('heading', { name: 'You are not alone here' }).waitFor();
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('button', { name: 'No cake, thank you' }).click();
  await page.getByRole('button', { name: 'To my feed' }).click();
  await page.getByRole('list', { name: 'Cards' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/app/home');
  await page.getByRole('heading', { name: 'Mac Boateng' }).waitFor();
});

test('a workflow that was left is finished from its card, and a lost answer passes over no step', async () => {
  const page = await stage.enter('employee');
  const workflow = getWorkflow(page);
  await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a031`);
  const month = page.getByLabel('Month');
  await month.fill('July');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByText('The workshop is closed in July and August.').waitFor();
  await month.fill('October');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByLabel('How many nights do you need it?').waitFor();
  page.once('dialog', (question) => void question.accept());
  await workflow.getByRole('button', { name: 'Exit' }).click();
  await workflow.waitFor({ state: 'detached' });
  expect(new URL(page.url()).search).toBe('');

  const card = page
    .getByRole('list', { name: 'Cards' })
    .locator('> li')
    .filter({ has: page.getByRole('heading', { name: 'A month in the workshop' }) });
  await card.getByRole('button', { name: 'Continue' }).click();
  // The server moves on, but nobody hears of it.
  await page.route('**/set_next_task/', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await page.getByLabel('How many nights do you need it?').fill('12');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await workflow.getByRole('alert').waitFor();
  await page.unroute('**/set_next_task/');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Beatriz expects you in October.').waitFor();
  await workflow.getByRole('button', { name: 'Done' }).click();
  await workflow.waitFor({ state: 'detached' });
  await card.getByRole('button', { name: 'Dismiss' }).waitFor();
  const [run] = stage.company.world.workflowRuns.all().filter(({ id }) => id > 5100);
  expect([run?.state, run?.answers]).toEqual([
    'ARCHIVED',
    { month: 'October', project: null, nights: '12' },
  ]);
});

test('on a phone, without a finger on it, people go on, back, and on again', async () => {
  const page = await stage.enter('employee', { viewport: { width: 375, height: 740 } });
  const workflow = getWorkflow(page);
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await page.goto(`${stage.url}/app/home?workflowRequestID=5001`);
  await workflow.getByLabel('Month').waitFor();
  await page.keyboard.type('May');
  await press('Tab');
  await page.keyboard.type('A stool');
  await press('Enter');
  await workflow.getByLabel('How many nights do you need it?').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press('Shift+Tab', 'Shift+Tab', 'Enter');
  await workflow.getByLabel('Month').waitFor();
  expect(await workflow.getByLabel('What you will build').inputValue()).toBe('A stool');
  await press('Enter');
  await workflow.getByLabel('How many nights do you need it?').waitFor();
  await press('Enter');
  await workflow.getByText('Beatriz expects you in May.').waitFor();
  await press('Enter');
  await workflow.waitFor({ state: 'detached' });
  expect(findRun(5001)?.state).toBe('ARCHIVED');
});

test("an address of somebody else's, a finished or an unknown workflow says so, once", async () => {
  const page = await stage.enter('employee');
  for (const id of [5002, 5003, 77_777]) {
    await page.goto(`${stage.url}/app/home?workflowRequestID=${id}`);
    await page.getByText('You no longer have access to this workflow right now.').waitFor();
    await page.keyboard.press('Escape');
    await getWorkflow(page).waitFor({ state: 'detached' });
  }
  await page.reload();
  await page.getByRole('list', { name: 'Cards' }).waitFor();
  expect(await getWorkflow(page).count()).toBe(0);
});
