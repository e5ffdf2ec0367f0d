import type { CommandCallOptions, ApiClient, ListAnswer } from './httpTypes';
import { readList } from './readList';

/**
 * One page of a list: `const { count, results } = await fetchList<Team>(APIcall, { url, query, token: true });`
 * `fetchWholeList` beside it brings all pages.
 */
export async function fetchList<Item>(
  APIcall: Pick<ApiClient, 'get'>,
  options: CommandCallOptions,
): Promise<ListAnswer<Item>> {
  return readList(await APIcall.get<ListAnswer<Item>>(options));
}
