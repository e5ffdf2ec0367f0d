import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { EndpointKey } from '#/backend/endpoints/endpointTable';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse, Query } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import type { Task } from './records';

/** Answers leave out a purchase request otherwise. */
const WITH_PURCHASES = { show_purchase_reqs: true };

type TaskEndpoint = Extract<EndpointKey, `task.tasks.instance.${string}`>;

/** Asks for something about a task. */
export function postToTask(
  endpoint: TaskEndpoint,
  taskPK: number,
  data: object,
  query?: Query,
): Command<Promise<HttpResponse<Task>>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (!taskPK) throw new Error('No taskId');
    const url = apiEndpoints.genPath(endpoint, { taskPK });
    return forChanges(APIcall).post<Task>({ url, data, query, token: true });
  };
}

/** Asks for one change of a task, and gives back the changed task. */
export function changeTask(...change: Parameters<typeof postToTask>): Command<Promise<Task>> {
  return async (dispatch) => dispatch(readTask(change[1], await dispatch(postToTask(...change))));
}

export function patchTask(taskPK: number, data: object): Command<Promise<Task>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (!taskPK) throw new Error('No taskId');
    const url = apiEndpoints.genPath('task.tasks.instance', { taskPK });
    const call = { url, data, query: WITH_PURCHASES, token: true };
    return dispatch(readTask(taskPK, await forChanges(APIcall).patch<Task>(call)));
  };
}

function readTask(taskPK: number, answer: HttpResponse<Task>): Command<Promise<Task>> {
  return (_dispatch, getState, { APIcall }) =>
    readChanged(APIcall, answer, {
      url: apiEndpoints.genPath('task.tasks.instance', { taskPK }),
      query: WITH_PURCHASES,
      known: () => selectEntity(getState(), 'tasks', taskPK),
    });
}

export function createTask(data: Partial<Task>): Command<Promise<Task>> {
  return (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('task.tasks');
    return createOnce({
      url,
      data,
      // What nobody has said the server may decide.
      rewritten: (['category', 'location', 'owner'] as const).filter((it) => !data[it]),
      create: async () =>
        readRecord(await forChanges(APIcall).post<Task>({ url, data, token: true })),
      find: async (isOurs) => {
        const query = {
          ...WITH_PURCHASES,
          order_by: '-sys_date_created',
          ...(data.author && { qvr_filters: `author__EQ=${data.author}` }),
        };
        const { results } = await fetchList<Task>(APIcall, { url, query, token: true });
        return results.find(isOurs);
      },
    });
  };
}

/** Without an owner the task belongs to nobody. */
export function requestChangeOwner(taskId: number, owner: number | null): Command<Promise<Task>> {
  const data = { owner, ...WITH_PURCHASES };
  return changeTask('task.tasks.instance.changeOwner', taskId, data, WITH_PURCHASES);
}

export function requestChangeTeam(taskId: number, serviceTeam: number): Command<Promise<Task>> {
  const data = { service_team: serviceTeam };
  return changeTask('task.tasks.instance.changeTeam', taskId, data, WITH_PURCHASES);
}

export function requestChangeStatus(
  taskId: number,
  status: string,
  qvrFilters: string | null = null,
): Command<Promise<Task>> {
  const query = { qvrFilters, ...WITH_PURCHASES };
  return changeTask('task.tasks.instance.changeStatus', taskId, { status }, query);
}
