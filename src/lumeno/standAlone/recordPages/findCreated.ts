import type { ListAnswer } from '#/backend/http/httpTypes';
import { leaveOutNulls } from '#/backend/http/readList';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { RequestInstance } from '../authentication/createRequestInstance';

type Row = Readonly<Record<string, unknown>>;

/** Looks among a list's newest records for one with all that was sent. */
export async function findCreated(
  request: RequestInstance,
  url: string,
  sent: object,
  isNew: (row: Row) => boolean,
): Promise<Row | undefined> {
  const params = { order_by: '-sys_date_created', limit: 25 };
  const { data } = await request<Partial<ListAnswer<Row>> | null>({ url, params });
  const filled = Object.entries(sent).filter(([, value]) => value != null && value !== '');
  return leaveOutNulls(data?.results ?? []).find(
    (row) => isNew(row) && filled.every(([name, value]) => areValuesEqual(row[name], value)),
  );
}
