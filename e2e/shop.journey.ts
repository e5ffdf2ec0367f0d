/*
 * Plays orders in the shop, from the search to the submitted cart, and compares what the windows
 * show with the carts in the company's world. The locators take the page as an argument because
 * some tests work with two windows of one person. Those tests count on the employee having an open
 * cart with one Heron lamp at the start. Products and orders are also changed directly in the
 * world, which is how a page meets something it didn't do itself.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people, type PersonKey } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * Regions and dialogs are found by their accessible names, which keeps apart buttons that occur in
 * more than one of them.
 */
const shelves = (page: Page) => page.getByRole('region', { name: 'Shop' });
const details = (page: Page) => page.getByRole('region', { name: 'Details' });
const cart = (page: Page) => page.getByRole('dialog', { name: 'Cart' });
/**
 * The name of the button carries the number of pieces, as in "Cart (4)", so just its beginning is
 * matched.
 */
const openCart = (page: Page) => page.getByRole('button', { name: /^Cart/ }).click();
const submit = (page: Page) => cart(page).getByRole('button', { name: 'Submit Order' });

/** What somebody has ordered, or has in the open cart: "Reed stool x 2". */
function readCarts(who: PersonKey, status: 'SUBMITTED' | 'CREATED'): string[][] {
  // The outer list has one entry for each cart and the inner one an entry for each line. An open
  // cart with nothing in it therefore gives [[]], while no cart at all gives [].
  const { orders, shop } = stage.company.world;
  return orders.carts
    .all()
    .filter((one) => one.requested_for === people[who].id && one.status === status)
    .map(({ id }) =>
      orders
        .linesOf(id)
        .map(({ product, quantity }) => `${shop.products.get(product)?.name} x ${quantity}`),
    );
}

/**
 * Gives 0 when no product has exactly this name, so a misspelt name doesn't fail here but in the
 * steps that use the id.
 */
function findProduct(name: string): number {
  return stage.company.world.shop.products.all().find((one) => one.name === name)?.id ?? 0;
}

test('from a search to the order, with questions', async () => {
  const page = await stage.enter('employee');
  // Earlier orders are kept for comparison, so the test proves that exactly one was added and the
  // others stayed as they were.
  const before = readCarts('employee', 'SUBMITTED');
  await page.goto(`${stage.url}/app/shop`);
  await page.getByRole('searchbox', { name: 'Search' }).fill('willow');
  await page.getByRole('link', { name: 'Willow armchair' }).click();
  await details(page).getByRole('heading', { name: 'Willow armchair' }).waitFor();
  await details(page).getByRole('combobox', { name: 'Quantity' }).click();
  // Without exact, "2" would also fit any option with that digit in it, such as 12 or 20.
  await page.getByRole('option', { name: '2', exact: true }).click();
  await details(page).getByRole('button', { name: 'Add', exact: true }).click();

  // This product asks questions first, and goes into the cart when the dialog is confirmed. The
  // answers are picked on the page and not inside the dialog's locator.
  const questions = page.getByRole('dialog', { name: 'Complete Fulfillment Options' });
  await questions.getByRole('combobox', { name: /Which cloth/ }).click();
  await page.getByRole('option', { name: 'Moss green' }).click();
  await questions.getByRole('combobox', { name: /Which office/ }).click();
  await page.getByRole('option', { name: 'The Workshop, Lisbon' }).click();
  await questions.getByRole('button', { name: 'Add to Cart' }).dblclick();
  await page.getByText('This product has been added to your cart').waitFor();

  // The stool has no questions and is added straight from the shelf. The double click must put in
  // one, not two.
  await shelves(page).getByRole('button', { name: 'Add: Reed stool' }).dblclick();
  await page.getByText('Reed stool has been added to your cart.').waitFor();
  expect(await findFaults(page)).toEqual([]);
  // The number counts pieces and not lines: 2 armchairs, 1 stool and the lamp that was there
  // before make 4.
  await page.getByRole('button', { name: 'Cart (4)' }).click();
  await cart(page).getByRole('button', { name: 'Delete: Heron lamp' }).click();
  // The sum without the lamp. Waiting for it makes sure that the deletion has arrived before the
  // order is submitted.
  await cart(page).getByText('$1,175.00').waitFor();
  expect(await findFaults(page, '[role=dialog]')).toEqual([]);
  // Two clicks, one order: a second one would show as a further entry after `before`.
  await submit(page).dblclick();
  await page.getByText('Your order has been submitted.').waitFor();
  await cart(page).waitFor({ state: 'hidden' });
  const order = ['Willow armchair x 2', 'Reed stool x 1'];
  expect(readCarts('employee', 'SUBMITTED')).toEqual([...before, order]);

  await page.getByRole('link', { name: 'Home' }).click();
  // "1 more" counts lines: of the two, one is named and one is left, though three pieces were
  // ordered.
  await page.getByText('You have ordered Willow armchair and 1 more').waitFor();
});

test('an order with something that was just taken off goes through without it', async () => {
  const { world } = stage.company;
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/shop/801/806`);
  await shelves(page).getByRole('button', { name: 'Add: Moor floor lamp' }).click();
  await page.getByText('Moor floor lamp has been added to your cart.').waitFor();
  // Taken off in the world behind the page's back, when the lamp is already in the cart.
  world.shop.products.change(findProduct('Moor floor lamp'), { status: 'INACTIVE' });

  await openCart(page);
  await submit(page).click();
  // The first try doesn't order the rest silently. It names the product, and the customer has to
  // delete the line before submitting again.
  await page.getByText("Moor floor lamp can't be ordered any more.").waitFor();
  await cart(page).getByText('This is not in the shop, or not any more.').waitFor();
  // The last amount in the cart no longer includes the floor lamp, even though its line is still
  // shown.
  await cart(page).getByText('$79.00').last().waitFor();
  await cart(page).getByRole('button', { name: 'Delete: Moor floor lamp' }).click();
  await submit(page).click();
  await page.getByText('Your order has been submitted.').waitFor();
  expect(readCarts('employee', 'SUBMITTED').at(-1)).toEqual(['Heron lamp x 1']);
  await shelves(page).getByText('Moor floor lamp').waitFor({ state: 'hidden' });
});

test('two windows share a cart: it is ordered once, and what comes later begins another', async () => {
  const first = await stage.enter('employee');
  // A page of the same context shares cookies and storage, so both windows belong to one session
  // and one cart.
  const second = await first.context().newPage();
  const before = readCarts('employee', 'SUBMITTED');
  // Both windows have the cart open before either submits, so the second works with a cart that
  // has been ordered in the meantime.
  for (const page of [first, second]) {
    await page.goto(`${stage.url}/app/shop/801/802`);
    await page.getByRole('button', { name: 'Cart (1)' }).waitFor();
    await openCart(page);
  }
  await submit(first).click();
  await first.getByText('Your order has been submitted.').waitFor();
  // The cart is already ordered. The window reports success all the same, but no second order may
  // come of it.
  await submit(second).click();
  await second.getByText('Your order has been submitted.').waitFor();
  await shelves(second).getByRole('button', { name: 'Add: Reed stool' }).click();
  // A count of 1 shows that the stool began a new cart and didn't join the lamp.
  await second.getByRole('button', { name: 'Cart (1)' }).waitFor();
  expect(readCarts('employee', 'SUBMITTED')).toEqual([...before, ['Heron lamp x 1']]);
  expect(readCarts('employee', 'CREATED')).toEqual([['Reed stool x 1']]);
});

test('the cart stays through a search and a reload, and goes back to the shelves with the last window that leaves', async () => {
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/shop`);
  await page.getByRole('searchbox', { name: 'Search' }).fill('lamp');
  await page.keyboard.press('Enter');
  // In the search results the product itself says that it is in the cart.
  await page.getByRole('button', { name: '1 in cart' }).waitFor();
  await page.getByRole('link', { name: 'Clear' }).click();
  await shelves(page).getByRole('link', { name: 'Furniture' }).click();
  await page.reload();
  await page.getByRole('button', { name: 'Cart (1)' }).waitFor();

  const other = await page.context().newPage();
  await other.goto(`${stage.url}/app/shop`);
  await other.getByRole('button', { name: 'Cart (1)' }).waitFor();
  await other.getByRole('link', { name: 'Contacts' }).click();
  // A fixed wait, because the point is that nothing happens: there is no sign to wait for when the
  // cart is kept for the other window.
  await other.waitForTimeout(500);
  expect(readCarts('employee', 'CREATED')).toEqual([['Heron lamp x 1']]);

  await page.getByRole('link', { name: 'Contacts' }).click();
  // With the last window gone from the shop the lines are released, but the cart itself stays open
  // and empty, hence [[]] and not [].
  await expect.poll(() => readCarts('employee', 'CREATED')).toEqual([[]]);
});

test('an order arrives before the eyes of who looks at their equipment', async () => {
  const { orders } = stage.company.world;
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/my-equipment`);
  const equipment = page.getByRole('region', { name: 'My Equipment' });
  await equipment.getByRole('link', { name: 'PR-871' }).click();
  await details(page).getByText('Status: Sent PR-871-1').waitFor();
  // Moves the employee's oldest order on in the world. The page isn't reloaded, so the new state
  // has to reach it by itself.
  orders.moveOn(orders.findOldest(people.employee.id)!.id);
  await details(page).getByText('Status: Completed PR-871-1').waitFor();
  await equipment.getByRole('link', { name: 'Quiet keyboard' }).waitFor();
  // Once it is completed, the request makes way for the thing that was ordered. The link may
  // vanish a moment later than the keyboard appears, so it is polled.
  await expect.poll(() => equipment.getByRole('link', { name: 'PR-871' }).count()).toBe(0);
});

test("a colleague's link to something that isn't for everybody says so", async () => {
  const id = findProduct('Willow armchair');
  const path = `/app/shop/801/802/${id}`;
  const refusal = { status: 403, times: 1 };
  // Ordered before the page is opened, because the very first request for this product has to be
  // refused.
  stage.company.control.trouble(`GET catalog/v0.1/product/${id}`, refusal);
  const page = await stage.enter('employee');
  await page.goto(stage.url + path);
  await details(page).getByText('This is not in the shop, or not any more.').waitFor();
  // The address stays as it was sent; the visitor isn't led away to another page.
  expect(new URL(page.url()).pathname).toBe(path);
});

test('an agent orders something for a case, and stands before the request that it has become', async () => {
  const page = await stage.enter('serviceAgent');
  await page.goto(`${stage.url}/app/cases/1203/info`);
  await page.getByRole('button', { name: 'Add Subtask' }).click();
  await page.getByRole('menuitem', { name: 'Purchase Request' }).click();
  await cart(page).getByRole('searchbox').fill('mobile ph');
  await cart(page).getByRole('button', { name: 'Mobile phone' }).click();
  await cart(page).getByRole('button', { name: 'Add', exact: true }).click();
  const questions = page.getByRole('dialog', { name: 'Complete Fulfillment Options' });
  // Confirmed without choosing anything: here the questions don't hold up the order.
  await questions.getByRole('button', { name: 'Add to Cart' }).click();
  await cart(page).getByRole('tab', { name: 'Cart (1)' }).click();
  await submit(page).click();
  await details(page).getByText('On order').waitFor();
  await details(page).getByText('$599.00').first().waitFor();
  await details(page).getByRole('link', { name: 'New phone asks for a code' }).waitFor();
  // Compared with the whole list, so the agent must not have submitted any order before this one.
  expect(readCarts('serviceAgent', 'SUBMITTED')).toEqual([['Mobile phone x 1']]);
});
