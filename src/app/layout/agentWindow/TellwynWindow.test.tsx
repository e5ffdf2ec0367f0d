import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { ACTION_TYPES } from '#/core/actionTypes';
import { renderWithStore } from '#/testing/renderWithStore';
import type { AgentConversation } from './agentConversation';
import { TellwynWindow } from './TellwynWindow';

/** Opens the window over a page, with a conversation that notes where it was left for. */
async function openWindow(path: string, isPortal = false) {
  const exits: (string | undefined)[] = [];
  const conversation: AgentConversation = {
    enter: () => (dispatch) => void dispatch({ type: ACTION_TYPES.OPEN_SUPPORT_CHANNEL }),
    exit: (target) => (dispatch) => {
      exits.push(target);
      if (target) history.push(target);
      dispatch({ type: ACTION_TYPES.CLOSE_SUPPORT_CHANNEL });
    },
    Room: () => 'Hello!',
  };
  const { store, history } = renderWithStore(
    <TellwynWindow conversation={conversation} isPortal={isPortal} />,
    { path: '/app/home' },
  );
  act(() => history.push(path));
  act(() => store.dispatch(conversation.enter()));
  await screen.findByText('Hello!');
  return { exits, history };
}

test('going back closes the window over the page that the talk has led to', async () => {
  const { exits, history } = await openWindow('/app/cases');
  act(() => history.push('/app/shop/7?from=agent'));
  act(() => history.back());
  await waitFor(() => expect(screen.queryByText('Hello!')).toBeNull());
  expect(exits).toEqual(['/app/shop/7?from=agent']);
  expect(history.location.pathname).toBe('/app/shop/7');
  act(() => history.back());
  expect(exits).toHaveLength(1);
});

test("going back from the agent's own page leaves it", async () => {
  const { exits, history } = await openWindow('/portal', true);
  act(() => history.back());
  await waitFor(() => expect(exits).toEqual([undefined]));
  expect(history.location.pathname).toBe('/app/home');
});

test.each([
  ['/app/cases', undefined],
  ['/app/tellwyn/intent/reset', '/app/home'],
])('closing it at %s leaves for %s', async (path, target) => {
  const { exits } = await openWindow(path);
  await userEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(exits).toEqual([target]);
});
