import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, test, vi } from 'vitest';
// Commands change several slices, as the page has them.
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { sessionActions } from '#/backend/session/sessionActions';
import { ACTION_TYPES } from '#/core/actionTypes';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { SlowServer } from '#/testing/SlowServer';
import type { TestAnswer } from '#/testing/TestServer';
import { caseActions } from './caseActions';
import { createAndKeep } from './caseChangeCommands';
import { caseThunks } from './caseCommands';
import { guardTask } from './guardTask';
import type { Task } from './records';
import { selectFilteredCaseIds } from './taskSelectors';

const TASKS = '/task/v0.1/tasks/';
const TEAM = { id: 3, name: 'Desk' };

const task = (id: number, fields: Partial<Task> = {}): Task => ({
  id,
  status: 'open',
  service_team: TEAM,
  sys_date_updated: `2024-05-01T10:00:${60 - id}Z`,
  ...fields,
});
const page = (ids: readonly number[], next: string | null = null) => ({
  count: 40,
  next,
  previous: null,
  results: ids.map((id) => task(id)),
});

function open(answers: Record<string, TestAnswer> = {}) {
  const server = new SlowServer(answers);
  const store = createAppStore({ APIcall: server });
  const me = { id: 7 };
  store.dispatch({ type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS, bootstrapData: {}, me });
  store.dispatch(caseMgmtActions.setMyTeams([TEAM]));
  const sent = () => server.requests.map(({ method, path, data }) => [method, path, data]);
  return { server, store, sent, readIds: () => selectFilteredCaseIds(store.getState()) };
}

test('of the loads of both lists only the newest counts, in whatever order they end', async () => {
  const answers = [page([1], 'https://x/old'), page([2], 'https://x/approvals'), page([3])];
  const { server, store, readIds } = open({ [`GET ${TASKS}`]: () => answers.shift()! });
  server.isSlow = true;
  const loads = [
    store.dispatch(caseThunks.loadCaseFeed(true)),
    store.dispatch(caseThunks.loadApprovalFeed(true)),
    store.dispatch(caseThunks.loadCaseFeed(true)),
  ];
  await vi.waitFor(() => expect(server.held).toHaveLength(3));
  for (const release of server.held.toReversed()) release();
  expect(await Promise.all(loads)).toEqual(['dropped', 'dropped', [task(3)]]);
  expect(readIds()).toEqual([3]);
  expect(store.getState().cases).toMatchObject({
    isListLoading: false,
    loaded: true,
    pagination: { next: null },
  });
});

test('what happens while a page is on its way holds', async () => {
  const { server, store, readIds } = open({
    [`GET ${TASKS}`]: page([1, 2, 3]),
    [`POST ${TASKS}2/change_status/`]: task(2, { status: 'discarded' }),
  });
  server.isSlow = true;
  const load = store.dispatch(caseThunks.loadCaseFeed(true));
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  const pushed = task(3, { title: 'Pushed', sys_date_updated: '2024-05-02T10:00:00Z' });
  store.dispatch(caseActions.taskUpdate(pushed));
  await store.dispatch(caseThunks.discardTask(2));
  server.held[0]?.();
  await load;
  expect(readIds()).toEqual([3, 1]);
  expect(selectEntity(store.getState(), 'tasks', 3)).toMatchObject({ title: 'Pushed' });
});

test('a case and its subtask know when a colleague has settled the other', () => {
  const { store } = open();
  const read = (id: number) => selectEntity(store.getState(), 'tasks', id);
  const lid = { ref_num: 'AI-2', title: 'Screw on the lid', type: 'action_item', status: 'open' };
  const laptop = { ref_num: 'HR-1', title: 'Laptop wakes up', status: 'open' };
  const children_info = { count: 1, brief_info: { 2: { ...lid, owner_id: 8 } } };
  const subtask = task(2, { ...lid, parent: 1, parent_info: { ...laptop, id: 1 } });
  store.dispatch(caseActions.taskUpdate(task(1, { ...laptop, children_info })));
  store.dispatch(caseActions.taskUpdate(subtask));
  store.dispatch(caseActions.taskUpdate({ ...subtask, status: 'resolved' }));
  const settled = { 2: { ...lid, owner_id: 8, status: 'resolved' } };
  expect(read(1)?.children_info?.brief_info).toEqual(settled);
  store.dispatch(caseActions.taskUpdate({ ...read(1)!, status: 'resolved' }));
  expect(read(2)?.parent_info).toEqual({ ...laptop, id: 1, status: 'resolved' });
});

const NOTE = { id: 1, author: 7, notes: 'Dust', sys_date_created: '2024-05-01T10:00:00Z' };

test.each<[string, UnknownAction, Task | undefined]>([
  ['a note is saved', caseActions.postCaseNoteSuccess(1, NOTE), task(1, { task_notes: [NOTE] })],
  ['it is discarded', caseActions.deleteCase(1), undefined],
  ['the list starts over', caseActions.resetTasks(), task(1)],
  ['somebody signs out', sessionActions.userLogout(), undefined],
])('when %s while the team of a case is on its way, that holds', async (_what, action, left) => {
  const { server, store } = open({
    [`GET ${TASKS}1/`]: task(1),
    'GET /case_mgmt/v0.1/service_team/3/': 403,
  });
  server.isSlow = true;
  const load = store.dispatch(caseThunks.loadCaseTask(1));
  await vi.waitFor(() => server.held[0]!());
  await vi.waitFor(() => expect(server.held).toHaveLength(2));
  store.dispatch(action);
  server.held[1]?.();
  await expect(load).rejects.toThrow('Status 403');
  expect(selectEntity(store.getState(), 'tasks', 1)).toEqual(left);
});

test('whoever may not see the team of a case sees the case, however often it is read', async () => {
  const { store } = open({
    [`GET ${TASKS}1/`]: task(1),
    'GET /case_mgmt/v0.1/service_team/3/': 403,
  });
  const read = () => store.dispatch(caseThunks.loadCaseTask(1, 'quietly'));
  expect([await read(), await read()]).toEqual([task(1), task(1)]);
});

test('the next page passes over no case when some before it were settled', async () => {
  const { server, store, sent } = open({
    [`GET ${TASKS}`]: page([1, 2, 3, 4], 'https://x/tasks/?limit=4&offset=4'),
    [`POST ${TASKS}1/change_status/`]: task(1, { status: 'resolved' }),
    'GET https://x/tasks/?limit=4&offset=3': page([5]),
  });
  await store.dispatch(caseThunks.loadCaseFeed(true));
  await store.dispatch(caseThunks.resolveTask(1));
  // One that comes from further down moves nothing.
  store.dispatch(caseActions.taskUpdate(task(9, { sys_date_updated: '2024-04-01T10:00:00Z' })));
  await store.dispatch(caseThunks.loadCaseFeed());
  expect(sent().at(-1)).toEqual(['GET', 'https://x/tasks/?limit=4&offset=3', undefined]);
  const { length } = server.requests;
  expect(await store.dispatch(caseThunks.loadCaseFeed())).toEqual([]);
  expect(server.requests).toHaveLength(length);
});

test.each([
  ['the first page', true, ['3']],
  ['a further one, which is then asked for again', false, ['4', '3', '7']],
])(
  'no case is passed over when one is settled while %s is on its way',
  async (_name, isFirst, offsets) => {
    const pageAt = (offset: number, ids: readonly number[]) => ({
      [`GET https://x/tasks/?limit=4&offset=${offset}`]: page(
        ids,
        `https://x/tasks/?limit=4&offset=${offset + 4}`,
      ),
    });
    const { server, store } = open({
      [`GET ${TASKS}`]: page([1, 2, 3, 4], 'https://x/tasks/?limit=4&offset=4'),
      ...pageAt(4, [6, 7, 8, 9]),
      ...pageAt(3, [5, 6, 7, 8]),
      ...pageAt(7, [9, 10, 11, 12]),
    });
    if (!isFirst) await store.dispatch(caseThunks.loadCaseFeed(true));
    server.isSlow = true;
    const load = store.dispatch(caseThunks.loadCaseFeed(isFirst));
    await vi.waitFor(() => expect(server.held).toHaveLength(1));
    const settled = { status: 'resolved', sys_date_updated: '2024-05-02T10:00:00Z' };
    store.dispatch(caseActions.taskUpdate(task(1, settled)));
    server.held[0]?.();
    await load;
    server.isSlow = false;
    while (server.requests.length <= offsets.length)
      await store.dispatch(caseThunks.loadCaseFeed());
    const asked = server.requests.slice(1).map(({ path }) => path.split('offset=')[1]);
    expect(asked).toEqual(offsets);
  },
);

test('a list that is looked through again loses what has left it unheard, and nothing else', async () => {
  const answers = [page([1, 2, 3, 4]), page([1, 4, 5], 'https://x/tasks/?offset=3')];
  const { server, store, readIds } = open({ [`GET ${TASKS}`]: () => answers.shift()! });
  await store.dispatch(caseThunks.loadCaseFeed(true));
  store.dispatch(caseActions.loadCaseFeedSuccess(40, [task(9)], {}));
  server.isSlow = true;
  const load = store.dispatch(caseThunks.loadCaseFeed('again'));
  expect(readIds()).toEqual([1, 2, 3, 4, 9]);
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  store.dispatch(caseActions.taskUpdate(task(3, { title: 'Pushed meanwhile' })));
  server.held[0]?.();
  await load;
  expect(readIds()).toEqual([1, 3, 4, 5, 9]);
});

test('a list by name keeps the cases of nobody, which the server may put last', async () => {
  const by = (id: number, last_name: string) =>
    task(id, { owner: id, owner_info: { id, last_name } });
  const answer = { ...page([], 'https://x/tasks/?offset=2'), results: [by(1, 'Abe'), by(4, 'Ek')] };
  const { store, readIds } = open({ [`GET ${TASKS}`]: answer });
  store.dispatch(
    caseActions.updateCasesFilter({ sortBy: { type: 'owner__last_name', order: '+' } }),
  );
  const listed = [task(9, { owner: null }), by(1, 'Abe'), by(2, 'Cho'), by(3, 'Ek'), by(4, 'Ek')];
  store.dispatch(caseActions.loadCaseFeedSuccess(40, listed, {}));
  await store.dispatch(caseThunks.loadCaseFeed('again'));
  expect(readIds()).toEqual([9, 1, 3, 4]);
});

test('a list without a team, and one that fails, say why', async () => {
  const { store } = open({ [`GET ${TASKS}`]: 500 });
  await expect(store.dispatch(caseThunks.loadCaseFeed(true))).rejects.toThrow('Status 500');
  expect(store.getState().cases).toMatchObject({ errorMsg: 'Status 500', isListLoading: false });
  store.dispatch(caseMgmtActions.setMyTeams([]));
  store.dispatch(caseMgmtActions.setDefaultServiceTeam(TEAM));
  await expect(store.dispatch(caseThunks.loadCaseFeed(true))).rejects.toThrow(
    'The user does not belong to any Service Team',
  );
});

const STORED = task(1, { category: 'cat', sub_status: 'sub', title: 'Old', owner: 5 });
const CLEARED = ['PATCH', `${TASKS}1/`, { category: 'cat', sub_status: null, title: 'Old' }];

test.each<[string, Command<Promise<unknown>>, readonly unknown[]]>([
  [
    'a state takes its substate with it',
    caseThunks.resolveTask(1),
    [CLEARED, ['POST', `${TASKS}1/change_status/`, { status: 'resolved' }]],
  ],
  [
    'a type takes the substate with it, and nothing else',
    caseThunks.changeType(1, 'incident'),
    [
      ['PATCH', `${TASKS}1/`, { sub_status: null }],
      ['POST', `${TASKS}1/change_type/`, { type: 'incident' }],
    ],
  ],
  [
    'another team begins without an owner',
    caseThunks.changeTeam(1, 4),
    [
      ['POST', `${TASKS}1/change_owner/`, { owner: null, show_purchase_reqs: true }],
      ['POST', `${TASKS}1/change_team/`, { service_team: 4 }],
    ],
  ],
  [
    'an owner of the same team keeps the case there',
    caseThunks.assignTo(1, 8, 3),
    [['POST', `${TASKS}1/change_owner/`, { owner: 8, show_purchase_reqs: true }]],
  ],
  [
    'an owner takes the case to their own team',
    caseThunks.assignTo(1, 9),
    [
      ['POST', `${TASKS}1/change_owner/`, { owner: 9, show_purchase_reqs: true }],
      ['POST', `${TASKS}1/change_team/`, { service_team: 4 }],
    ],
  ],
  [
    'an empty choice is no substate',
    caseThunks.saveCase(1, { category: 'cat', sub_status: 'blank', title: 'New' }),
    [['PATCH', `${TASKS}1/`, { category: 'cat', sub_status: null, title: 'New' }]],
  ],
])('%s', async (_name, command, requests) => {
  const changed = task(1, { title: 'Answered', sys_date_updated: '2024-05-03T10:00:00Z' });
  const { store, sent } = open({
    // That the substate can't be taken away hinders nothing.
    [`PATCH ${TASKS}1/`]: ({ data }) => (data && 'title' in data ? changed : 500),
    ...Object.fromEntries(
      ['status', 'type', 'owner', 'team'].map((what) => [
        `POST ${TASKS}1/change_${what}/`,
        changed,
      ]),
    ),
  });
  const ownTeam = { department_display_name: 'IT', service_teams: [{ id: 4, team_name: 'B' }] };
  const user = { id: 9, service_departments: [ownTeam] };
  store.dispatch({ type: ACTION_TYPES.ADD_USER_ENTITY_SUCCESS, user });
  store.dispatch(caseActions.taskUpdate(STORED));
  await store.dispatch(command);
  expect(JSON.parse(JSON.stringify(sent()))).toEqual(requests);
});

test('an approval is decided once, and a refusal leaves it open', async () => {
  const approval = task(5, { status: 'pending_approval', type: 'approval_manager' });
  const { server, store } = open({
    [`POST ${TASKS}5/change_status/`]: ({ data }) =>
      data && 'status' in data && data.status === 'approved'
        ? { ...approval, status: data.status }
        : 400,
  });
  store.dispatch(caseActions.taskUpdate(approval));
  const read = () => selectEntity(store.getState(), 'tasks', 5)?.status;
  expect(await store.dispatch(guardTask(5, caseThunks.rejectTask(5)))).toBeUndefined();
  expect([read(), store.getState().cases.cardsState[5]]).toEqual([
    'pending_approval',
    { hasError: true, isDoingAction: false, isOpen: false },
  ]);
  await Promise.all([
    store.dispatch(guardTask(5, caseThunks.approveTask(5))),
    store.dispatch(guardTask(5, caseThunks.approveTask(5))),
  ]);
  expect(read()).toBe('approved');
  expect(server.requests).toHaveLength(2);
});

test('approving all asks for what is in the list, and for nothing that has joined it since', async () => {
  const { server, store } = open({ [`POST ${TASKS}approve_all/`]: {} });
  store.dispatch(caseMgmtActions.selectApprovalServiceTeam(3));
  await store.dispatch(caseThunks.approveAll([1, 2]));
  expect(server.requests.at(-1)?.query).toEqual({
    show_pending_approval: true,
    order_by: '-sys_date_created',
    qvr_filters:
      'service_team__EQ=3&type__EQ=approval_team&author__!EQ=7&status.status__IN=pending_approval&id__IN=1,2',
  });
});

test('a proposal makes a subtask of a case, and a neighbour of a subtask', async () => {
  const { store, sent } = open({ [`POST ${TASKS}`]: task(30) });
  const message = {
    channel: 'talk',
    metadata: { user_input: { api_action_button: { proposed_task_type: 'incident' } } },
  };
  const create = (from: Task, isCopied: boolean) =>
    store.dispatch(caseThunks.createNewCaseFromTellwynSearch(from, message, isCopied, 'Fan'));
  await create(task(1, { author: 2 }), false);
  await create(task(4, { author: 2, parent: 1 }), true);
  const common = { author: 2, owner: 7, parent: 1, service_team: 3, source: 'web', title: 'Fan' };
  const copied = { copy_reference_conv_chan_msgs: true, reference_conv_chan_eid: 'talk' };
  expect(JSON.parse(JSON.stringify(sent().map(([, , data]) => data)))).toEqual([
    { ...common, type: 'incident' },
    { ...common, ...copied, type: 'incident' },
  ]);
});

test('a case whose answer got lost is there once, though the server has chosen a place for it', async () => {
  const stored: Task[] = [];
  const { store } = open({
    [`GET ${TASKS}`]: () => ({ count: stored.length, next: null, results: stored }),
    [`POST ${TASKS}`]: ({ data }) => {
      stored.push({ ...(data as Task), id: stored.length + 1, location: 4 });
      throw createHttpFailure('Connection lost', { url: TASKS });
    },
  });
  const press = () =>
    store.dispatch(createAndKeep({ author: 7, location: null, parent: null, title: 'Fan' }));
  await expect(press()).rejects.toThrow('Connection lost');
  expect(await press()).toMatchObject({ id: 1, location: 4 });
});

test('the conversation goes to the case that a proposal has made of another', async () => {
  const { store, sent } = open({ [`POST ${TASKS}1/tellwyn_proposal/`]: task(30) });
  const button = { proposed_task_type: 'incident', proposed_service_department: { id: 2 } };
  const message = { channel: 'talk', metadata: { user_input: { api_action_button: button } } };
  await store.dispatch(caseThunks.updateCaseFromTellwynSearch(task(1), message, true));
  expect(sent().map(([, path]) => path)).toEqual([
    `${TASKS}1/tellwyn_proposal/`,
    `${TASKS}30/related_responses/`,
    `${TASKS}30/message_copy/`,
  ]);
});
