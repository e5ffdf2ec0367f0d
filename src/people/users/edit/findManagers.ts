import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { lookUpPeople } from '../lookUpPeople';

type Options = readonly DropdownOption<unknown>[];

/** One or two letters fit too many people. */
const FEWEST_LETTERS = 3;

/** People by first or last name, without the person who gets the manager. */
export function findManagers(userID: number, words: string): Command<Promise<Options>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (words.length < FEWEST_LETTERS) return [];
    const filter = new FilterQueryBuilder();
    filter.contains('first_name', words).differentTo('id', userID).or();
    filter.contains('last_name', words).differentTo('id', userID);
    const answer = await fetchList<User>(APIcall, {
      url: apiEndpoints.genPath('qvrUser.users'),
      query: { qvr_filters: filter.asQueryString() },
      token: true,
      preventShowError: true,
    });
    return answer.results.map(toOption);
  };
}

export function nameManagers(ids: readonly unknown[]): Command<Promise<Options>> {
  return async (dispatch) => (await dispatch(lookUpPeople(ids))).map(toOption);
}

function toOption({ id, full_name: name, title }: User): DropdownOption<unknown> {
  return { value: id, text: name ?? '', description: title ?? undefined };
}
