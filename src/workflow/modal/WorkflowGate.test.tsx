import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { WorkflowGate } from './WorkflowGate';
// Else the first test would have to wait for them.
import '../blocks/presentation/presentationBlocks';

const open = (path: string) => {
  const show = (id: number, text: string, to: string) => ({
    id,
    assigned_to: 7,
    current_workflowtask: {
      id,
      frontend_blob: {
        blocks: [{ id: 1, template: 'button_1', type: 'button', text, to }],
        nav: { toolbar: { title: text } },
      },
    },
    other_info: { history: [] },
    max_steps: 1,
  });
  const requests = [show(1, 'See the second', '/app/home?workflowRequestID=2'), show(2, 'End', '')];
  const server = new TestServer(
    Object.fromEntries(
      requests.flatMap((request) =>
        ['', 'get_entry/'].map((call) => [
          `GET /workflow/v0.1/workflowrequest/${request.id}/${call}`,
          request,
        ]),
      ),
    ),
  );
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 7 }));
  return { server, ...renderWithStore(<WorkflowGate />, { server, store, path }) };
};

test('a workflow that a task links to opens after the one that is open, once', async () => {
  vi.spyOn(window, 'confirm').mockReturnValue(true);
  const { history, store } = open('/app/home?workflowRequestID=1');
  const leave = async () => userEvent.click(await screen.findByRole('button', { name: 'Exit' }));
  await userEvent.click(
    await screen.findByRole('link', { name: 'See the second' }, { timeout: 15_000 }),
  );
  await leave();
  await screen.findByRole('heading', { name: 'End' });
  expect(history.location.search).toBe('?workflowRequestID=2');
  await leave();
  await vi.waitFor(() => expect(history.location.search).toBe(''));
  expect(store.getState().appUI.workflowModal.isOpen).toBe(false);
});

test('an address begins only the workflow that it names', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const { server, history } = open('/app/home?workflowEID=a-b-c-d-e%26ORname__IC=password');
  await vi.waitFor(() => expect(console.warn).toHaveBeenCalled());
  act(() => history.push('/app/home?inc=HR-9%26ORid__GT=0'));
  expect(server.requests).toEqual([]);
});
