/*
 * Plays a save that half succeeds, through the real component and a server that remembers its
 * answers. It checks the requests of two submits in a row and what stays in the fields between
 * them.
 */
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { FulfillmentOptionsAdmin } from './FulfillmentOptionsAdmin';

const ANSWERS = '/catalog/v0.1/product/5/default_answers/';

test('answers that were refused stay typed, and the next try leaves out those that were saved', async () => {
  let answers = [{ id: 70, option: 1, value: 'Old' }];
  let isRefusing = true;
  const server = new TestServer({
    'GET /catalog/v0.1/product/5/': { id: 5, snow_url: 'https://snow.example/5' },
    'GET /catalog/v0.1/fulfillment_option/': {
      results: [
        { id: 1, type: 'TEXT', question: 'Who pays?' },
        { id: 2, type: 'REFERENCE', table_name: 'cmn_location', question: 'Where to?' },
      ],
    },
    // A function, so that each load sees the current `answers`, including the one added by the
    // POST below.
    [`GET ${ANSWERS}`]: () => ({ results: answers }),
    [`POST ${ANSWERS}`]: () => {
      answers = [...answers, { id: 71, option: 2, value: 'Berlin' }];
      return {};
    },
    [`DELETE ${ANSWERS}70/`]: () => (isRefusing ? 500 : {}),
  });
  renderWithStore(<FulfillmentOptionsAdmin productID={5} />, { server });
  const user = userEvent.setup();
  await user.click(await screen.findByRole('button', { name: 'Review Questions' }));
  // The fields come in the order of the questions: who pays, then where to.
  const [payer, place] = await screen.findAllByLabelText('Default value:');
  await user.clear(payer!);
  await user.type(place!, 'Berlin');
  // Returns only the writes of this one submit; the loads that follow a save would blur the
  // comparison.
  const submit = async () => {
    const before = server.requests.length;
    await user.click(screen.getByRole('button', { name: 'Submit' }));
    return server.requests
      .slice(before)
      .filter(({ method }) => method !== 'GET')
      .map(({ data, method, path }) => [method, path.replace(ANSWERS, ''), data]);
  };
  // The cleared "Old" becomes a DELETE of answer 70, the new text a POST. The option is the text
  // "2" because form fields are named by strings.
  expect(await submit()).toEqual([
    ['DELETE', '70/', undefined],
    ['POST', '', { option: '2', product: 5, value: 'Berlin' }],
  ]);
  await screen.findByText('Errors saving answers. See console for details');
  expect(payer).toHaveProperty('value', '');
  isRefusing = false;
  // Berlin is now stored and equals its initial value, so only the refused removal is sent again.
  expect(await submit()).toEqual([['DELETE', '70/', undefined]]);
});
