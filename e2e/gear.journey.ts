import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const TARIQ = 148;

const getWorkflow = (page: Page) => page.getByRole('dialog', { name: 'Guided workflow' });
const press = (page: Page, name: string) =>
  getWorkflow(page).getByRole('button', { name, exact: true }).click();
const pick = async (page: Page, product: string, variant: string) => {
  await getWorkflow(page).getByRole('combobox', { name: product }).click();
  await page.getByRole('option', { name: variant }).click();
};
const takeUp = (page: Page) =>
  page
    .getByRole('list', { name: 'Cards' })
    .locator('[data-component=ListCard]')
    .filter({ has: page.getByRole('heading', { name: 'Your gear' }) })
    .getByRole('button', { name: 'Continue' })
    .click();

/** What was ordered for him, line by line. */
function readOrders(): string[][] {
  const { orders, shop } = stage.company.world;
  return orders.carts
    .all()
    .filter((cart) => cart.requested_for === TARIQ && cart.status === 'SUBMITTED')
    .map(({ id }) =>
      orders
        .linesOf(id)
        .toSorted((left, right) => (left.weight ?? 0) - (right.weight ?? 0))
        .map(({ product }) => shop.products.get(product)?.name ?? ''),
    );
}

test("a new hire's gear, left in the middle and finished", async () => {
  const page = await stage.enter('tariq.aziz');
  await takeUp(page);
  await page.getByText('A studio in a backpack').waitFor();
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);
  await getWorkflow(page).getByRole('button', { name: 'Select' }).first().dblclick();
  await page.getByText("Now let's review the hardware that will be provided.").waitFor();
  await press(page, 'Next');
  await pick(page, 'Quiet keyboard', 'German');
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);
  await press(page, 'Next');
  await page.getByText('pick from one of the hardware items').waitFor();
  await getWorkflow(page).getByRole('radio', { name: 'Laptop 16"' }).check();
  await press(page, 'Next');
  await page.getByText('pick from one of the furniture items').waitFor();

  page.once('dialog', (question) => void question.accept());
  await press(page, 'Exit');
  await getWorkflow(page).waitFor({ state: 'detached' });
  await page.reload();
  await takeUp(page);
  await page.getByText('pick from one of the furniture items').waitFor();
  await press(page, 'Back');
  const laptop = getWorkflow(page).getByRole('radio', { name: 'Laptop 16"' });
  await expect.poll(() => laptop.isChecked()).toBe(true);
  await press(page, 'Next');

  await getWorkflow(page).getByRole('radio', { name: 'Willow armchair' }).check();
  await press(page, 'Next');
  const questions = page.getByRole('dialog', { name: 'Complete Fulfillment Options' });
  await questions.getByRole('combobox', { name: /Which cloth/ }).click();
  await page.getByRole('option', { name: 'Moss green' }).click();
  await questions.getByRole('combobox', { name: /Which office/ }).click();
  await page.getByRole('option', { name: 'The Workshop, Lisbon' }).click();
  await questions.getByRole('button', { name: 'Submit' }).click();
  await getWorkflow(page).getByRole('checkbox', { name: 'Pencils, a dozen' }).check();
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);
  await press(page, 'Next');
  await page.getByText("Now let's review the software that will be provided.").waitFor();
  await press(page, 'Next');
  await getWorkflow(page).getByText('Willow armchair').waitFor();
  expect(readOrders()).toEqual([]);
  await getWorkflow(page).getByRole('button', { name: 'Order it' }).dblclick();
  await page.getByText('That was it!').waitFor();
  const chosen = [
    'Screen 27"',
    'Mouse',
    'Drawing tablet',
    'Quiet keyboard, German',
    'Laptop 16"',
    'Willow armchair',
    'Pencils, a dozen',
    'Texts, tables and slides',
    'Sketchbook for screens',
    'Colour book',
  ];
  expect(readOrders()).toEqual([chosen]);
  await press(page, 'Done');
  await getWorkflow(page).waitFor({ state: 'detached' });

  await page.goto(`${stage.url}/app/my-equipment`);
  const details = page.getByRole('region', { name: 'Details' });
  await details.getByText('Willow armchair').waitFor();
  expect(await details.getByText(/^Status: Submitted/).count()).toBe(chosen.length);
});

test('the button below a list that is late comes with it, and does not jump away', async () => {
  const page = await stage.enter('tariq.aziz');
  await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a093`);
  await getWorkflow(page).getByRole('button', { name: 'Select' }).first().click();
  await getWorkflow(page).getByRole('combobox', { name: 'Product Configuration' }).waitFor();
  const bringProducts = stage.company.control.hold('GET catalog/v0.1/product/:id');
  await press(page, 'Next');
  const button = getWorkflow(page).getByText('Put it into my cart');
  await button.waitFor({ state: 'attached' });
  expect(await button.isVisible()).toBe(false);
  bringProducts();
  await button.click();
  await page.getByText('Shall we order it?').waitFor();
});

test('whoever types below a list that loads again goes on typing, and reads once that it had failed', async () => {
  const { control, world } = stage.company;
  const { tasks } = world.workflowRuns.book;
  const laptop = tasks.get(9302)!;
  const wish = { id: 2, template: 'field_1', type: 'field', labelText: 'Anything else?' };
  const blocks = [...laptop.frontend_blob.blocks, wish];
  tasks.put({ ...laptop, frontend_blob: { ...laptop.frontend_blob, blocks } });
  const page = await stage.enter('tariq.aziz');
  await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a093`);
  control.trouble('GET catalog/v0.1/bundle/:id', { status: 500, times: 1 });
  await getWorkflow(page).getByRole('button', { name: 'Select' }).first().click();
  await getWorkflow(page).getByText('This could not be loaded').waitFor();
  expect(await page.getByText('SEE CONSOLE').count()).toBe(0);
  await page.getByLabel('Anything else?').fill('A scr');
  const bringProducts = control.hold('GET catalog/v0.1/product/:id');
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await getWorkflow(page).getByText('This could not be loaded').waitFor({ state: 'detached' });
  await page.keyboard.type('een');
  bringProducts();
  await getWorkflow(page).getByRole('combobox', { name: 'Product Configuration' }).waitFor();
  expect(await page.getByLabel('Anything else?').inputValue()).toBe('A screen');
});

test('a broken laptop reported from My equipment', async () => {
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/my-equipment`);
  await page.getByRole('link', { name: 'PR-884' }).click();
  const details = page.getByRole('region', { name: 'Details' });
  await details.getByText('Workshop jacket').waitFor();
  await page.getByRole('link', { name: 'Laptop 16", silver' }).click();
  await details.getByText('AM-16-20417').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await details.getByRole('button', { name: /^Report an issue/ }).click();
  await page.getByRole('button', { name: 'It is broken' }).click();
  await page.getByText(/^Help request HR-\d+ was opened/).waitFor();
  await page.getByRole('button', { name: 'Okay' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // The agent's next conversation is about something else.
  await page.getByRole('button', { name: 'Get Help' }).click();
  await page.getByText(/^Hello Maya/).waitFor();
  await page.goto(`${stage.url}/app/messages/s`);
  await page.getByRole('link', { name: /^HR-\d+: Laptop 16", silver: It is broken/ }).waitFor();
});
