/*
 * Takes a catalog manager through the reference catalog twice. The first test copies a laptop into
 * the company's own catalog, with a failed attempt before the good one, and then counts the copies
 * in the shop's data. The second only opens a product and a bundle, and waits until the bundle
 * shows its first item.
 */
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('a laptop comes out of the reference catalog with all its variants', async () => {
  const page = await stage.enter('catalogManager');
  // Playwright leaves an open dialog to the listener once there is one. Without an answer the page
  // would stand still.
  page.on('dialog', (dialog) => void dialog.accept());
  await page.goto(`${stage.url}/admin`);
  await page.getByRole('link', { name: 'Reference Catalog' }).click();
  const card = page.getByRole('listitem').filter({ hasText: 'Tern 14' });
  const select = card.getByRole('checkbox');
  const copy = page.getByRole('button', { name: 'To Catalog' });

  // A copy that was refused has to be selected again.
  stage.company.control.trouble('POST catalog/v0.1/dpci', { status: 500, times: 1 });
  await select.click();
  await copy.click();
  // The box is cleared when the failed attempt is over. A click before that would take the
  // selection away instead of making it.
  await expect.poll(() => select.isChecked()).toBe(false);
  await select.click();
  await copy.click();
  await card.waitFor({ state: 'detached' });
  // What has been copied drops out of the list, and this switch brings it back, now with the note
  // that it was added.
  await page.getByRole('switch', { name: 'Include items I have' }).click();
  await card.getByText('Added:').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await card.getByRole('link').click();
  await page.getByText('Already in my catalog').waitFor();
  await page.getByRole('link', { name: 'Child Products' }).click();
  await page.getByRole('cell', { name: 'Sample without a lid' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  const { products } = stage.company.world.shop;
  const copies = products.all().filter(({ name }) => name === 'Tern 14');
  // Comparing the whole list checks number and state together: three copies, or one that isn't a
  // draft, would fail.
  expect(copies.map(({ status }) => status)).toEqual(Array(4).fill('DRAFT'));
});

test('a look into the reference catalog changes nothing of what the company has', async () => {
  const page = await stage.enter('catalogManager');
  await page.goto(`${stage.url}/admin/trc`);
  await page.getByRole('link', { name: 'Tern 16' }).click();
  await page.getByRole('heading', { name: 'Tern 16' }).waitFor();
  await page.getByRole('link', { name: 'Bundles', exact: true }).click();
  await page.getByRole('link', { name: 'Small comforts' }).click();
  const first = page.getByRole('group', { name: 'Item 1', exact: true }).getByRole('combobox');
  // The field can be there before its value is, hence the repeated look.
  await expect.poll(() => first.inputValue()).toBe('Heron lamp');
});
