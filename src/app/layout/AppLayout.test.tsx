import { act, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import type { User } from '#/core/users/records';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { AppLayout } from './AppLayout';

const MAYA: User = { id: 5, eid: 'e5', nickname: 'Maya', last_name: 'L', is_active: true };

function openFrame(user: User, answers: Readonly<Record<string, TestAnswer>> = {}) {
  const server = new TestServer({
    'GET /bootstrap/v0.1/start/': { current_user: user },
    ...answers,
  });
  return renderWithStore(<AppLayout />, { server, path: '/app/home' });
}

test('after a failed switch to a colleague, people are still themselves, where they were', async () => {
  const { history, store } = openFrame(
    { ...MAYA, delegate_of: [6] },
    {
      'GET /qvruser/v0.1/users/6/': { id: 6, eid: 'e6', nickname: 'Tom', last_name: 'H' },
      'GET /qvruser/v0.1/whoami/': 500,
    },
  );
  await userEvent.click(await screen.findByRole('button', { name: /Your menu/ }));
  await userEvent.click(await screen.findByText('Tom H'));
  await waitFor(() => expect(store.getState().session.impersonation.originalUser).not.toBeNull());
  expect(await screen.findByRole('button', { name: 'Your menu, Maya L' })).toBeTruthy();
  expect(screen.queryByText(/You are acting/)).toBeNull();
  expect(history.location.pathname).toBe('/app/home');
});

test('beside a list stands that an address leads to nothing, not that something loads', async () => {
  const { history } = openFrame(MAYA);
  await screen.findByRole('button', { name: 'Your menu, Maya L' });
  act(() => history.push('/app/home/nowhere'));
  const detail = screen.getByRole('region', { name: 'Details' });
  expect(await within(detail).findByText('There is nothing here')).toBeTruthy();
});
