import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('an administrator writes a template, changes it while another one loads, and archives it', async () => {
  const page = await stage.enter('admin');
  const { control } = stage.company;
  await page.goto(`${stage.url}/admin/admin-activities/onboarding-activities`);
  const list = page.getByRole('list', { name: 'Activity Templates' });
  const editor = page.getByRole('region', { name: 'Activity Template' });
  const title = editor.getByLabel('Activity Title');
  const save = editor.getByRole('button', { name: 'Save' });
  const choose = async (field: string, option: string) => {
    await editor.getByRole('combobox', { name: field }).click();
    await page.getByRole('option', { name: option }).click();
  };
  await list.getByRole('link', { name: 'Choose a locker' }).waitFor();
  expect(await findFaults(page, 'main')).toEqual([]);

  // A refused save loses nothing.
  await page.getByRole('link', { name: 'Create New Template' }).click();
  await title.fill('Read the fire rules');
  await choose('Activity Recipient', 'New Hire');
  await choose('Activity Type', 'Web Link');
  await editor.getByLabel('Web Link').fill('rules');
  await editor.getByLabel('Activity Description').click();
  await editor.getByText('Invalid URL').waitFor();
  await editor.getByLabel('Web Link').fill('https://rules.example.org/fire');
  await editor.getByRole('button', { name: 'Category: Reach Out or Chat With' }).click();
  await page.getByRole('button', { name: 'Important Reading' }).click();
  control.trouble('POST todo/v0.1/template', { status: 500, times: 1 });
  await save.click();
  await editor.getByRole('alert').getByText("What isn't saved yet is still here.").waitFor();
  expect(await title.inputValue()).toBe('Read the fire rules');
  await save.dblclick();
  const card = list.getByRole('listitem').filter({ hasText: 'Read the fire rules' });
  await card.waitFor();
  await editor.getByText('ACTIVE', { exact: true }).waitFor();
  // Once in vain.
  expect(control.requestsTo('POST todo/v0.1/template')).toHaveLength(2);
  expect(await findFaults(page, 'main')).toEqual([]);

  // While one loads, nothing can be saved under its address but its own words.
  const release = control.hold('GET todo/v0.1/template/:id');
  await list.getByRole('link', { name: 'Choose a locker' }).click();
  await expect.poll(() => title.inputValue()).toBe('Choose a locker');
  await title.fill('Choose a good locker');
  expect(await save.isDisabled()).toBe(true);
  expect(await editor.getByRole('button', { name: 'Archive' }).isDisabled()).toBe(true);
  release();
  await save.click();
  await list.getByRole('link', { name: 'Choose a good locker' }).waitFor();
  await expect.poll(() => save.isDisabled()).toBe(true);

  // Whoever has typed something is asked before another one opens.
  await title.fill('Choose any locker');
  await card.getByRole('link').click();
  await page.getByRole('button', { name: 'Discard' }).click();
  await expect.poll(() => title.inputValue()).toBe('Read the fire rules');
  await editor.getByRole('button', { name: 'Archive' }).click();
  await card.getByText('ARCHIVED').waitFor();
  await editor.getByRole('button', { name: 'Reactivate' }).waitFor();
});

test('on a phone a template for people who leave takes the place of the list, and lives on in a copy', async () => {
  const page = await stage.enter('admin', { viewport: { width: 375, height: 740 } });
  await page.goto(`${stage.url}/admin/admin-activities/offboarding`);
  const list = page.getByRole('list', { name: 'Activity Templates' });
  const title = page.getByLabel('Activity Title');
  // It stands on the second page.
  await list.getByRole('listitem').last().scrollIntoViewIfNeeded();
  await list.getByRole('link', { name: 'Return your badge' }).click();
  await expect.poll(() => title.inputValue()).toBe('Return your badge');
  expect(await list.isVisible()).toBe(false);
  const back = page.getByRole('link', { name: 'Back', exact: true });
  expect((await back.boundingBox())?.y).toBeGreaterThan(0);
  await title.fill('Return your key');
  await page.getByRole('button', { name: 'Duplicate' }).click();
  const { control } = stage.company;
  await expect.poll(() => control.requestsTo('POST todo/v0.1/template')).not.toEqual([]);
  await page.getByText('This template is not currently used in any activity schedules.').waitFor();
  expect(await title.inputValue()).toBe('Return your key');
  expect(await findFaults(page, 'main')).toEqual([]);
  await page.goBack();
  await expect.poll(() => title.inputValue()).toBe('Return your badge');
  await back.click();
  await list.getByRole('link', { name: 'Return your key' }).waitFor();
  await list.getByRole('link', { name: 'Return your badge' }).waitFor();
});
