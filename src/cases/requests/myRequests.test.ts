import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appHistory } from '#/core/routes/appHistory';
import type { Card } from '#/feed/records';
import { SlowServer } from '#/testing/SlowServer';
import { myRequestsThunks } from './myRequestsCommands';

function open() {
  const cards = [11, 12];
  const server = new SlowServer({
    'GET /task/v0.1/tasks/': { results: [] },
    'GET /task/v0.1/tasks/1/': { id: 1, card_id: 11 },
    'GET /task/v0.1/tasks/2/': { id: 2, card_id: 12 },
    'POST /task/v0.1/tasks/1/approval_info/': { status: 'pending_approval' },
    'POST /task/v0.1/tasks/2/approval_info/': { status: 'pending_approval' },
    'POST /task/v0.1/tasks/1/cancel_request/': {},
    'GET /cards/v0.1/card/': () => ({ results: [{ id: cards.shift() }] }),
    'POST /cards/v0.1/card/11/nudge/': { id: 11, operation_state: 'NUDGED' },
  });
  return { server, store: createAppStore({ APIcall: server }) };
}

test.each([
  ['the approvers of another are still being reminded', { id: 11 } as Card],
  ['another is still being taken back', undefined],
])('a request stays on its page while %s', async (_name, reminded) => {
  const { server, store } = open();
  await store.dispatch(myRequestsThunks.getRequestDetailinfo(1));
  server.isSlow = true;
  const { cancelRequest, nudgeRequest } = myRequestsThunks;
  const acting = reminded
    ? store.dispatch(nudgeRequest(reminded))
    : store.dispatch(cancelRequest(1));
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  appHistory.push('/app/requests/2');
  await store.dispatch(myRequestsThunks.getRequestDetailinfo(2));
  server.held[0]?.();
  await acting;
  expect(store.getState().requests).toMatchObject({ card: { id: 12 }, request: { id: 2 } });
});
