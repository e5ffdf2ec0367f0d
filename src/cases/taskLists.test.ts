import { afterEach, expect, test, vi } from 'vitest';
// Which tasks a list shows depends on several slices.
import { createAppStore } from '#/app/createAppStore';
import { ACTION_TYPES } from '#/core/actionTypes';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { TestServer } from '#/testing/TestServer';
import { caseActions } from './caseActions';
import type { CasesFilterState } from './casesFilterState';
import type { Task } from './records';
import { getQvrFilterFromApprovalFilter, getQvrFilterFromCasesFilter } from './taskFilters';
import {
  selectFilteredCaseIds,
  selectFilteredCases,
  selectSortedApprovalIds,
} from './taskSelectors';

const ME = 7;

function open() {
  const store = createAppStore({ APIcall: new TestServer() });
  const me = { id: ME, is_manager: true };
  store.dispatch({ type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS, bootstrapData: {}, me });
  store.dispatch(caseMgmtActions.setMyTeams([{ id: 3, name: 'Desk' }]));
  return store;
}

afterEach(() => vi.useRealTimers());

const CASES = 'service_team__EQ=3&type__!IN=approval,service_request';
const picked = (...ids: number[]) => ids.map((userID) => ({ userID, userName: `${userID}` }));
const building = {
  id: 52,
  name: 'Mill',
  ancestry: { ancestry_id_list: [1, 2, 52] },
};

test.each<[string, Partial<CasesFilterState>, string, object]>([
  [
    'nothing chosen: open ones, the last changed first',
    {},
    `${CASES}&status.status__IN=open`,
    { order_by: '-sys_date_updated' },
  ],
  [
    'people of both kinds and a place: a group for each pair',
    { assignedTo: picked(11, 12), requestedBy: picked(21, 22), location: building },
    [
      [11, 21],
      [11, 22],
      [12, 21],
      [12, 22],
    ]
      .map(
        ([owner, author]) =>
          `${CASES}&status.status__IN=open&owner__EQ=${owner}&author__EQ=${author}&location.ancestry.ancestry_id_list__INTC=52`,
      )
      .join('&OR'),
    { order_by: '-sys_date_updated' },
  ],
  [
    'states: the substates of the last one hold for all',
    {
      state: {
        open: { value: true, substateRadio: 'specific_substate', substates: ['With the maker'] },
        resolved: { value: true, substateRadio: 'specific_substate', substates: ['Replaced'] },
        cancelled_by_agent: { value: true, substateRadio: 'without_substate' },
        discarded: { value: false, substateRadio: 'all' },
      },
      sortBy: { type: 'alphabetical' },
    },
    `${CASES}&status.status__IN=open,resolved,cancelled_by_agent&sub_status.sub_status__IN=Replaced&sub_status.sub_status__ISNULL=True`,
    { show_resolved: true, show_cancelled: true, order_by: 'owner__last_name' },
  ],
  [
    'mine, of some types, of the last quarter of an hour; no state at all',
    {
      assignedTo: 'me',
      requestedBy: 'all',
      state: { open: { value: false } },
      taskType: ['case', 'incident'],
      timePeriod: 900_000,
      sortBy: { type: 'location__name', order: '-' },
    },
    `${CASES}&type__IN=case,incident&owner__EQ=7&sys_date_updated__GT=2024-05-01T09:45:00.000Z`,
    { order_by: '-location__name' },
  ],
])('the server is asked for cases: %s', (_name, filter, text, parameters) => {
  vi.useFakeTimers({ now: Date.parse('2024-05-01T10:00:00Z'), toFake: ['Date'] });
  const store = open();
  store.dispatch(caseActions.updateCasesFilter(filter));
  const query = getQvrFilterFromCasesFilter(store.getState());
  expect(query.qvrFilter.asQueryString()).toBe(text);
  expect(query.parameters).toEqual(parameters);
});

test.each([
  [3, 'service_team__EQ=3&type__EQ=approval_team&author__!EQ=7&'],
  [-1, 'type__EQ=approval_manager&'],
  ['external', 'owner.id__EQ=7&type__EQ=external_approvals&'],
  ['', ''],
] as const)('the server is asked for the approvals of "%s"', (team, terms) => {
  const store = open();
  store.dispatch(caseMgmtActions.selectApprovalServiceTeam(team));
  const ask = () => {
    const query = getQvrFilterFromApprovalFilter(store.getState());
    return [query.qvrFilter.asQueryString(), query.otherQueryParameters];
  };
  expect(ask()).toEqual([
    `${terms}status.status__IN=pending_approval`,
    { show_pending_approval: true, order_by: '-sys_date_created' },
  ]);
  const show = [{ value: 1 }, { value: 2, checked: true }, { value: 3, checked: true }];
  store.dispatch(
    caseActions.updateApprovalsFilter({
      'label.show': { stateIs: show.map((choice) => ({ checked: false, ...choice })) },
      'label.unknown': { stateIs: [] },
    }),
  );
  expect(ask()).toEqual([
    `${terms}status.status__IN=approved,rejected`,
    { show_approved: true, show_rejected: true, order_by: '-sys_date_created' },
  ]);
});

const TASK: Task = { id: 0, type: 'case', status: 'open', service_team: { id: 3, name: 'Desk' } };
const hour = (hours: number) => `2024-05-01T${String(hours).padStart(2, '0')}:00:00Z`;

test('the list of cases filters, sorts and draws as the server does', () => {
  const store = open();
  const at = (list: number) => ({ location_ancestry: { ancestry_id_list: [1, 2, list] } });
  const tasks: readonly Task[] = [
    { ...TASK, id: 1, owner: 11, owner_info: { id: 11, last_name: 'Young' }, ...at(52) },
    { ...TASK, id: 2, owner: null, ...at(53) },
    { ...TASK, id: 3, owner: 12, owner_info: { id: 12, last_name: 'Ek' }, ...at(52) },
    { ...TASK, id: 4, status: 'resolved', sub_status: 'eid-1', ...at(52) },
    { ...TASK, id: 5, status: 'resolved', sub_status: null, ...at(52) },
    { ...TASK, id: 6, service_team: { id: 4, name: 'Other' } },
  ].map((task) => ({ ...task, sys_date_updated: hour(task.id) }));
  const substate = { id: 1, eid: 'eid-1', label: 'Replaced' };
  store.dispatch(
    caseMgmtActions.loadSubstatesSuccess({ count: 1, dictionary: {}, list: [substate] }),
  );
  store.dispatch(caseActions.loadCaseFeedSuccess(6, tasks, {}));
  const list = (filter: Partial<CasesFilterState>) => {
    store.dispatch(caseActions.updateCasesFilter(filter));
    return selectFilteredCaseIds(store.getState());
  };
  const byOwner = (order: '+' | '-') => ({ sortBy: { type: 'owner__last_name', order } });
  const resolved = { value: true, substateRadio: 'specific_substate', substates: ['Replaced'] };
  expect({
    byOwner: list(byOwner('+')),
    byOwnerBack: list(byOwner('-')),
    unassigned: list({ assignedTo: 'unassigned' }),
    inBuilding: list({ location: building }),
    withSubstate: list({ state: { resolved } }),
    noStateTicked: list({ state: { open: { value: false } } }),
    usual: list({}),
  }).toEqual({
    byOwner: [2, 3, 1],
    byOwnerBack: [1, 3, 2],
    unassigned: [2],
    inBuilding: [3, 1],
    withSubstate: [4],
    noStateTicked: [5, 4, 3, 2, 1],
    usual: [3, 2, 1],
  });

  // A change that moves nothing draws one row.
  const before = selectFilteredCases(store.getState());
  const ids = selectFilteredCaseIds(store.getState());
  store.dispatch(caseActions.taskUpdate({ ...tasks[1]!, title: 'Changed' }));
  const after = selectFilteredCases(store.getState());
  expect(selectFilteredCaseIds(store.getState())).toBe(ids);
  expect(after.map((task, place) => task === before[place])).toEqual([true, false, true]);
});

test('the list of approvals holds what somebody may decide, and never the own requests', () => {
  const store = open();
  const approval = { ...TASK, status: 'pending_approval', type: 'approval_team', author: 1 };
  const external = { type: 'external_approvals', service_team: undefined };
  const tasks: readonly Task[] = [
    { ...approval, id: 1 },
    { ...approval, id: 2, author: ME },
    { ...approval, id: 3, service_team: { id: 4, name: 'Other' } },
    { ...approval, id: 4, type: 'approval_manager', service_team: undefined },
    { ...approval, id: 5, ...external, owner_info: { id: ME } },
    { ...approval, id: 6, ...external, owner_info: { id: 8 } },
    { ...approval, id: 7, status: 'approved' },
  ];
  store.dispatch(caseActions.loadApprovalFeedSuccess(tasks, {}));
  const lists = (['', 3, -1, 'external'] as const).map((team) => {
    store.dispatch(caseMgmtActions.selectApprovalServiceTeam(team));
    return selectSortedApprovalIds(store.getState());
  });
  expect(lists).toEqual([[5, 4, 1], [1], [4], [5]]);
});

test('what is malformed in a pushed task is left out, and nobody stays nobody', () => {
  const store = open();
  const odd = { id: 1, title: {}, status: [null], task_notes: 'none', owner: null };
  store.dispatch(caseActions.taskUpdate(odd as never));
  expect(store.getState().entities.tasks.entities[1]).toEqual({ id: 1, owner: null });
});
