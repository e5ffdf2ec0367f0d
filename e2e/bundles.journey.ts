import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first().click();

/** Fills the place of an item, or a new one. */
async function pick(page: Page, place: string, name: string): Promise<void> {
  await page.getByRole('group', { name: place, exact: true }).getByRole('combobox').fill(name);
  await page.getByRole('option', { name, exact: true }).click();
}

/** Waits until the bundle holds just this. */
async function seeItems(page: Page, names: readonly string[]): Promise<void> {
  const read = () =>
    page
      .getByRole('group', { name: /^Item \d/ })
      .getByRole('combobox')
      .evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value));
  await expect.poll(read, { timeout: 10_000 }).toEqual(names);
}

const findBundle = (name: string) =>
  stage.company.world.shop.bundles.all().find((bundle) => bundle.name === name);

test.each([1280, 375])(
  'a new hire is offered a bundle put together at %i pixels',
  async (width) => {
    const page = await stage.enter('catalogManager', { viewport: { width, height: 760 } });
    await page.goto(`${stage.url}/admin/role-bundle`);
    await page.getByRole('link', { name: 'Create New Bundle' }).click();

    await press(page, 'Add Product');
    await pick(page, 'New Item', 'Heron lamp');
    await press(page, 'Add Product');
    await pick(page, 'New Item', 'Quiet keyboard');
    await press(page, 'Add Bundle');
    await pick(page, 'New Item', 'A laptop');
    await page.getByRole('button', { name: 'Move up: Quiet keyboard' }).click();
    await seeItems(page, ['Quiet keyboard', 'Heron lamp', 'A laptop']);
    expect(await findFaults(page)).toEqual([]);

    // Without a title there is nothing to publish, and what was chosen stays.
    await press(page, 'Publish');
    await page.getByText('Bundle title is required').waitFor();
    await page.getByLabel('Role Bundle Title').fill('A desk by the window');
    await page.getByLabel('Job Roles').click();
    await page.getByRole('option', { name: 'Designer' }).click();
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Publish', exact: true }).dblclick();
    await page.getByRole('heading', { name: 'A desk by the window' }).waitFor();
    await seeItems(page, ['Quiet keyboard', 'Heron lamp', 'A laptop']);
    await page.getByText('Designer', { exact: true }).first().waitFor();
    expect(await findFaults(page)).toEqual([]);

    const newHire = await stage.enter('tariq.aziz');
    await newHire
      .getByRole('list', { name: 'Cards' })
      .locator('[data-component=ListCard]')
      .filter({ has: newHire.getByRole('heading', { name: 'Your gear' }) })
      .getByRole('button', { name: 'Continue' })
      .click();
    await newHire.getByText('A desk by the window').waitFor();
  },
);

test('a bundle without a title is not published by the key that ends the title', async () => {
  const page = await stage.enter('catalogManager');
  await page.goto(`${stage.url}/admin/bundle/new`);
  await press(page, 'Publish');
  await page.getByText('Bundle title is required').waitFor();
  await page.getByLabel('Bundle Title').fill('Desk');
  await page.getByLabel('Bundle Title').press('Enter');
  await press(page, 'Draft');
  await page.getByRole('heading', { name: 'Desk' }).waitFor();
  const made = stage.company.control.requestsTo('POST catalog/v0.1/bundle');
  expect(made.map(({ body }) => body.status)).toEqual(['DRAFT']);
});

test('words that were refused or typed while the bundle saves itself stay, and so does the press that left them', async () => {
  const page = await stage.enter('catalogManager');
  const { control } = stage.company;
  await page.goto(`${stage.url}/admin/bundle`);
  await page.getByRole('link', { name: 'Something to sit on' }).click();
  const title = page.getByLabel('Bundle Title');
  control.trouble('PATCH catalog/v0.1/bundle/:id', { status: 403, times: 1 });
  await title.fill('Chairs');
  await title.press('Tab');
  await page.getByText('403').waitFor();
  expect(await title.inputValue()).toBe('Chairs');
  const answer = control.hold('PATCH catalog/v0.1/bundle/:id');
  await page.getByLabel('Description').fill('Four legs');
  await title.fill('Chairs and stools');
  // This press leaves the title, which is saved by it.
  await press(page, 'Inactive');
  await title.fill('Chairs, stools and more');
  answer();
  await page.getByRole('button', { name: 'Publish' }).waitFor();
  expect(await title.inputValue()).toBe('Chairs, stools and more');
  // Left by a key, the page takes no words with it.
  await page.goBack();
  const read = () => findBundle('Chairs, stools and more');
  await expect.poll(read).toMatchObject({ status: 'INACTIVE', description: 'Four legs' });
});

test('two managers in one bundle see what is left, and a product that nothing replaces comes back', async () => {
  const page = await stage.enter('catalogManager');
  const { control, world } = stage.company;
  await page.goto(`${stage.url}/admin/bundle/detail/906`);
  const names = ['Heron lamp', 'Quiet headphones', 'Pencils, a dozen', 'Aldermoor mug'];
  await seeItems(page, names);

  control.trouble('POST catalog/v0.1/bitem', { status: 500, times: 1 });
  await pick(page, 'Item 2', 'Mouse');
  const readTries = () =>
    control.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('bitem'));
  await expect.poll(() => readTries().length).toBe(2);
  await seeItems(page, names);

  const bundle = world.shop.bundles.get(906)!;
  world.shop.putBundle({ ...bundle, items: bundle.items.slice(1) });
  await page.getByRole('button', { name: 'Move up: Quiet headphones' }).click();
  await seeItems(page, names.slice(1));
});

test('the list is as somebody left it for a bundle, whose job roles and order change by keyboard', async () => {
  const page = await stage.enter('catalogManager');
  const { control, world } = stage.company;
  await page.goto(`${stage.url}/admin/role-bundle/list/9?orderBy=name`);
  await page.getByRole('searchbox').fill('studio');
  await page.getByRole('link', { name: 'A desk in the studio' }).waitFor();
  await page.getByRole('link', { name: 'A place in the workshop' }).waitFor({ state: 'detached' });
  control.trouble('GET rbac/v0.1/user_rule', { status: 500, times: 1 });
  await page.getByRole('link', { name: 'A desk in the studio' }).click();

  // Before all is there, nobody can tell who sees the bundle.
  await page.getByPlaceholder('This could not be loaded.').click();
  await page.getByRole('button', { name: 'Try again' }).click();
  // The second role is chosen while the first one is still being saved.
  const answer = control.hold('POST rbac/v0.1/entity_permissions');
  await page.getByRole('option', { name: 'Engineer' }).click();
  // Nothing shows yet that it is chosen. Another press changes nothing.
  await page.getByRole('option', { name: 'Engineer' }).click({ force: true });
  await page.getByRole('option', { name: 'Office' }).click();
  answer();
  const rules = () => world.shop.permissions.listRules('qvrbundle', 907).length;
  await expect.poll(rules).toBe(3);

  // It is saved, but the page doesn't learn it before the list is opened again.
  control.trouble('GET qvruser/v0.1/job_role/permissions', { status: 500, times: 1 });
  const carpenter = page.getByRole('option', { name: 'Carpenter' });
  await carpenter.click();
  await page.getByText('500').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('combobox', { name: 'Job Roles' }).click();
  await expect.poll(() => carpenter.getAttribute('aria-selected')).toBe('true');
  await page.keyboard.press('Escape');

  await page.getByRole('button', { name: 'Move down: Mouse' }).focus();
  for (const place of [3, 4]) {
    await page.keyboard.press('Enter');
    const moved = page.getByRole('group', { name: `Item ${place}` });
    await moved.getByRole('button', { name: 'Move down: Mouse', disabled: false }).waitFor();
  }
  await page.goBack();
  await page.getByRole('link', { name: 'A desk in the studio' }).waitFor();
  expect(await page.getByRole('searchbox').inputValue()).toBe('studio');
  expect(control.requestsTo('POST rbac/v0.1/entity_permissions')).toHaveLength(3);
});
