import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import type { ApiCallOptions, ListAnswer, Query } from '#/backend/http/httpTypes';
import { moveNextPage } from '#/backend/http/moveNextPage';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity } from '#/core/entities/entitySelectors';
import { EMPTY_TABLE, putRecords } from '#/core/entities/entityTable';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { RootState } from '#/core/store/rootState';
import { watchSession } from '#/core/store/sessionEnd';
import { formatMessage } from '#/i18n/formatMessage';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import type { ServiceTeam } from '#/service-desk/records';
import { caseActions } from './caseActions';
import { TASK_TYPES, type CasePagination, type Task } from './records';
import { getQvrFilterFromApprovalFilter, getQvrFilterFromCasesFilter } from './taskFilters';
import {
  listApprovalsBefore,
  listApprovalsUpTo,
  listCasesBefore,
  listCasesUpTo,
} from './taskSelectors';

type Loaded = Promise<readonly Task[] | 'dropped'>;

/** Whether a list goes on, starts over, or is only looked through again, after which it holds what is still true. */
type Start = boolean | 'again';

/** The two lists share one place in the store, so that only the newest load of both counts. */
const feedLoads = new NewestLoad();

type ListUpTo = (state: RootState, last: Task) => readonly Task[];

interface LoadedPage {
  /** Of which list it was. */
  readonly listUpTo: ListUpTo;
  readonly last: Task | undefined;
  /** What the list held up to the last one when the server answered. */
  readonly heldIds: ReadonlySet<number>;
}

const pages = new WeakMap<CasePagination, LoadedPage>();

/** The server leaves these out of lists otherwise. */
const WITH_EVERYTHING = { show_purchase_reqs: true, show_related_tellwyn_responses: true };
const WITH_CLOSED = { show_cancelled: true, show_discarded: true, show_resolved: true };

/**
 * Loads cases and approvals. A list's failure stands in `cases.errorMsg` and is told by nobody else; all others are told
 * by the client.
 */
export const caseFeedThunks = {
  /** Starts the list of the selected team over, or adds its next page. Rejects for people without a team. */
  loadCaseFeed:
    (reset: Start = false, limit = 10): Command<Loaded> =>
    async (dispatch, getState, { APIcall }) => {
      const state = getState();
      if (!caseMgmtSelectors.selectSelectedServiceTeamId(state)) {
        throw new Error(formatMessage({ id: 'ui.cases.not_in_a_team' }));
      }
      if (!reset && isComplete(state, listCasesUpTo)) return [];
      const next = reset ? undefined : findNextPage(state, listCasesUpTo);
      const { parameters, qvrFilter } = getQvrFilterFromCasesFilter(state);
      const filter: Query = next ? {} : { ...parameters, qvr_filters: qvrFilter.asQueryString() };
      dispatch(caseActions.loadCaseFeedStart());
      if (reset === true) dispatch(caseActions.resetTasks());
      try {
        const answer = await feedLoads.begin(
          APIcall.get<ListAnswer<Task>>({
            url: next ?? apiEndpoints.genPath('task.tasks'),
            query: { ...filter, limit, ...WITH_EVERYTHING },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const page = readList(answer);
        const { tasks, pagination } = readPage(
          page,
          listCasesUpTo,
          next ? state : null,
          getState(),
        );
        dispatch(caseActions.loadCaseFeedSuccess(page.count, tasks, pagination, reset !== false));
        if (reset === 'again') dispatch(removeGone(listCasesBefore, state, page));
        return tasks;
      } catch (error) {
        dispatch(caseActions.loadCaseFeedFailure(describeFailure(error)));
        throw error;
      }
    },

  /** How many cases the selected team has for the filter. */
  countCases:
    (): Command<Promise<number>> =>
    async (_dispatch, getState, { APIcall }) => {
      const { parameters, qvrFilter } = getQvrFilterFromCasesFilter(getState());
      const filter = { ...parameters, qvr_filters: qvrFilter.asQueryString(), ...WITH_EVERYTHING };
      const url = apiEndpoints.genPath('task.tasks');
      const options = { url, query: { ...filter, limit: 1 }, token: true, preventShowError: true };
      return (await fetchList<Task>(APIcall, options)).count ?? 0;
    },

  loadApprovalFeed:
    (reset: Start = false, limit = 30): Command<Loaded> =>
    async (dispatch, getState, { APIcall }) => {
      const state = getState();
      if (!reset && isComplete(state, listApprovalsUpTo)) return [];
      const next = reset ? undefined : findNextPage(state, listApprovalsUpTo);
      const { otherQueryParameters, qvrFilter } = getQvrFilterFromApprovalFilter(state);
      const filter = { qvr_filters: qvrFilter.asQueryString(), limit, ...otherQueryParameters };
      dispatch(caseActions.loadApprovalFeedStart());
      try {
        const answer = await feedLoads.begin(
          APIcall.get<ListAnswer<Task>>({
            url: next ?? apiEndpoints.genPath('task.tasks'),
            query: next ? { limit } : filter,
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const page = readList(answer);
        const { tasks, pagination } = readPage(
          page,
          listApprovalsUpTo,
          next ? state : null,
          getState(),
        );
        dispatch(caseActions.loadApprovalFeedSuccess(tasks, pagination, reset !== false));
        if (reset) dispatch(removeGone(listApprovalsBefore, state, page));
        return tasks;
      } catch (error) {
        dispatch(caseActions.loadApprovalFeedFailure(describeFailure(error)));
        throw error;
      }
    },

  /**
   * Reads a task with all that is known of it, and puts it into the store. "quietly": for a page that says itself why it
   * has nothing to show.
   */
  loadCaseTask:
    (taskId: number, how?: 'quietly'): Command<Promise<Task>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!taskId) throw new Error('No taskId');
      const hasSessionEnded = watchSession();
      const told = how && ({ preventShowError: true, preventKickOut: 403 } as const);
      dispatch(caseActions.loadCaseTaskStart(taskId));
      const more = { show_related_tellwyn_responses: true };
      const task = await dispatch(fetchTask(taskId, more, told));
      // People needn't wait for the team.
      dispatch(caseActions.loadCaseTaskSuccess(taskId, task));
      if (task.type === TASK_TYPES.APPROVAL_MANAGER) return task;
      const serviceTeamID = task.service_team?.id;
      if (!serviceTeamID) {
        console.warn('The task doesnt belong to a service team');
        return task;
      }
      let members: ServiceTeam['team_members'];
      try {
        const { body } = await APIcall.get<ServiceTeam>({
          url: apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID }),
          token: true,
          ...told,
          // Somebody who decides on an approval may not know the team, and stays here all the same.
          preventKickOut: true,
        });
        members = body.team_members;
      } catch (error) {
        // Whoever says itself what is missing has the task to show.
        if (!how) throw error;
      } finally {
        // Meanwhile the task may have changed, or have gone. A list that starts over has only let it fall.
        if (!hasSessionEnded() && !getState().cases.goneTaskIds.includes(taskId)) {
          const current = selectEntity(getState(), 'tasks', taskId) ?? task;
          dispatch(caseActions.loadCaseTaskSuccess(taskId, current, members));
        }
      }
      return task;
    },

  /** Reads a task for its caller alone, such as the parent of another. Whoever is refused it (403) stays. */
  loadTask:
    (taskId: number, preventShowError = false): Command<Promise<Task>> =>
    async (dispatch) => {
      if (!taskId) throw new Error('No taskId');
      return dispatch(fetchTask(taskId, {}, { preventShowError, preventKickOut: 403 }));
    },

  /** The task that an order has created; nothing when there is none. */
  loadCatalogSubtask:
    (eid: string): Command<Promise<Task | undefined>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const answer = await fetchList<Task>(APIcall, {
        url: apiEndpoints.genPath('task.tasks'),
        query: { qvr_filters: `eid__EQ=${eid}`, ...WITH_EVERYTHING },
        token: true,
      });
      return answer.results[0];
    },
};

function fetchTask(
  taskPK: number,
  more: Query = {},
  options?: Pick<ApiCallOptions, 'preventKickOut' | 'preventShowError'>,
): Command<Promise<Task>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('task.tasks.instance', { taskPK });
    const query = { check_conditions: true, ...WITH_CLOSED, show_purchase_reqs: true, ...more };
    const hasSessionEnded = watchSession();
    const answer = await APIcall.get<Task>({ url, query, token: true, ...options });
    if (hasSessionEnded()) throw new Error('The session has ended.');
    return readRecord(answer);
  };
}

/** What stood in the list when it was asked for, and is not in the answer as far as that goes, has left it unheard. */
function removeGone(
  listBefore: (state: RootState, last?: Task) => readonly Task[],
  before: RootState,
  { next, results }: ListAnswer<Task>,
): Command {
  return (dispatch, getState) => {
    const state = getState();
    const listed = listBefore(state, next ? results.at(-1) : undefined);
    const answered = new Set(results.map(({ id }) => id));
    for (const task of listed) {
      const { id } = task;
      const isUntouched = task === selectEntity(before, 'tasks', id);
      if (isUntouched && !answered.has(id)) dispatch(caseActions.deleteCase(id));
    }
  };
}

/** What is new in a page, and where the list goes on. A further page needs the state in which it was asked for. */
function readPage(
  { next, previous, results }: ListAnswer<Task>,
  listUpTo: ListUpTo,
  start: RootState | null,
  state: RootState,
): { readonly tasks: readonly Task[]; readonly pagination: CasePagination } {
  // What has left since the page was asked for doesn't come back with it.
  const tasks = results.filter(({ id }) => !state.cases.goneTaskIds.includes(id));
  if (start) {
    const { pagination } = start.cases;
    // Where tasks have left while a page was on its way, it may have passed over as many: it is asked for again.
    const isDoubtful = countLeft(state, pagination) > countLeft(start, pagination);
    if (isDoubtful) return { tasks, pagination };
  }
  const pagination = { next, prev: previous };
  const last = results.at(-1);
  const answered = putRecords<Task>(EMPTY_TABLE, results);
  const asAnswered = { ...state, entities: { ...state.entities, tasks: answered } };
  const held = last && [...(start ? listUpTo(state, last) : []), ...listUpTo(asAnswered, last)];
  pages.set(pagination, { listUpTo, last, heldIds: new Set(held?.map(({ id }) => id)) });
  return { tasks, pagination };
}

function isComplete({ cases: { pagination } }: RootState, listUpTo: ListUpTo): boolean {
  return !pagination.next && pages.get(pagination)?.listUpTo === listUpTo;
}

/** Moved up by the tasks that stand before it no more. Nothing when the last page was one of the other list. */
function findNextPage(state: RootState, listUpTo: ListUpTo): string | undefined {
  const { pagination } = state.cases;
  if (!pagination.next) return undefined;
  const page = pages.get(pagination);
  if (page && page.listUpTo !== listUpTo) return undefined;
  return moveNextPage(pagination.next, countLeft(state, pagination));
}

/** Tasks that stood in the list up to the end of a page, and do so no more. */
function countLeft(state: RootState, pagination: CasePagination): number {
  const page = pages.get(pagination);
  if (!page?.last) return 0;
  const { heldIds, last, listUpTo } = page;
  return heldIds.size - listUpTo(state, last).filter(({ id }) => heldIds.has(id)).length;
}
