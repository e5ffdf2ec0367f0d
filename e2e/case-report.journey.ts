import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('an agent takes the cases of a team along as a file, and needs no second one', async () => {
  const page = await stage.enter('serviceAgent');
  await page.goto(`${stage.url}/app/cases`);
  await page.getByRole('button', { name: 'CSV Report' }).click();
  const dialog = page.getByRole('dialog', { name: 'Export CSV Report' });
  const generate = dialog.getByRole('button', { name: /^Generat/ });
  await generate.waitFor();
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);

  await dialog.getByRole('combobox', { name: 'Service team' }).click();
  await page.getByRole('option', { name: 'Help Desk' }).click();
  const end = dialog.getByLabel('End date');
  await end.fill(new Date().toISOString().slice(0, 10));
  await end.press('Enter');
  expect(await generate.isDisabled()).toBe(true);
  const start = dialog.getByLabel('Start Date');
  await start.fill('2026-13-40');
  await start.press('Enter');
  expect(await generate.isDisabled()).toBe(true);
  await start.fill('2020-01-01');
  await start.press('Enter');
  // At most 400 days.
  expect(await end.inputValue()).toBe('2021-02-04');
  await end.fill(new Date().toISOString().slice(0, 10));
  await end.press('Enter');
  await generate.click();

  const link = dialog.getByRole('link', { name: 'Download' });
  const file = await page.request.get((await link.getAttribute('href')) ?? '');
  const { tasks } = stage.company.world;
  const lines = (await file.text()).trim().split('\r\n');
  expect(lines).toContainEqual(expect.stringContaining(tasks.get(1201)?.title ?? '-'));

  await dialog.getByLabel('Display discarded cases').check();
  await link.waitFor({ state: 'detached' });
  await generate.click();
  await expect.poll(() => generate.textContent()).toBe('Generating Report...');
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await page.getByText('The job was cancelled.').waitFor();
});
