import { formatMessage } from '#/i18n/formatMessage';
import type { HttpResponse, ListAnswer } from './httpTypes';

/**
 * The page of a list that the server has answered. Throws, in words for people, where none came. A record that is null
 * would take the whole page with it.
 */
export function readList<Item>({ body }: HttpResponse<ListAnswer<Item>>): ListAnswer<Item> {
  const answer: Partial<ListAnswer<Item>> | null | undefined = body;
  if (Array.isArray(answer?.results)) return { ...body, results: leaveOutNulls(answer.results) };
  throw new Error(formatMessage({ id: 'ui.people.list_failed' }));
}

export function leaveOutNulls<Item>(rows: readonly Item[]): readonly Item[] {
  return rows.includes(null as Item) ? rows.filter((row) => row !== null) : rows;
}
