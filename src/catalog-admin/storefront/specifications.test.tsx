/*
 * Checks when `ProductSpecificationsPanel` sends what was typed: on leaving the field, on leaving
 * the page, again after a failure, and not at all for the reference catalog. Each test types as a
 * person would and then compares the requests that `SlowServer` has recorded.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { ProductSpecificationsPanel } from './ProductSpecificationsPanel';

const PRODUCT = { id: 5, name: 'Stool', specifications: 'Oak' };

function open(context?: 'dpc') {
  const server = new SlowServer({
    'PATCH /catalog/v0.1/product/5/': ({ data }) => Object.assign({}, PRODUCT, data),
  });
  const view = renderWithStore(<ProductSpecificationsPanel product={PRODUCT} context={context} />, {
    server,
  });
  const user = userEvent.setup();
  // A function, so that each call reads the requests made up to then; `waitFor` relies on that.
  const listSent = () => server.requests.map(({ data }) => data);
  return { ...view, field: screen.getByLabelText('Specification'), listSent, server, user };
}

test('specifications are saved when the field is left, and what is typed meanwhile when the page is', async () => {
  const { field, listSent, server, unmount, user } = open();
  // Holds back the first answer, so that ", 2 kg" is typed while ", oiled" is still on its way.
  server.isSlow = true;
  await user.type(field, ', oiled');
  await user.tab();
  await user.type(field, ', 2 kg');
  server.isSlow = false;
  // Lets the first answer go. It knows only "Oak, oiled", and must not overwrite the longer text
  // in the field.
  server.held[0]?.();
  await waitFor(() => expect(listSent()).toEqual([{ specifications: 'Oak, oiled' }]));
  expect(field).toHaveProperty('value', 'Oak, oiled, 2 kg');
  // The field wasn't left after ", 2 kg", so only the unmounting can cause the second request.
  unmount();
  await waitFor(() =>
    expect(listSent()).toEqual([
      { specifications: 'Oak, oiled' },
      { specifications: 'Oak, oiled, 2 kg' },
    ]),
  );
});

test('specifications that could not be saved stay, and are sent again', async () => {
  const server = new SlowServer({ 'PATCH /catalog/v0.1/product/5/': 500 });
  renderWithStore(<ProductSpecificationsPanel product={PRODUCT} />, { server });
  const user = userEvent.setup();
  const field = screen.getByLabelText('Specification');
  await user.type(field, ', oiled');
  await user.tab();
  await waitFor(() => expect(server.requests).toHaveLength(1));
  // Nothing is typed between the two visits. A second request therefore shows that the failed text
  // still counts as unsaved.
  await user.click(field);
  await user.tab();
  await waitFor(() => expect(server.requests).toHaveLength(2));
  expect(field).toHaveProperty('value', 'Oak, oiled');
});

test('those of the reference catalog are only read', async () => {
  const { field, listSent, unmount, user } = open('dpc');
  await user.type(field, '!');
  // The last occasion on which something could be sent, so the empty list is checked after it.
  unmount();
  expect(field).toHaveProperty('value', 'Oak');
  expect(listSent()).toEqual([]);
});
