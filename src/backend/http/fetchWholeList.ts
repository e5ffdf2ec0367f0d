import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import type { CommandCallOptions, ApiClient, ListAnswer } from './httpTypes';
import { readList } from './readList';

interface FirstPage extends Omit<CommandCallOptions, 'url' | 'success' | 'error'> {
  readonly url: string;
}

/** Their links go on with the size of the first page, which may be small. */
const LARGE_PAGE = '1000';

/** A server that always names one more page would keep us for ever. */
const MOST_PAGES = 1000;

/**
 * All records of a list that is needed whole, page after page. The call is that of the first page:
 *
 *     const teams = await fetchWholeList<Team>(APIcall, { url, query: { limit: 100 }, token: true });
 *     if (teams === 'dropped') return;
 *
 * When one page fails, all of it does. It gives 'dropped' once its signal is aborted or the person has signed out.
 */
export function fetchWholeList<Item>(
  APIcall: Pick<ApiClient, 'get'>,
  { signal, ...firstPage }: FirstPage & { readonly signal?: AbortSignal },
): Promise<readonly Item[] | 'dropped'> {
  const hasSessionEnded = watchSession();
  const isDropped = () => signal?.aborted === true || hasSessionEnded();
  return unlessDropped(followPages<Item>(APIcall, firstPage, isDropped), isDropped);
}

async function followPages<Item>(
  APIcall: Pick<ApiClient, 'get'>,
  firstPage: FirstPage,
  isDropped: () => boolean,
): Promise<readonly Item[]> {
  const items: Item[] = [];
  const links = new Set<string>();
  let page = firstPage;
  while (!isDropped()) {
    const { next, results } = readList(await APIcall.get<ListAnswer<Item>>(page));
    items.push(...results);
    if (!next) break;
    const url = followLink(next, firstPage.url);
    if (links.has(url) || links.size === MOST_PAGES) throw new Error('This list has no end.');
    links.add(url);
    // The link holds the query already.
    page = { ...firstPage, url, query: undefined };
  }
  return items;
}

/** A server behind a proxy may name a host that only it knows. The list goes on where it began; nobody else gets the token. */
function followLink(link: string, listUrl: string): string {
  const { pathname, search } = new URL(link, listUrl);
  const query = search.replace(/([?&]limit=)\d{1,3}(?!\d)/, `$1${LARGE_PAGE}`);
  return new URL(listUrl).origin + pathname + query;
}
