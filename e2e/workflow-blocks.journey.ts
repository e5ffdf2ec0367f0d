import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const getWorkflow = (page: Page) => page.getByRole('dialog', { name: 'Guided workflow' });
const press = (page: Page, name: string) =>
  getWorkflow(page).getByRole('button', { name, exact: true }).click();

test("somebody's arrival is prepared, left in the middle, and finished from its card", async () => {
  const { users, workflowRuns: runs } = stage.company.world;
  const newcomer = () => users.get(149);
  const page = await stage.enter('emilia.kovacs');
  await page.goto(`${stage.url}/app/home?workflowRequestID=5012`);
  await page.getByRole('button', { name: /^Pick a new hire/ }).click();
  await page.getByRole('button', { name: 'Grace Wanjiru' }).click();
  await page.getByRole('button', { name: /^Grace Wanjiru/ }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Next');
  await page.getByText('Łukasz Świątek').waitFor();
  expect(await findFaults(page)).toEqual([]);
  page.once('dialog', (question) => void question.accept());
  await press(page, 'Exit');
  await getWorkflow(page).waitFor({ state: 'detached' });

  const card = page
    .getByRole('list', { name: 'Cards' })
    .locator('[data-component=ListCard]')
    .filter({ has: page.getByRole('heading', { name: 'Somebody arrives' }) });
  await card.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('Department').getByText('Engineering').waitFor();
  await press(page, 'Next');
  await page.getByText('A desk for engineers').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Next');
  const contact = page.getByLabel('IT Contact');
  await contact.fill('nal');
  await page.getByRole('option', { name: 'Naledi Mokoena' }).click();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Next');
  await page.getByText('All set!').waitFor();
  await press(page, 'Back');
  await expect.poll(() => contact.inputValue()).toBe('Naledi Mokoena');
  await press(page, 'Next');
  await press(page, 'Done');
  await getWorkflow(page).waitFor({ state: 'detached' });
  const run = runs.all().find(({ id }) => id === 5012);
  expect(run).toMatchObject({
    state: 'ARCHIVED',
    answers: { manager: '115', mentor: { mentor: users.get(130)?.url } },
    frontend_scratch: { user_contacts: { IT_CONTACT: 116 } },
  });
  expect(newcomer()).toMatchObject({ mentor: users.get(130)?.url, department: 'Engineering' });
});
