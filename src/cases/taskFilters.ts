import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { Query } from '#/backend/http/httpTypes';
import type { FilterSection } from '#/core/store/filterSections';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import type { CasesFilterState, PickedStatus } from './casesFilterState';
import { CASE_FILTER_VALUES } from './caseFilterTables';
import {
  EXTERNAL_APPROVALS_TEAM,
  MANAGER_APPROVALS_TEAM,
  TASK_STATUSES,
  TASK_TYPES,
  type TaskStatus,
} from './records';

const {
  ALL_SUBSTATES,
  ALPHABETICAL,
  ASCENDING,
  ASSIGNED,
  AUTHOR,
  DATE_CREATED,
  DESCENDING,
  LAST_UPDATED,
  LOCATION_NAME,
  ME,
  SPECIFIC_SUBSTATE,
  UNASSIGNED,
  WITHOUT_SUBSTATE,
} = CASE_FILTER_VALUES;

/** The flag with which the server shows what it leaves out otherwise. */
const CASE_FLAGS: Readonly<Record<string, string>> = {
  resolved: 'show_resolved',
  discarded: 'show_discarded',
  cancelled_by_agent: 'show_cancelled',
};

const APPROVAL_STATUSES = [
  [TASK_STATUSES.PENDING_APPROVAL, 'show_pending_approval'],
  [TASK_STATUSES.APPROVED, 'show_approved'],
  [TASK_STATUSES.REJECTED, 'show_rejected'],
] as const satisfies readonly (readonly [TaskStatus, string])[];

/** The approvals that the list asks for. The sections of the filter are read by their place. */
export function getQvrFilterFromApprovalFilter(state: RootState, now = Date.now()) {
  const qvrFilter = new FilterQueryBuilder();
  const userId = getCurrentUserId(state) ?? '';
  const teamId = caseMgmtSelectors.selectSelectedApprovalTeamId(state);
  if (teamId === MANAGER_APPROVALS_TEAM) qvrFilter.equalTo('type', TASK_TYPES.APPROVAL_MANAGER);
  else if (teamId === EXTERNAL_APPROVALS_TEAM) {
    qvrFilter.equalTo('owner.id', userId).equalTo('type', TASK_TYPES.EXTERNAL_APPROVALS);
  } else if (typeof teamId === 'number') {
    qvrFilter.equalTo('service_team', teamId).equalTo('type', TASK_TYPES.APPROVAL_TEAM);
    qvrFilter.differentTo('author', userId);
  }

  const [show, sort, time] = state.approvalsFilter.map(getOptions);
  const chosen = APPROVAL_STATUSES.filter((_status, place) => show?.[place]?.checked);
  const statuses = chosen.length > 0 ? chosen : APPROVAL_STATUSES.slice(0, 1);
  qvrFilter.in(
    'status.status',
    statuses.map(([status]) => status),
  );
  addPeriod(qvrFilter, time?.find(({ checked }) => checked)?.value, now);

  const order = sort?.find(({ checked }) => checked)?.value;
  const otherQueryParameters: Query = {
    ...Object.fromEntries(statuses.map(([, flag]) => [flag, true])),
    ...(order !== undefined && { order_by: order }),
  };
  return { qvrFilter, otherQueryParameters };
}

/** The cases that the list asks for: one group of terms for each combination of people and places. */
export function getQvrFilterFromCasesFilter(state: RootState, now = Date.now()) {
  const { casesFilter } = state;
  const qvrFilter = new FilterQueryBuilder();
  const userId = getCurrentUserId(state) ?? '';
  const teamId = caseMgmtSelectors.selectSelectedServiceTeamId(state) ?? '';
  const states = readStates(casesFilter.state);
  const { assignedTo, location, requestedBy, taskType, timePeriod } = casesFilter;
  const owners = listChosen(assignedTo);
  const requesters = listChosen(requestedBy);

  for (const owner of owners) {
    for (const requester of requesters) {
      qvrFilter.or().equalTo('service_team', teamId).notIn('type', ['approval', 'service_request']);
      states.addTo(qvrFilter);
      if (Array.isArray(taskType)) qvrFilter.in('type', taskType);
      if (assignedTo === ME) qvrFilter.equalTo('owner', userId);
      if (assignedTo === UNASSIGNED) qvrFilter.isNull('owner');
      if (requestedBy === ME) qvrFilter.equalTo('author', userId);
      if (owner !== undefined) qvrFilter.equalTo('owner', owner);
      if (requester !== undefined) qvrFilter.equalTo('author', requester);
      if (typeof location === 'object' && location.ancestry?.ancestry_id_list?.length) {
        // The list of a place's ancestors holds the place itself: this finds what lies in it.
        qvrFilter.containsInteger('location.ancestry.ancestry_id_list', location.id);
      }
      addPeriod(qvrFilter, timePeriod, now);
    }
  }
  const parameters: Query = { ...states.flags, order_by: getCaseOrder(casesFilter.sortBy) };
  return { qvrFilter, parameters };
}

function getOptions({ filters }: FilterSection) {
  return filters[0]?.options ?? [];
}

function addPeriod(terms: FilterQueryBuilder, period: string | number | undefined, now: number) {
  if (typeof period === 'number') {
    terms.greaterThan('sys_date_updated', new Date(now - period).toISOString());
  }
}

/** The ids of chosen people; nobody in particular gives one empty entry. */
function listChosen(choice: CasesFilterState['assignedTo']): readonly (number | undefined)[] {
  const ids = typeof choice === 'string' ? [] : choice.map(({ userID }) => userID);
  return ids.length > 0 ? [...new Set(ids)] : [undefined];
}

const ONLY_OPEN: Readonly<Record<string, PickedStatus>> = { open: { value: true } };

function readStates(chosen: CasesFilterState['state'] | undefined) {
  const statuses: string[] = [];
  const flags: Record<string, boolean> = {};
  let substates: readonly string[] = [];
  let isAnySubstateAsked = false;
  let isNoSubstateAsked = false;
  for (const [status, { substateRadio, substates: labels = [], value }] of Object.entries(
    chosen || ONLY_OPEN,
  )) {
    if (!value) continue;
    statuses.push(status);
    const flag = CASE_FLAGS[status];
    if (flag) flags[flag] = true;
    if (substateRadio === WITHOUT_SUBSTATE) isNoSubstateAsked = true;
    if (substateRadio !== SPECIFIC_SUBSTATE) continue;
    // The server takes one list for all states: that of the last one holds.
    if (labels.length > 0 && !labels.includes(ALL_SUBSTATES)) substates = labels;
    else isAnySubstateAsked = true;
  }
  const addTo = (terms: FilterQueryBuilder) => {
    if (statuses.length > 0) terms.in('status.status', statuses);
    if (isAnySubstateAsked) terms.notNull('sub_status.sub_status');
    if (substates.length > 0) terms.in('sub_status.sub_status', substates);
    if (isNoSubstateAsked) terms.isNull('sub_status.sub_status');
  };
  return { flags, addTo };
}

const SORT_FIELDS: readonly string[] = [
  LAST_UPDATED,
  DATE_CREATED,
  ALPHABETICAL,
  ASSIGNED,
  AUTHOR,
  LOCATION_NAME,
];
/** These begin with the newest when no direction was chosen. */
const DATES: readonly string[] = [LAST_UPDATED, DATE_CREATED];

function getCaseOrder(sortBy: CasesFilterState['sortBy'] | undefined): string {
  const { order, type = LAST_UPDATED } = sortBy || {};
  if (!SORT_FIELDS.includes(type)) return `-${LAST_UPDATED}`;
  if (!order && type === ALPHABETICAL) return ASSIGNED;
  const isFalling = order === DESCENDING || (order !== ASCENDING && DATES.includes(type));
  return isFalling ? `-${type}` : type;
}
