import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { EndpointKey } from '#/backend/endpoints/endpointTable';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { Task } from './records';

/** Answers leave out a purchase request otherwise. */
const WITH_PURCHASES = { show_purchase_reqs: true };

type TaskEndpoint = Extract<EndpointKey, `task.tasks.instance.${string}`>;

/** Asks for one change of a task. The answer is the changed task. */
export function postToTask(
  endpoint: TaskEndpoint,
  taskPK: number,
  data: object,
  query?: Query,
): Command<Promise<Task>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (!taskPK) throw new Error('No taskId');
    const url = apiEndpoints.genPath(endpoint, { taskPK });
    return (await forChanges(APIcall).post<Task>({ url, data, query, token: true })).body;
  };
}

export function patchTask(taskPK: number, data: object): Command<Promise<Task>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (!taskPK) throw new Error('No taskId');
    const url = apiEndpoints.genPath('task.tasks.instance', { taskPK });
    return (
      await forChanges(APIcall).patch<Task>({ url, data, query: WITH_PURCHASES, token: true })
    ).body;
  };
}

export function createTask(data: Partial<Task>): Command<Promise<Task>> {
  return (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('task.tasks');
    return createOnce({
      data,
      create: async () => (await forChanges(APIcall).post<Task>({ url, data, token: true })).body,
      find: async (isNew) => {
        const query = {
          ...WITH_PURCHASES,
          order_by: '-sys_date_created',
          ...(data.author && { qvr_filters: `author__EQ=${data.author}` }),
        };
        const { results } = await fetchList<Task>(APIcall, { url, query, token: true });
        return results.find(
          (task) =>
            isNew(task) &&
            task.title === data.title &&
            (task.parent ?? null) === (data.parent ?? null),
        );
      },
    });
  };
}

/** Without an owner the task belongs to nobody. */
export function requestChangeOwner(taskId: number, owner: number | null): Command<Promise<Task>> {
  const data = { owner, ...WITH_PURCHASES };
  return postToTask('task.tasks.instance.changeOwner', taskId, data, WITH_PURCHASES);
}

export function requestChangeTeam(taskId: number, serviceTeam: number): Command<Promise<Task>> {
  const data = { service_team: serviceTeam };
  return postToTask('task.tasks.instance.changeTeam', taskId, data, WITH_PURCHASES);
}

export function requestChangeStatus(
  taskId: number,
  status: string,
  qvrFilters: string | null = null,
): Command<Promise<Task>> {
  const query = { qvrFilters, ...WITH_PURCHASES };
  return postToTask('task.tasks.instance.changeStatus', taskId, { status }, query);
}
