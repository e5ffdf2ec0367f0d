import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { cartActions } from '#/catalog/cart/cartActions';
import { appUIActions } from '#/core/appUI/appUIActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { HeaderCartModal } from './HeaderCartModal';

test("after a workflow about a colleague the cart is one's own again", async () => {
  const own = { id: 5, status: 'CREATED' };
  const server = new TestServer({ 'GET /catalog/v0.1/cart/': { results: [own] } });
  const store = createAppStore({ APIcall: server });
  renderWithStore(<HeaderCartModal />, { server, store, path: '/app/shop' });
  const readId = () => store.getState().cart.id;
  await waitFor(() => expect(readId()).toBe(5));
  act(() => {
    store.dispatch(appUIActions.openWorkflowModal(1));
    store.dispatch(cartActions.loadUserCartSuccess({ id: 9, status: 'CREATED' }));
  });
  expect(readId()).toBe(9);
  act(() => void store.dispatch(appUIActions.closeWorkflowModal()));
  await waitFor(() => expect(readId()).toBe(5));
});
