import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import { leaveOutNulls } from '#/backend/http/readList';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { RequestInstance } from '../authentication/createRequestInstance';

type Row = Readonly<Record<string, unknown>>;

/** As many as are looked through. */
const NEWEST = 25;

/** Looks among a list's newest records for the one that was sent, with its lists and objects. */
export async function findCreated(
  request: RequestInstance,
  url: string,
  sent: object,
  isOurs: (row: Row) => boolean,
): Promise<Row | undefined> {
  const nested = Object.entries(sent).filter(([, value]) => value instanceof Object);
  const isSame = (row: Row) =>
    isOurs(row) && nested.every(([name, value]) => areValuesEqual(row[name], value));
  const read = async (params: Query) => {
    const { data } = await request<Partial<ListAnswer<Row>> | null>({ url, params });
    return { count: data?.count ?? 0, rows: leaveOutNulls(data?.results ?? []) };
  };

  const order = { order_by: '-sys_date_created', limit: NEWEST };
  const { count, rows } = await read(order);
  const found = rows.find(isSame);
  if (found || count <= NEWEST || rows[0]?.['sys_date_created'] !== undefined) return found;
  // A list without dates has its newest records at its end.
  const end = await read({ ...order, offset: count - NEWEST });
  return end.rows.find(isSame);
}
