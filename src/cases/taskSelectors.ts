import { createSelector } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { FilterOption } from '#/core/store/filterSections';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser, getCurrentUserId } from '#/core/users/currentUser';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import type { TaskSubStatus } from '#/service-desk/records';
import type { CasesFilterState, PickedStatus } from './casesFilterState';
import { CASE_FILTER_KEYS, CASE_FILTER_LABELS, CASE_FILTER_VALUES } from './caseFilterTables';
import { EXTERNAL_APPROVALS_TEAM, MANAGER_APPROVALS_TEAM, TASK_TYPES, type Task } from './records';

type Tasks = readonly Task[];

const {
  ALL,
  ALL_SUBSTATES,
  ASCENDING,
  ASSIGNED,
  AUTHOR,
  DATE_CREATED,
  DESCENDING,
  LAST_UPDATED,
  LOCATION_NAME,
  ME,
  SPECIFIC_SUBSTATE,
  SPECIFIC_TYPE,
  UNASSIGNED,
  WITHOUT_SUBSTATE,
} = CASE_FILTER_VALUES;

const selectTasks = (state: RootState) => selectEntityList(state, 'tasks');

/** The cases of the selected team that the filter lets through. `taskFilters.ts` asks the server for the same. */
const selectMatchingCases = createSelector(
  [
    getCurrentUserId,
    selectTasks,
    caseMgmtSelectors.selectSelectedServiceTeamId,
    (state: RootState) => state.casesFilter,
    (state: RootState) => state.caseMgmt.taskSubStatuses.list,
  ],
  (userId, tasks, teamId, filter, substates): Tasks => {
    const ofTeam = tasks.filter(({ service_team: team }) => team?.id === teamId);
    const { assignedTo, location, requestedBy, taskType, timePeriod } = filter;
    const inState = keepStates(ofTeam, filter.state, substates);
    const ofType =
      taskType && taskType !== ALL && taskType !== SPECIFIC_TYPE
        ? inState.filter(({ type = '' }) => taskType.includes(type))
        : inState;
    const ofOwner = keepPeople(ofType, 'owner', assignedTo, userId);
    const ofRequester = keepPeople(ofOwner, 'author', requestedBy, userId);
    const inPlace =
      typeof location === 'object' && location.ancestry?.ancestry_id_list?.length
        ? ofRequester.filter(({ location_ancestry: ancestry }) =>
            ancestry?.ancestry_id_list?.includes(location.id),
          )
        : ofRequester;
    return keepPeriod(inPlace, timePeriod);
  },
);

/** Nothing leaves the cases as the filter has found them. */
const selectCaseOrder = createSelector(
  [(state: RootState) => state.casesFilter.sortBy],
  (sortBy): TaskOrder | undefined => {
    const { order, type = LAST_UPDATED } = sortBy || { order: DESCENDING };
    const getKey = SORT_KEYS.get(type);
    return getKey && order && { getKey, isRising: order === ASCENDING };
  },
);

/** The list of cases. */
export const selectFilteredCases = createSelector(
  [selectMatchingCases, selectCaseOrder],
  sortTasks,
);

/** The approvals that the person may decide, in the part that was chosen above the list. */
const selectMatchingApprovals = createSelector(
  [
    getCurrentUser,
    selectTasks,
    (state: RootState) => findOptions(state, CASE_FILTER_LABELS.SHOW, CASE_FILTER_KEYS.STATE),
    (state: RootState) =>
      findChecked(findOptions(state, CASE_FILTER_LABELS.TIME_PERIOD, CASE_FILTER_KEYS.TIME_PERIOD)),
    caseMgmtSelectors.selectSelectedApprovalTeamId,
    caseMgmtSelectors.selectMyServiceTeams,
  ],
  (user, tasks, statuses, period, teamId, myTeams): Tasks => {
    const isMyTeam = ({ service_team: team }: Task) => myTeams.some(({ id }) => id === team?.id);
    const isForMe = ({ owner_info: decider, type }: Task) =>
      type === TASK_TYPES.EXTERNAL_APPROVALS && decider?.id === user?.id;
    const isWanted = (task: Task): boolean => {
      const { service_team: team, type } = task;
      if (teamId === MANAGER_APPROVALS_TEAM) return type === TASK_TYPES.APPROVAL_MANAGER;
      if (teamId === EXTERNAL_APPROVALS_TEAM) return isForMe(task);
      if (teamId) return team?.id === teamId && type === TASK_TYPES.APPROVAL_TEAM;
      const isKnownTeam = !team?.id || isMyTeam(task);
      const isApproval = type === TASK_TYPES.APPROVAL_MANAGER || type === TASK_TYPES.APPROVAL_TEAM;
      return isKnownTeam && (isApproval || isForMe(task));
    };
    const chosen = statuses.filter(({ checked }) => checked).map(({ value }) => value);
    const approvals = tasks.filter(
      (task) => task.author !== user?.id && chosen.includes(task.status ?? '') && isWanted(task),
    );
    return keepPeriod(approvals, period ?? ALL);
  },
);

const selectApprovalOrder = createSelector(
  [
    (state: RootState) =>
      findChecked(findOptions(state, CASE_FILTER_LABELS.SORT_BY, CASE_FILTER_KEYS.SORT_BY)),
  ],
  (sort = `-${DATE_CREATED}`): TaskOrder | undefined => {
    const getKey = SORT_KEYS.get(String(sort).replace('-', ''));
    return getKey && { getKey, isRising: !String(sort).startsWith('-') };
  },
);

/** The list of approvals. */
export const selectSortedApprovals = createSelector(
  [selectMatchingApprovals, selectApprovalOrder],
  sortTasks,
);

/** The cases, or approvals, that stand in their list up to where a task stood. */
export const listCasesUpTo = (state: RootState, last: Task) =>
  listUpTo(selectFilteredCases(state), selectCaseOrder(state), last);
export const listApprovalsUpTo = (state: RootState, last: Task) =>
  listUpTo(selectSortedApprovals(state), selectApprovalOrder(state), last);

/** The cases, or approvals, that stand before a task in the server's list, too; without one, all of them. */
export const listCasesBefore = (state: RootState, last?: Task) =>
  listBefore(selectFilteredCases(state), selectCaseOrder(state), last);
export const listApprovalsBefore = (state: RootState, last?: Task) =>
  listBefore(selectSortedApprovals(state), selectApprovalOrder(state), last);

/** For lists: the same ids until one comes, goes or moves, so that a changed task draws its own row alone. */
export const selectFilteredCaseIds = createIdSelector(selectFilteredCases);
export const selectSortedApprovalIds = createIdSelector(selectSortedApprovals);

function createIdSelector(selectList: (state: RootState) => Tasks) {
  return createSelector([selectList], (tasks): readonly number[] => tasks.map(({ id }) => id), {
    memoizeOptions: { resultEqualityCheck: isEqual },
  });
}

function keepStates(
  tasks: Tasks,
  states: CasesFilterState['state'],
  substates: readonly TaskSubStatus[],
): Tasks {
  if (!states) return tasks.filter(({ status }) => status === 'open');
  const chosen = Object.entries(states).filter(([, { value }]) => value);
  if (chosen.length === 0) return tasks;
  return chosen.flatMap(([status, choice]) => {
    const isWanted = createSubstateTest(choice, substates);
    return tasks.filter((task) => task.status === status && isWanted(task.sub_status));
  });
}

function createSubstateTest(
  { substateRadio, substates: labels = [] }: PickedStatus,
  substates: readonly TaskSubStatus[],
): (eid: Task['sub_status']) => boolean {
  if (substateRadio === WITHOUT_SUBSTATE) return (eid) => !eid;
  if (substateRadio !== SPECIFIC_SUBSTATE) return () => true;
  if (labels.length === 0 || labels.includes(ALL_SUBSTATES)) return Boolean;
  const wanted = substates.filter(({ label }) => labels.includes(label)).map(({ eid }) => eid);
  return (eid) => Boolean(eid && wanted.includes(eid));
}

/** Of several people, the tasks of the first come first. */
function keepPeople(
  tasks: Tasks,
  field: 'author' | 'owner',
  choice: CasesFilterState['assignedTo'],
  userId: number | null,
): Tasks {
  if (choice === ME) return tasks.filter((task) => task[field] === userId);
  if (choice === UNASSIGNED) return tasks.filter((task) => !task[field]);
  if (typeof choice === 'string') return tasks;
  const ids = new Set(choice.map(({ userID }) => userID));
  return [...ids].flatMap((id) => tasks.filter((task) => task[field] === id));
}

function keepPeriod(tasks: Tasks, period: string | number): Tasks {
  if (typeof period !== 'number') return tasks;
  const start = Date.now() - period;
  return tasks.filter((task) => Date.parse(task.sys_date_updated ?? '') > start);
}

type SortKey = string | number;

interface TaskOrder {
  readonly getKey: (task: Task) => SortKey;
  readonly isRising: boolean;
}

const SORT_KEYS = new Map<string, TaskOrder['getKey']>([
  [LAST_UPDATED, (task) => Date.parse(task.sys_date_updated ?? '') || 0],
  [DATE_CREATED, (task) => Date.parse(task.sys_date_created ?? '') || 0],
  [ASSIGNED, (task) => task.owner_info?.last_name ?? ''],
  [AUTHOR, (task) => task.author_info?.last_name ?? ''],
  [LOCATION_NAME, (task) => task.location_name ?? ''],
]);

/** A falling list is the rising one turned round, equal ones too. What has no name comes first in the rising one. */
function sortTasks(tasks: Tasks, order: TaskOrder | undefined): Tasks {
  if (!order) return tasks;
  const rising = tasks
    .map((task) => ({ task, key: order.getKey(task) }))
    .toSorted((left, right) => compareKeys(left.key, right.key))
    .map(({ task }) => task);
  return order.isRising ? rising : rising.toReversed();
}

function listUpTo(tasks: Tasks, order: TaskOrder | undefined, last: Task): Tasks {
  if (!order) return tasks;
  const { getKey, isRising } = order;
  const end = getKey(last);
  return tasks.filter((task) => {
    const distance = compareKeys(getKey(task), end);
    return isRising ? distance <= 0 : distance >= 0;
  });
}

/** The server has an order of its own for those of one name, and may put those without any last. */
function listBefore(tasks: Tasks, order: TaskOrder | undefined, last: Task | undefined): Tasks {
  if (!last) return tasks;
  if (!order) return [];
  const { getKey, isRising } = order;
  const end = getKey(last);
  return tasks.filter((task) => {
    const key = getKey(task);
    const distance = compareKeys(key, end);
    return key !== '' && (isRising ? distance < 0 : distance > 0);
  });
}

const alphabet = new Intl.Collator();

function compareKeys(left: SortKey, right: SortKey): number {
  if (typeof left === 'number' && typeof right === 'number') return left - right;
  return alphabet.compare(String(left), String(right));
}

const NO_OPTIONS: readonly FilterOption[] = [];

function findOptions(state: RootState, title: string, key: string): readonly FilterOption[] {
  const section = state.approvalsFilter.find((one) => one.title === title);
  return section?.filters.find((one) => one.key === key)?.options ?? NO_OPTIONS;
}

function findChecked(options: readonly FilterOption[]): FilterOption['value'] | undefined {
  return options.find(({ checked }) => checked)?.value;
}
