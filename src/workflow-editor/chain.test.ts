import { expect, onTestFinished, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { formActions } from '#/core/forms/formActions';
import { getFormValues } from '#/core/forms/formSelectors';
import { passOver } from '#/core/store/passOver';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer } from '#/testing/TestServer';
import { chainThunks } from './chainCommands';
import { conditionThunks } from './conditionCommands';
import { taskThunks } from './taskCommands';
import { workflowEditorActions } from './workflowEditorActions';

const HOST = 'https://x.test/api/workflow/v0.1';

test('a new task whose place a colleague’s link has taken a moment later goes behind theirs', async () => {
  const leadTo = (id: number) => ({
    url: `${HOST}/workflowconditionset/${id}/`,
    condition_entry: [{ success_workflow_task: `${HOST}/workflowtask/${id}/` }],
  });
  const workflow = { id: 1, name: 'New', url: `${HOST}/workflow/1/` };
  const answers = [undefined, undefined, leadTo(5), leadTo(6)];
  let theirs: object = {};
  const server = new TestServer({
    // When the page opens, before the link, after it, and once the colleague's has come.
    'GET /workflow/v0.1/workflow/1/': () => ({
      ...workflow,
      post_condition_group: answers.length > 1 ? answers.shift() : answers[0],
    }),
    'POST /workflow/v0.1/workflowtask/': { id: 5, url: `${HOST}/workflowtask/5/`, name: 'Mine' },
    'POST /workflow/v0.1/workflowconditionset/': leadTo(5),
    'POST /workflow/v0.1/condition/': { url: `${HOST}/condition/5/` },
    [`GET ${HOST}/workflowtask/5/`]: { id: 5, url: `${HOST}/workflowtask/5/`, name: 'Mine' },
    [`GET ${HOST}/workflowtask/6/`]: () => ({
      id: 6,
      url: `${HOST}/workflowtask/6/`,
      name: 'Theirs',
      ...theirs,
    }),
    [`PATCH ${HOST}/workflowtask/6/`]: () => (theirs = { post_condition_group: leadTo(5) }),
  });
  const store = createAppStore({ APIcall: server });
  const { dispatch } = store;
  await dispatch(chainThunks.openTasks(1));
  await dispatch(chainThunks.addTask('Mine', workflow));
  await expect
    .poll(() => store.getState().editor.tasks.items?.map(({ name }) => name))
    .toEqual(['Theirs', 'Mine']);
});

test('a new task behind one that has conditions leaves no set at the server that nobody needs', async () => {
  const [workflow, last, mine] = ['workflow/1', 'workflowtask/6', 'workflowtask/5'].map(
    (path, place) => ({ id: [1, 6, 5][place]!, name: path, url: `${HOST}/${path}/` }),
  );
  const entry = { url: `${HOST}/condition/6/`, success_workflow_task: '' };
  const server = new TestServer({
    'GET /workflow/v0.1/workflow/1/': {
      ...workflow,
      post_condition_group: { condition_entry: [{ success_workflow_task: last?.url }] },
    },
    [`GET ${last?.url}`]: () => ({ ...last, post_condition_group: { condition_entry: [entry] } }),
    [`GET ${mine?.url}`]: mine ?? null,
    'POST /workflow/v0.1/workflowtask/': mine ?? null,
    'POST /workflow/v0.1/workflowconditionset/': { url: `${HOST}/workflowconditionset/9/` },
    'POST /workflow/v0.1/condition/': { url: `${HOST}/condition/9/` },
    [`PATCH ${entry.url}`]: ({ data }) => Object.assign(entry, data),
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await dispatch(chainThunks.addTask('Mine', workflow!));
  const listDeleted = () =>
    server.requests.flatMap(({ method, path }) => (method === 'DELETE' ? path : []));
  await expect
    .poll(listDeleted)
    .toEqual([`${HOST}/condition/9/`, `${HOST}/workflowconditionset/9/`]);
});

test('a save that gets no answer keeps nobody out of other workflows', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const workflow = { id: 2, name: 'Other', url: `${HOST}/workflow/2/` };
  const server = new SlowServer({ 'GET /workflow/v0.1/workflow/2/': workflow });
  const store = createAppStore({ APIcall: server });
  const { dispatch } = store;
  server.isSlow = true;
  const task = { id: 5, name: 'Old', url: `${HOST}/workflowtask/5/` };
  const save = dispatch(taskThunks.updateTaskName(task, 'New')).catch(passOver);
  await vi.advanceTimersByTimeAsync(1);
  server.isSlow = false;
  const opening = dispatch(chainThunks.openTasks(2));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(store.getState().editor.tasks.workflow?.name).toBe('Other');
  server.held.forEach((release) => release());
  await Promise.all([save, opening]);
});

test('saved conditions stay in their form, though the server confirms them without a word and can not be asked', async () => {
  const set = `${HOST}/workflowconditionset/3/`;
  const server = new TestServer({
    'POST /workflow/v0.1/condition/': { eid: 'c9', url: `${HOST}/condition/9/` },
    [`PATCH ${set}`]: null,
    [`GET ${set}`]: 500,
  });
  const store = createAppStore({ APIcall: server });
  const task = { id: 5, name: 'Desk', url: `${HOST}/workflowtask/5/` };
  const workflow = { id: 1, name: 'New', url: `${HOST}/workflow/1/` };
  const typed = {
    name: 'Who goes on',
    condition_entry: [{ eid: 'new', description: 'Directors' }],
  };
  store.dispatch(workflowEditorActions.getTasksSuccess(workflow, [task]));
  store.dispatch(workflowEditorActions.selectCurrentEditingTask(5));
  store.dispatch(workflowEditorActions.loadConditionsSetSuccess({ url: set, name: 'Set' }));
  store.dispatch(formActions.initialize('ConditionForm', typed, 'replace', 5));
  await store.dispatch(conditionThunks.saveConditions(5));
  expect(getFormValues(store.getState(), 'ConditionForm')).toMatchObject({
    name: 'Who goes on',
    condition_entry: [{ eid: 'c9', description: 'Directors', url: `${HOST}/condition/9/` }],
  });
});
