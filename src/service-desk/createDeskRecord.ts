import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';

type Endpoint =
  | 'qvrCaseMgmt.conditions'
  | 'qvrCaseMgmt.serviceDepartment'
  | 'qvrCaseMgmt.serviceTeam'
  | 'task.categories'
  | 'task.taskSubStatus';

/**
 * Creates a part of the service desk, once though the answer gets lost: but for what is `rewritten`, it then holds what was
 * sent. The caller tells of a failure.
 */
export function createDeskRecord<Row extends { readonly id: number }>(
  endpoint: Endpoint,
  data: object,
  rewritten?: readonly string[],
): Command<Promise<Row>> {
  return (_dispatch, _getState, { APIcall }) => {
    const call = { url: apiEndpoints.genPath(endpoint), token: true, preventShowError: true };
    return createOnce<Row>({
      url: call.url,
      data,
      rewritten,
      create: async () => readRecord(await forChanges(APIcall).post<Row>({ ...call, data })),
      find: async (isOurs) => {
        // Not all kinds say when they were made. The newest have the highest ids.
        const query = { limit: 24, order_by: '-id' };
        const { results } = await fetchList<Row>(APIcall, { ...call, query });
        return results.find(isOurs);
      },
    });
  };
}
