import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { getFormValues } from '#/core/forms/formSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { cartActions } from '../cart/cartActions';
import { AddToCartFulfillmentModal } from './AddToCartFulfillmentModal';

const CHAIR = 5;
const cloth = { id: 1, type: 'MULTIPLE_CHOICE', question: 'Which cloth (e.g. wool)?' };
/**
 * Question 5 has a default answer in `open`, so it must not be shown or sent. Question 2 is looked
 * up as "Who pays" further down, so the underscore must be gone from its label.
 */
const OPTIONS = [
  { ...cloth, choices: [{ id: 1, description: 'Green wool', value: 'green' }] },
  { id: 2, type: 'TEXT', question: 'Who_pays' },
  { id: 3, type: 'CHECK_BOX', question: 'With arms', default_value: 'False' },
  { id: 4, type: 'REFERENCE', question: 'Office', table_name: 'place' },
  { id: 5, type: 'TEXT', question: 'Answered for everybody' },
];
const SEARCH = 'POST /integration/servicenow/v0.1/custom/search/';

/**
 * `answers` is spread last, so a test replaces the answer of a route by naming the same key and
 * keeps the rest. A function as an answer is given the request and can decide anew for each one.
 */
function open(answers: Readonly<Record<string, TestAnswer>> = {}) {
  const server = new TestServer({
    'GET /catalog/v0.1/fulfillment_option/': { results: OPTIONS },
    [`GET /catalog/v0.1/product/${CHAIR}/`]: { id: CHAIR, name: 'Willow armchair' },
    [`GET /catalog/v0.1/product/${CHAIR}/default_answers/`]: { results: [{ id: 9, option: 5 }] },
    [SEARCH]: { records: [{ sys_id: 'a', name: 'Berlin' }], display: 'name', real_value: 'sys_id' },
    'GET /catalog/v0.1/cart/': { results: [{ id: 1, status: 'CREATED' }] },
    'POST /catalog/v0.1/citem/': { id: 7, product: CHAIR, quantity: 2 },
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  // Dispatched before rendering, so the window finds a product waiting as soon as it mounts.
  store.dispatch(cartActions.fulfillmentQuestionsStarted(CHAIR, 2));
  return { ...renderWithStore(<AddToCartFulfillmentModal />, { server, store }), server };
}

test('a product goes into the cart once all that is asked about it is answered', async () => {
  const { server, store } = open();
  const add = await screen.findByRole<HTMLButtonElement>('button', { name: 'Add to Cart' });
  await screen.findByRole('heading', { name: 'Willow armchair' });
  // The cloth, the payer and the office are still open here, which is enough to hold the button
  // back.
  expect(add.disabled).toBe(true);
  expect(screen.queryByLabelText(/Answered for everybody/)).toBeNull();

  await userEvent.click(screen.getByRole('combobox', { name: /Which cloth \(e\.g\. wool\)\?/ }));
  await userEvent.click(await screen.findByRole('option', { name: 'Green wool' }));
  await userEvent.click(screen.getByRole('combobox', { name: /Office/ }));
  await userEvent.click(await screen.findByRole('option', { name: 'Berlin' }));
  // Two of the three open questions are answered by now; the one about who pays still blocks the
  // button.
  expect(add.disabled).toBe(true);
  await userEvent.type(screen.getByRole('textbox', { name: /Who pays/ }), 'Purchasing');
  await waitFor(() => expect(add.disabled).toBe(false));
  // Answers are kept by question id. The default 'False' of question 3 has become a real `false`,
  // the office is held by its `sys_id` and not by the name "Berlin", and question 5 has no entry
  // at all.
  expect(getFormValues(store.getState(), `ProductFulfillment.${CHAIR}`)).toEqual({
    1: 'green',
    2: 'Purchasing',
    3: false,
    4: 'a',
  });

  await userEvent.click(add);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // The 7 in the path is the id that the server gave the new cart item, so the answers can only be
  // sent after the item was created.
  const sent = server.requests.filter(({ path }) => path === '/catalog/v0.1/citem/7/answers/');
  // One request goes out for each question, in the order of the ids. Option ids are strings here,
  // and the `false` of the form travels as 'False'.
  expect(sent.map(({ data }) => data)).toEqual([
    { cart_item: 7, option: '1', value: 'green' },
    { cart_item: 7, option: '2', value: 'Purchasing' },
    { cart_item: 7, option: '3', value: 'False' },
    { cart_item: 7, option: '4', value: 'a' },
  ]);
  expect(store.getState().toastNotifications).toMatchObject([{ title: 'Success!' }]);
});

// Both questions read the same table, so the store holds the records of both conditions together.
// Each field must narrow them to the ids that its own search has found: "Approver" offers
// 'kind=manager' although 'kind=guest' is known as well.
test('a question about people leaves out those whom only another one may offer', async () => {
  const people = { type: 'REFERENCE', table_name: 'sys_user' };
  open({
    'GET /catalog/v0.1/fulfillment_option/': {
      results: [
        { ...people, id: 1, question: 'Approver', reference_qual_condition: 'kind=manager' },
        { ...people, id: 2, question: 'Guest', reference_qual_condition: 'kind=guest' },
      ],
    },
    // Echoes the condition as id and name of the only record, so the text of an option tells which
    // search brought it.
    [SEARCH]: ({ data }) => {
      const { encoded_query: condition } = data as { encoded_query: string };
      return { records: [{ sys_id: condition, name: condition }], display: 'name' };
    },
  });
  for (const [question, kind] of [
    ['Approver', 'kind=manager'],
    ['Guest', 'kind=guest'],
  ] as const) {
    await userEvent.click(await screen.findByRole('combobox', { name: question }));
    const options = await screen.findAllByRole('option');
    expect(options.map(({ textContent }) => textContent)).toEqual([kind]);
    // Options are looked up on the whole screen, so this list has to close before the next one
    // opens.
    await userEvent.keyboard('{Escape}');
  }
});

test('questions that do not come can be asked for again', async () => {
  let isRefusing = true;
  // A function, because the answer has to change after the window was opened: it reads
  // `isRefusing` at each request.
  open({
    'GET /catalog/v0.1/fulfillment_option/': () => (isRefusing ? 500 : { results: OPTIONS }),
  });
  const again = await screen.findByRole('button', { name: 'Try again' });
  // Has to change before the click, or the second attempt would be refused too.
  isRefusing = false;
  await userEvent.click(again);
  expect(await screen.findByRole('heading', { name: 'Willow armchair' })).toBeTruthy();
});
