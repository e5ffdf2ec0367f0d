/*
 * Takes products of the shop through their life in the designer: they are made, copied, filled
 * from the reference catalog, edited, priced and restricted to some people. Each test works in the
 * browser as a catalog manager and then checks the records in `stage.company.world`, or looks at
 * the shelf as somebody else. Answers are lost, held back or turned into errors on the way, to
 * show that nothing is made twice, overwritten or opened to the wrong people. Since forms save
 * themselves after a pause, results are polled with `SOON` and not read at once.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * Kept in memory, so the uploads need no file on disk. The same bytes are sent under two names.
 */
const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR4nGNk+M9QDwAEgwGAsPs5yAAAAABJRU5ErkJggg==',
  'base64',
);

/** Forms pause before they save themselves. */
const SOON = { timeout: 10_000 };

/**
 * The exact name keeps a short one such as `Save` from matching a longer button that contains it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/**
 * Searches the records anew on each call, so it can be polled. It gives the first product with
 * exactly this name, or undefined, for instance while a new title is not saved yet.
 */
const findProduct = (name: string) =>
  stage.company.world.shop.products.all().find((product) => product.name === name);

async function choose(page: Page, field: string, name: string): Promise<void> {
  await page.getByLabel(field, { exact: true }).click();
  await page.getByRole('option', { name, exact: true }).click();
}

/** Restricts the open product to people in a country. */
async function pickCountry(page: Page, name: string): Promise<void> {
  await press(page, 'Add Location');
  const places = page.getByRole('dialog', { name: 'Pick a Location' });
  await places.getByRole('combobox').click();
  await page.getByRole('option', { name }).click();
  await press(page, 'Select');
  // The country has to show on the page before the caller presses `Save`.
  await page.getByText(name, { exact: true }).waitFor();
}

/**
 * The address is made from the id in the world, and the wait for the heading keeps callers from
 * typing into a form that is not loaded.
 */
async function open(page: Page, name: string): Promise<void> {
  const id = findProduct(name)?.id;
  await page.goto(`${stage.url}/admin/storefront-designer/detail/${id}`);
  await page.getByRole('heading', { name }).waitFor();
}

/** What somebody finds on a shelf of the shop. */
async function look(who: 'employee' | 'ines.moreira', shelf: number): Promise<string[]> {
  const page = await stage.enter(who);
  await page.goto(`${stage.url}/app/shop/801/${shelf}`);
  const shop = page.getByRole('region', { name: 'Shop' });
  // This lamp has to be on the shelf for everybody who looks. Without the wait, a list that is
  // still empty would pass for one that hides a product.
  await shop.getByRole('link', { name: 'Moor floor lamp' }).waitFor();
  const names = await shop.getByRole('link').allInnerTexts();
  // Each look signs in with a page of its own, so its context is closed once the names are read.
  await page.context().close();
  return names.map((name) => name.trim());
}

test.each([1280, 375])(
  'a new product with pictures is seen in one office and not elsewhere, at %i pixels',
  async (width) => {
    const page = await stage.enter('catalogManager', { viewport: { width, height: 760 } });
    await page.goto(`${stage.url}/admin/storefront-designer/new/`);
    const publish = page.getByRole('button', { name: 'Publish' });
    expect(await publish.isDisabled()).toBe(true);
    // Setting files replaces what the input held before, so the pictures go in one after the
    // other. `Picture 2` appears when both have arrived.
    for (const name of ['front.png', 'back.png']) {
      const file = { name, mimeType: 'image/png', buffer: PICTURE };
      await page.locator('input[type=file]').setInputFiles(file);
    }
    await page.getByRole('button', { name: 'Picture 2' }).waitFor();
    await page.getByLabel('Title').fill('Tide lamp');
    await choose(page, 'Category', 'Furniture');
    await choose(page, 'Sub-Category', 'Lighting');
    await page.getByLabel('Description', { exact: true }).fill('Made of driftwood.');
    await page.getByLabel('Short Description').fill('Every one is another.');
    // Zero is a price and not a missing one: it is stored as `0.00` below, and the product can be
    // published.
    await page.getByLabel('Price', { exact: true }).fill('0');
    expect(await findFaults(page)).toEqual([]);

    // The answer to the request that creates the product gets lost, so the page has to let the
    // user publish again.
    await loseAnswer(page, 'POST', '**/catalog/v0.1/product/');
    await publish.click();
    await expect.poll(() => publish.isEnabled(), SOON).toBe(true);
    // Nothing is lost, also by a link that was pressed by mistake.
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await page.getByText('You have unsaved changes').waitFor();
    await press(page, 'Keep editing');
    // Together with the press whose answer was lost, this makes three. They still have to end in
    // one product.
    await publish.dblclick();
    await page.getByRole('heading', { name: 'Tide lamp' }).waitFor();
    await page.getByRole('button', { name: 'Picture 2' }).waitFor();
    const made = stage.company.world.shop.products.all().filter(({ name }) => name === 'Tide lamp');
    // An array has to match in length too, so a second `Tide lamp` would fail here. The test needs
    // a world that has none at its start.
    expect(made).toMatchObject([{ price: '0.00', status: 'ACTIVE' }]);

    await press(page, 'Add Users/Groups');
    await pickCountry(page, 'Portugal');
    await press(page, 'Save');
    // The button is disabled again once there is nothing left to save, so the looks that follow
    // see the new permissions.
    await expect
      .poll(() => page.getByRole('button', { name: 'Save' }).isDisabled(), SOON)
      .toBe(true);
    expect(await findFaults(page)).toEqual([]);
    expect(await look('ines.moreira', 806)).toContain('Tide lamp');
    expect(await look('employee', 806)).not.toContain('Tide lamp');
  },
);

test('a copied product comes with its variants, which are published one by one', async () => {
  const page = await stage.enter('catalogManager');
  // Playwright dismisses native dialogs when nobody listens, which would answer no to a question
  // of the page.
  page.on('dialog', (dialog) => void dialog.accept());
  await page.goto(`${stage.url}/admin/trc`);
  const card = page.getByRole('listitem').filter({ hasText: 'Tern 14' });
  await card.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'To Catalog' }).click();
  const readCopies = () =>
    stage.company.world.shop.products.all().filter(({ name }) => name === 'Tern 14');
  // The product and its variants are separate records of the same name, four in all.
  await expect.poll(() => readCopies().length, SOON).toBe(4);

  await page.getByRole('link', { name: 'Storefront Designer' }).click();
  await page.getByRole('searchbox').fill('Tern');
  await page.getByRole('link', { name: 'Tern 14' }).click();
  // A locator is resolved at each use, so this one also finds the field of the variant that is
  // opened later.
  const price = page.getByLabel('Price', { exact: true });
  await price.fill('1200');
  await press(page, 'Publish');
  // The one that is left is saved first.
  await page.getByLabel('Variant').click();
  // Counted from zero, so this is the second variant.
  await page.getByRole('option').nth(1).click();
  await page.getByText('Draft', { exact: true }).waitFor();
  // The 1200 of the first variant must not show up in the next one.
  expect(await price.inputValue()).toBe('');
  await price.fill('1400');
  await press(page, 'Publish');
  await press(page, 'unpublish');
  await page.getByText('Inactive', { exact: true }).waitFor();
  // The first variant was published at 1200 and the second published at 1400 and withdrawn. The
  // other two were not touched, and their missing price reads `null` in the text. Sorting makes
  // the order of the records irrelevant.
  await expect
    .poll(() =>
      readCopies()
        .map((one) => `${one.status} ${one.price}`)
        .toSorted(),
    )
    .toEqual(['ACTIVE 1,200.00', 'DRAFT null', 'DRAFT null', 'INACTIVE 1,400.00']);
});

test('a product takes over what the reference catalog knows, with its pictures', async () => {
  const page = await stage.enter('catalogManager');
  await open(page, 'Bog bench');
  await press(page, 'Search Catalog');
  const dialog = page.getByRole('dialog', { name: 'Search Catalog' });
  await dialog.getByRole('combobox').fill('Tern');
  await page.getByRole('option', { name: 'Tern 14' }).click();
  // Pictures and brand are ticked, the title is not, which is why it is still `Bog bench` at the
  // end.
  await dialog.getByLabel('Images').check();
  await dialog.getByLabel('Brand').check();
  expect(await findFaults(page)).toEqual([]);
  // What was chosen is still there for whoever comes back.
  await press(page, 'Close');
  await press(page, 'Search Catalog');
  await press(page, 'Copy');
  await page.getByText('Copying Images').waitFor();
  const brand = page.getByLabel('Brand');
  await expect.poll(() => brand.inputValue(), SOON).not.toBe('');
  await page.getByRole('button', { name: 'Picture 2' }).waitFor();
  expect(await page.getByLabel('Title').inputValue()).toBe('Bog bench');
});

test('words typed while the product saves itself stay, and are saved when the page is left', async () => {
  const page = await stage.enter('catalogManager');
  await open(page, 'Bog bench');
  const title = page.getByLabel('Title');
  // The save gets no answer until `answer()` is called, which leaves time to type while it is
  // under way.
  const answer = stage.company.control.hold('PATCH catalog/v0.1/product/:id');
  await title.fill('Bog bench, ');
  const countSaves = () =>
    stage.company.control.requestsTo('PATCH catalog/v0.1/product/:id').length;
  // The first save has to be on its way before more is typed, or all the words would go out
  // together.
  await expect.poll(countSaves, SOON).toBe(1);
  await title.pressSequentially('long');
  answer();
  // The heading shows the title of the first save, so its answer has been taken in. The field must
  // still hold the longer text.
  await page.getByRole('heading', { name: 'Bog bench,' }).waitFor();
  expect(await title.inputValue()).toBe('Bog bench, long');
  await title.press('End');
  await title.pressSequentially('er');
  // The last letters are typed right before leaving, so going away has to save them: `Bog bench, `
  // with `long` and `er` gives `Bog bench, longer`.
  await page.getByRole('link', { name: 'Bundles', exact: true }).click();
  await expect.poll(() => findProduct('Bog bench, longer')?.status, SOON).toBe('DRAFT');
});

test('a price that is no number is said to be none, and the one before stays', async () => {
  const page = await stage.enter('catalogManager');
  await open(page, 'Willow armchair');
  const price = page.getByLabel('Price', { exact: true });
  // Replaces the text key by key, as a person would, and then leaves the field.
  const type = async (text: string) => {
    await price.press('ControlOrMeta+a');
    await page.keyboard.type(text);
    await price.blur();
  };
  await type('1-2');
  await page.getByText('Must be a number').waitFor();
  await page.getByLabel('Brand').fill('Heath');
  // That nothing is saved can't be polled, so this waits longer than a form pauses before it saves
  // itself.
  await page.waitForTimeout(1500);
  await page.getByRole('link', { name: 'Bundles', exact: true }).click();
  // The wrong price holds back the whole form, the brand included, so leaving has to ask first.
  await press(page, 'Keep editing');
  expect(findProduct('Willow armchair')).toMatchObject({ price: '540.00' });
  await type('12');
  // Once the price is a number, the brand that was held back is saved with it.
  await expect
    .poll(() => findProduct('Willow armchair'), SOON)
    .toMatchObject({ price: '12.00', brand_name: 'Heath' });
  await type('--');
  await price.fill('');
  // An emptied field is stored as no price at all, not as zero.
  await expect.poll(() => findProduct('Willow armchair')?.price, SOON).toBe(null);
});

test('a change of who sees a product that stops halfway opens it to nobody else', async () => {
  const page = await stage.enter('catalogManager');
  const { control } = stage.company;
  await open(page, 'Heron lamp');
  await press(page, 'Add Users/Groups');
  await pickCountry(page, 'Portugal');
  // With `times: 1` just the first such request fails, so a second `Save` goes through.
  control.trouble('POST rbac/v0.1/entity_permissions', { status: 500, times: 1 });
  await press(page, 'Save');
  await page.getByText('500').waitFor();
  // The new permission could not be added, and the product must not have been opened to everybody
  // in the meantime.
  expect(await look('employee', 806)).not.toContain('Heron lamp');
  await press(page, 'Save');
  await expect.poll(() => page.getByRole('button', { name: 'Save' }).isDisabled(), SOON).toBe(true);
  expect(await look('ines.moreira', 806)).toContain('Heron lamp');
  expect(await look('employee', 806)).not.toContain('Heron lamp');

  // The second half: those who are added see it, and the page says who else does.
  await pickCountry(page, 'Germany');
  // Now the country is added but the former permission can't be removed. The new people already
  // see the product, and the page has to say that the former ones still do.
  control.trouble('DELETE rbac/v0.1/entity_permissions/:id', { status: 500, times: 1 });
  await press(page, 'Save');
  await page.getByText('the former ones still can, too').waitFor();
  expect(await look('employee', 806)).toContain('Heron lamp');
});
