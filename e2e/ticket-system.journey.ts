import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const CONNECTION = 'integration/v0.1/integrations/13578ca1-fd6d-4b2a-8b9d-08c91f4cdfc4';
const MAPS = 'integration/servicenow/v0.1/default_workflow_map';

test('an administrator connects the ticket system, and sees what a test has found', async () => {
  const { control } = stage.company;
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/integrations`);
  await page.getByRole('link', { name: 'Configure ServiceNow' }).first().click();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const good = page.getByRole('img', { name: 'Yes' });

  await press('Test');
  await expect.poll(() => good.count()).toBe(3);
  await page.getByLabel('Password').fill('expired');
  control.trouble(`POST ${CONNECTION}/set_credential`, { status: 403, times: 1 });
  await press('Save');
  await page.getByRole('alert').waitFor();
  expect(await page.getByLabel('Password').inputValue()).toBe('expired');
  await press('Save');
  await expect.poll(() => page.getByRole('button', { name: 'Save' }).isDisabled()).toBe(true);
  await press('Test');
  await expect.poll(() => good.count()).toBe(1);
  expect(await findFaults(page)).toEqual([]);

  // What the last test has found isn't the answer to one that couldn't be made.
  control.trouble(`POST ${CONNECTION}/is_active`, { isCut: true });
  await press('Test');
  await page.getByText('The connection could not be tested.').waitFor();
  expect(await good.count()).toBe(0);

  const choices = 'POST integration/servicenow/v0.1/custom/search_for_choices';
  control.trouble(choices, { status: 500, times: 1 });
  await page.getByRole('link', { name: 'Incident Category Settings' }).click();
  await press('Try again');
  await page.getByRole('cell', { name: 'Hardware' }).waitFor();
  await page.getByRole('searchbox').fill('mach');
  await expect.poll(() => page.getByRole('cell').allInnerTexts()).toEqual(['Workshop machines']);

  await page.getByRole('link', { name: 'Latest Update Set' }).click();
  const install = page.getByRole('link', { name: 'Download' }).first();
  await expect.poll(() => install.getAttribute('href')).toMatch(/update_set\/main\/install\.xml$/);
});

test('a category gets its counterpart over there; a late answer or a refusal loses nothing', async () => {
  const { control } = stage.company;
  const page = await stage.enter('admin', { viewport: { width: 375, height: 740 } });
  page.on('dialog', (dialog) => void dialog.accept());
  await page.goto(`${stage.url}/admin/integrations/servicenow/product-categories`);
  const getRow = (name: string) => page.getByRole('listitem').filter({ hasText: name }).first();
  const choose = async (row: string, field: string, term: string, option: string) => {
    const box = getRow(row).getByRole('combobox', { name: field });
    await box.click();
    await box.pressSequentially(term);
    await page.getByRole('option', { name: option }).first().click();
  };
  const laptops = getRow('Hardware > Laptops');
  const save = laptops.getByRole('button', { name: 'Save' });

  // Not among those that come first.
  await choose('Hardware > Laptops', 'ServiceNow Category', 'laptop', 'Laptops');
  await choose('Hardware > Laptops', 'Default Product', 'trestle', 'Trestle table');
  await choose('Furniture > Desks', 'ServiceNow Category', 'office', 'Office');
  control.trouble(`POST ${MAPS}`, { status: 403, times: 1 });
  await save.click();
  await page.getByText('The mapping could not be saved').waitFor();

  // Changed again before the first answer, it is still one record.
  const release = control.hold(`POST ${MAPS}`);
  await save.click();
  await choose('Hardware > Laptops', 'ServiceNow Category', 'hard', 'Hardware');
  await save.click();
  release();
  await expect.poll(() => control.requestsTo(`PATCH ${MAPS}/:id`).length).toBe(1);
  expect(control.requestsTo(`POST ${MAPS}`)).toHaveLength(2);
  const desks = getRow('Furniture > Desks').getByRole('combobox').first();
  expect(await desks.inputValue()).toBe('Office');
  expect(await findFaults(page)).toEqual([]);

  await getRow('Furniture > Desks').getByRole('button', { name: 'Delete' }).click();
  await page.reload();
  await expect.poll(() => laptops.getByRole('combobox').first().inputValue()).toBe('Hardware');
  await laptops.getByRole('button', { name: 'Delete' }).click();
  await expect.poll(() => control.requestsTo(`DELETE ${MAPS}/:id`).length).toBe(1);
});
