import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { delay } from 'es-toolkit/promise';
import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { errorsApiActions } from '#/backend/errorsApi/errorsApiActions';
import { drawTask } from '#/testing/drawTask';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import type { WorkflowBlock } from '../records';
import { workflowThunks } from '../workflowCommands';
import { WorkflowForm } from './WorkflowForm';
// Else the first test would have to wait for them.
import '../blocks/inputs/inputBlocks';
import '../blocks/presentation/presentationBlocks';

const field = (id: number, labelText: string, more: object = {}): WorkflowBlock => ({
  id,
  template: 'field_1',
  type: 'field',
  inputType: 'text',
  labelText,
  inputValue: { map: `attributes['${id}'].attribute_value`, value: '' },
  ...more,
});
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

test('what was typed into one task does not stand in the next, however alike they are', async () => {
  const { readEntries } = await drawTask([field(1, 'City')], { next: [field(1, 'Street')] });
  await userEvent.type(screen.getByLabelText('City'), ' Kyoto ');
  await press('Next');
  const street = await screen.findByLabelText<HTMLInputElement>('Street');
  expect(street.value).toBe('');
  expect(readEntries()).toEqual([{ 1: { attribute_value: 'Kyoto' } }]);
});

test('a block does its work again after a step that failed, and Skip marks a task that says so itself', async () => {
  let isDown = true;
  const block = {
    id: 4,
    template: 'skipTask01',
    type: 'skipTask',
    inputValue: { map: "attributes['2'].attribute_value" },
  };
  const { readEntries, moves } = await drawTask([field(1, 'City'), block], {
    answers: {
      'POST /workflow/v0.1/workflowrequest/12/set_entry/': () => (isDown ? 500 : {}),
    },
  });
  await press('Skip');
  expect(screen.getByRole('button', { name: 'Skip', pressed: true })).toBeDefined();
  await press('Next');
  expect((await screen.findByRole('alert')).textContent).toContain('Your answers are still here');
  isDown = false;
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  const skipped = { 2: { attribute_value: 'skip' } };
  expect(readEntries()).toEqual([skipped, skipped]);
});

test('what was refused stands at its field, and at no field of its name in another task', async () => {
  const attributes = { 1: { label: 'City' } };
  const { store } = await drawTask([field(1, 'City')], {
    attributes,
    answers: {
      'POST /workflow/v0.1/workflowrequest/12/set_prev_task/': {
        id: 12,
        current_workflowtask: {
          id: 2,
          attributes,
          frontend_blob: { blocks: [field(1, 'Where from')], nav: {} },
        },
      },
    },
  });
  const refusal = { id: 'set_entry', parameterName: 'City', message: 'There is no such city.' };
  act(() => void store.dispatch(errorsApiActions.setErrors([refusal])));
  await screen.findByText(refusal.message);
  await press('Back');
  await screen.findByLabelText('Where from');
  expect(screen.queryByText(refusal.message)).toBeNull();
});

test('where nobody can tell which task comes next, this one stays with what was typed', async () => {
  const { server } = await drawTask([field(1, 'City')], {
    answers: { 'POST /workflow/v0.1/workflowrequest/12/set_next_task/': {} },
  });
  vi.spyOn(server, 'get').mockRejectedValue(new Error('No answer'));
  await userEvent.type(screen.getByLabelText('City'), 'Kyoto');
  await press('Next');
  expect((await screen.findByRole('alert')).textContent).toContain('Your answers are still here');
  expect(screen.getByLabelText<HTMLInputElement>('City').value).toBe('Kyoto');
});

const onceQuiet = async (run: () => Promise<unknown>) => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await run();
  now.mockRestore();
};

test.each([
  ['a while ago', onceQuiet],
  [
    'just now',
    async (run: () => Promise<unknown>) => {
      const otherWindow = new BroadcastChannel('workflow moves');
      otherWindow.postMessage(12);
      await delay(50);
      otherWindow.close();
      await run();
    },
  ],
])(
  'an answer to a task that was done in another window %s does not go into the next one',
  async (_, during) => {
    let [id, label] = [1, 'City'];
    const manager = {
      id: 5,
      template: 'checkUserAsManager01',
      type: 'checkBox',
      labelText: 'Leads',
    };
    const { readEntries, server } = await drawTask([], {
      answers: {
        'GET /workflow/v0.1/workflowrequest/12/get_entry/': () => ({
          id: 12,
          current_workflow: 3,
          current_workflowtask: {
            id,
            frontend_blob: {
              blocks: [field(1, label), manager],
              nav: { footer: { next: 'Next' } },
            },
          },
          other_info: { history: [[3]] },
        }),
      },
    });
    await userEvent.type(screen.getByLabelText('City'), 'Kyoto');
    [id, label] = [2, 'Street'];
    await during(() => press('Next'));
    expect((await screen.findByLabelText<HTMLInputElement>('Street')).value).toBe('');
    expect(readEntries()).toEqual([]);
    expect(server.requests.filter(({ method }) => method !== 'GET')).toEqual([]);
  },
);

test("after a quiet time Skip only marks the task, and a scratch that could not be emptied is nobody's failure", async () => {
  const block = { id: 4, template: 'skipTask01', type: 'skipTask', forceReset: true };
  await drawTask([block], { answers: { 'PUT /workflow/v0.1/workflowrequest/12/': 500 } });
  await screen.findByRole('button', { name: 'Next', busy: false });
  expect(screen.queryByRole('alert')).toBeNull();
  await onceQuiet(() => press('Skip'));
  await screen.findByRole('button', { name: 'Skip', pressed: true });
  await screen.findByRole('button', { name: 'Next', busy: false });
});

test('a task that is asked twice in a row begins anew', async () => {
  const asked = { id: 1, frontend_blob: { blocks: [field(1, 'Device')], nav: {} } };
  await drawTask([field(1, 'Device')], {
    answers: {
      'POST /workflow/v0.1/workflowrequest/12/set_next_task/': {
        id: 12,
        current_workflowtask: { ...asked, attributes: { 1: { attribute_value: 'Phone' } } },
      },
    },
  });
  await userEvent.type(screen.getByLabelText('Device'), 'Laptop');
  await press('Next');
  await waitFor(() =>
    expect(screen.getByLabelText<HTMLInputElement>('Device').value).toBe('Phone'),
  );
});

test('of two saves at once the second keeps what the first has saved', async () => {
  const { store } = await drawTask([field(1, 'City')]);
  await Promise.all([
    store.dispatch(workflowThunks.updateFrontEndScratch({ bundle: 5 })),
    store.dispatch(workflowThunks.updateFrontEndScratch({ is_manager: true })),
  ]);
  expect(store.getState().workflowState.frontendScratch).toEqual({ bundle: 5, is_manager: true });
});

test('whoever leaves in the middle of a move and comes back is shown where it has led', async () => {
  let id = 1;
  const show = () => ({
    id: 3,
    assigned_to: null,
    current_workflowtask: { id, frontend_blob: { blocks: [], nav: {} } },
    other_info: { history: [] },
  });
  const path = '/workflow/v0.1/workflowrequest/3';
  const APIcall = new SlowServer({
    [`GET ${path}/`]: show,
    [`GET ${path}/get_entry/`]: show,
    [`POST ${path}/set_next_task/`]: show,
  });
  const store = createAppStore({ APIcall });
  await store.dispatch(workflowThunks.resumeWorkflow(3));
  APIcall.isSlow = true;
  const move = store.dispatch(workflowThunks.moveNextWorkflowTask());
  await vi.waitFor(() => expect(APIcall.held).toHaveLength(1));
  APIcall.isSlow = false;
  const back = store.dispatch(workflowThunks.resumeWorkflow(3));
  await delay(20);
  id = 2;
  APIcall.held[0]?.();
  expect(await move).toBe('dropped');
  expect(await back).toBe('shown');
  expect(store.getState().workflowState.sessionId.workflowTaskID).toBe(2);
});

test('a late answer about a workflow that was left does not appear in the next', async () => {
  const show = (id: number) => ({
    id,
    assigned_to: null,
    current_workflowtask: { id, frontend_blob: { blocks: [], nav: {} } },
    other_info: { history: [] },
  });
  const path = 'GET /workflow/v0.1/workflowrequest';
  const APIcall = new SlowServer({
    [`${path}/1/`]: 500,
    [`${path}/2/`]: show(2),
    [`${path}/2/get_entry/`]: show(2),
  });
  const store = createAppStore({ APIcall });
  APIcall.isSlow = true;
  const first = store.dispatch(workflowThunks.resumeWorkflow(1));
  await vi.waitFor(() => expect(APIcall.held).toHaveLength(1));
  APIcall.isSlow = false;
  expect(await store.dispatch(workflowThunks.resumeWorkflow(2))).toBe('shown');
  const shown = store.getState().workflowState;
  APIcall.held[0]?.();
  expect(await first).toBe('dropped');
  expect(store.getState().workflowState).toBe(shown);
});

test.each([
  ['no button at all', [{ id: 1, template: 'text_1', type: 'text', text: 'Welcome' }], {}, 'Exit'],
  ['a way on', [], { footer: { next: 'Next' } }, 'Next'],
  [
    'a way on that is closed',
    [{ id: 1, template: 'buildteachtellwyn01', type: 'x' }],
    { footer: { next: 'Next' } },
    'Exit, Next',
  ],
  [
    'only a block that waits for Next',
    [{ id: 1, template: 'exitWorkflow01', type: 'x' }],
    {},
    'Exit',
  ],
  [
    'a block with a button',
    [{ id: 1, template: 'cancelCartButton01', type: 'x', text: 'No' }],
    {},
    'No',
  ],
  [
    'a choice of bundles that nobody can make',
    [{ id: 1, template: 'bundleSelect01', type: 'x' }],
    {},
    'Exit, Try again',
  ],
])(
  'a task that hides its bar and has %s shows "Exit" only where people would be shut in',
  async (_, blocks, nav, button) => {
    renderWithStore(
      <WorkflowForm
        task={{ blocks, nav: { toolbar: { hide: true }, ...nav } }}
        taskKey="1"
        initialValues={{}}
        progress={{ max_steps: 3, steps_completed: 3 }}
        isLoading={false}
        moves={{ submit: () => Promise.resolve(true) }}
        onClose={() => undefined}
      />,
    );
    await waitFor(() => expect(document.querySelector('.qvr-blocks')).not.toBeNull());
    const readButtons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);
    await expect.poll(() => readButtons().join(', ')).toBe(button);
  },
);
