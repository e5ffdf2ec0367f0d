import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { supportChannelThunks } from '#/agent/supportChannelCommands';
import { createAppStore } from '#/app/createAppStore';
import { sessionActions } from '#/backend/session/sessionActions';
import { wsActions } from '#/backend/socket/wsActions';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { AgentRoom } from './AgentRoom';

test('a scanned code begins one conversation, and another one when it is scanned again', async () => {
  const start = 'POST /tellwyn/v0.1/conversation/start_conversation_with_parameters/';
  let count = 0;
  const answer = () => ({ id: `c${(count += 1)}`, type: 'tellwyn', conversation_id: `${count}` });
  const server = new TestServer({
    [start]: answer,
    'POST /tellwyn/v0.1/conversation/get_support_channel/': answer,
  });
  const socket = Object.assign(new EventTarget(), { send() {}, close() {} });
  server.generateWebSocket = () => socket as unknown as WebSocket;
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 12 }));
  store.dispatch(sessionActions.setToken('token'));
  store.dispatch(wsActions.connect());
  socket.dispatchEvent(new Event('open'));
  store.dispatch(supportChannelActions.openSupportChannel());
  renderWithStore(<AgentRoom />, { server, store });
  const settle = (id: string) =>
    waitFor(() => expect(store.getState().tellwyn.selectedSupportChannel).toBe(id));
  await settle('c1');
  const code = 'https://acme.example/?phrase=my+laptop&submit=Y';
  for (const id of ['c2', 'c3']) {
    act(() => store.dispatch(supportChannelThunks.proccessQRCode(code)));
    await settle(id);
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  }
  const starts = server.requests.filter(({ method, path }) => `${method} ${path}` === start);
  expect(starts.map(({ data }) => data)).toEqual([
    { phrase: 'my laptop', parameters: undefined },
    { phrase: 'my laptop', parameters: undefined },
  ]);
});
