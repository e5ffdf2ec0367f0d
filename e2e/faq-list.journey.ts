import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

test('a question is found by filters, which survive Back and a reload, and a late answer replaces nothing', async () => {
  const { control } = stage.company;
  const page = await stage.enter('naledi.mokoena');
  const choose = async (filter: string, option: string) => {
    await page.getByRole('combobox', { name: filter, exact: true }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const row = (name: string) => page.getByRole('row').filter({ hasText: name });
  const countRows = () =>
    page
      .getByRole('row')
      .filter({ has: page.getByRole('switch') })
      .count();
  await page.goto(`${stage.url}/admin/faqsV2`);
  await row('My laptop is slow').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('button', { name: 'Next page' }).first().click();
  await row('My laptop is slow').waitFor({ state: 'detached' });
  await choose('Assigned to', 'Ravi Deshpande');
  await choose('Work Status', 'To do');
  await row('Change my name everywhere').waitFor();
  await expect.poll(countRows).toBeLessThan(5);
  const found = await countRows();
  await page.reload();
  await row('Change my name everywhere').waitFor();
  expect(await countRows()).toBe(found);
  await page.goBack();
  await expect.poll(countRows).toBe(8);
  await page.goBack();
  await page.getByText('Displaying 11 - 20', { exact: false }).first().waitFor();

  // The answer to the first words comes after that to the second.
  const search = page.getByRole('searchbox', { name: 'Search FAQs' });
  control.trouble('GET tellwyn/v0.1/faqs/general/intent_lookup', { delay: 1500, times: 1 });
  const late = page.waitForResponse((answer) => answer.url().includes('input_text=coffee'));
  await search.fill('coffee');
  await expect.poll(() => control.requests.at(-1)?.query.input_text).toBe('coffee');
  await search.fill('wireless');
  await row('Connect to the wireless network').waitFor();
  await (await late).finished();
  expect(await row('Spilled coffee').count()).toBe(0);
});

test('a new question is looked for, and created once however often somebody presses', async () => {
  const { control, world } = stage.company;
  const page = await stage.enter('naledi.mokoena');
  await page.goto(`${stage.url}/admin/faqsV2`);
  await page.getByRole('link', { name: 'Add FAQ' }).click();
  await page.getByRole('textbox', { name: 'FAQ Name' }).fill('Borrow a projector');
  await page.keyboard.press('Enter');
  await page.getByRole('link', { name: 'Borrow a laptop' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  control.trouble('POST tellwyn/v0.1/faqs/general', { delay: 300 });
  await page.getByRole('button', { name: 'Create FAQ KB article' }).dblclick();
  await page.getByRole('heading', { name: 'Borrow a projector' }).waitFor();
  const made = world.faqs.table.all().filter(({ name }) => name === 'Borrow a projector');
  expect(made).toHaveLength(1);
  await page.goBack();
  await page.getByRole('row').filter({ hasText: 'Borrow a projector' }).waitFor();
});

test('a topic gets somebody else to look after it, and one answer for all of its questions', async () => {
  const { topics } = stage.company.world.faqs;
  const find = () => topics.all().find(({ name }) => name === 'Meeting rooms');
  const page = await stage.enter('naledi.mokoena');
  await page.goto(`${stage.url}/admin/faqsV2`);
  await page.getByRole('link', { name: 'Topics' }).click();
  await page.getByRole('searchbox', { name: 'Search Topics/Applications' }).fill('meeting');
  await page.getByRole('link', { name: 'Computers' }).waitFor({ state: 'detached' });
  await page.getByRole('link', { name: 'Meeting rooms' }).click();
  await page.getByRole('link', { name: 'Have a room for a whole day' }).waitFor();
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('combobox', { name: 'Default Assignee' }).fill('ravi');
  await page.getByRole('option', { name: 'Ravi Deshpande' }).click();
  await page.getByRole('combobox', { name: 'Default Assignee', disabled: false }).waitFor();
  await page.getByRole('switch', { name: 'Override response' }).check();
  await page.getByText('Response sample').waitFor();
  expect(find()).toMatchObject({ override_faq: true });

  await page.getByRole('link', { name: 'Back to all topics' }).click();
  const row = page.getByRole('row', { name: 'Meeting rooms' });
  await row.getByText('Ravi Deshpande').waitFor();
  expect(await page.getByRole('link', { name: 'Computers' }).count()).toBe(0);
});
