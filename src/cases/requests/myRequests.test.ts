import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { Card } from '#/feed/records';
import { SlowServer } from '#/testing/SlowServer';
import { myRequestsThunks } from './myRequestsCommands';

test('a request keeps its own card while the approvers of another are still being reminded', async () => {
  const cards = [11, 12];
  const server = new SlowServer({
    'GET /task/v0.1/tasks/1/': { id: 1, card_id: 11 },
    'GET /task/v0.1/tasks/2/': { id: 2, card_id: 12 },
    'POST /task/v0.1/tasks/1/approval_info/': { status: 'pending_approval' },
    'POST /task/v0.1/tasks/2/approval_info/': { status: 'pending_approval' },
    'GET /cards/v0.1/card/': () => ({ results: [{ id: cards.shift() }] }),
    'POST /cards/v0.1/card/11/nudge/': { id: 11, operation_state: 'NUDGED' },
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(myRequestsThunks.getRequestDetailinfo(1));
  server.isSlow = true;
  const reminding = store.dispatch(myRequestsThunks.nudgeRequest({ id: 11 } as Card));
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  await store.dispatch(myRequestsThunks.getRequestDetailinfo(2));
  server.held[0]?.();
  await reminding;
  expect(store.getState().requests.card).toEqual({ id: 12 });
});
