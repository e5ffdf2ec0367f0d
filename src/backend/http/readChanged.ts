import { passOver } from '#/core/store/passOver';
import { forExtras } from './forExtras';
import type { ApiClient, CommandCallOptions, HttpResponse } from './httpTypes';

interface Reading<Row> extends Pick<
  Partial<CommandCallOptions>,
  'isExternalAPI' | 'query' | 'token'
> {
  /** Where the record stands; else where the change went. */
  readonly url?: string;
  /** For a record whose address only the answer would have told. */
  readonly find?: () => Promise<Row | null | undefined>;
  /** A field that every record of its kind has. */
  readonly key?: keyof Row | 'id';
  /** What the store has of it. */
  readonly known?: () => Partial<Row> | null | undefined;
  /** What its fields hold now, where a PUT or PATCH hasn't sent just that. */
  readonly changes?: object;
}

/**
 * The record as a change has left it: `readChanged(APIcall, await forChanges(APIcall).patch<Task>(call), { known })`. Where
 * the server has confirmed it without a word, the record is read, once and quietly. Should that fail, the change holds all
 * the same: what was sent is laid over what is `known`.
 */
export async function readChanged<Row extends object>(
  APIcall: Pick<ApiClient, 'get'>,
  { body, req }: HttpResponse<Row>,
  { find, key = 'id', known, changes = getSentFields(req), ...place }: Reading<Row> = {},
): Promise<Row> {
  const isRecord = (answer: Row | null | undefined): answer is Row =>
    answer?.[key as keyof Row] !== undefined;
  if (isRecord(body)) return body;
  const call = { url: req.url, token: true, preventShowError: true, ...place };
  const read = find ?? (async () => (await forExtras(APIcall).get<Row>(call)).body);
  const stored = await read().catch(passOver);
  if (isRecord(stored)) return stored;
  // What is undefined was never sent.
  const sent = Object.entries(changes).filter(([, value]) => value !== undefined);
  return { ...known?.(), ...Object.fromEntries(sent) } as Row;
}

/** A POST says what to do, and seldom what the record holds. */
function getSentFields({ method, data }: HttpResponse['req']): object {
  return (method === 'PUT' || method === 'PATCH') && data ? data : {};
}
