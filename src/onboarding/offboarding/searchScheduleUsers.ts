import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { escapeTerm } from '../progressRequests';

/** People by their first or last name, as a drop-down offers them; some of them where nobody has typed anything. */
export function searchScheduleUsers(
  words: string,
): Command<Promise<{ readonly value: number; readonly text: string }[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const term = escapeTerm(words);
    const { results } = await fetchList<User>(APIcall, {
      url: apiEndpoints.genPath('qvrUser.users'),
      query: words
        ? { searchTerm: words, qvr_filters: `first_name__IC=${term}&ORlast_name__IC=${term}` }
        : { qvr_filters: '' },
      token: true,
      preventShowError: true,
    });
    return results.map(({ id, full_name: name }) => ({ value: Number(id), text: name ?? '' }));
  };
}
