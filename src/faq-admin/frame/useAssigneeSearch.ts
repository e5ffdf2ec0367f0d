import { useMemo } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { formatUserName } from '#/people/names/formatUserName';
import { lookUpPeople } from '#/people/users/lookUpPeople';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

const FIELDS = ['email', 'first_name', 'last_name', 'nickname'];

/** Finds who can look after questions: `<SearchDropdown {...useAssigneeSearch()} value={id} onChange={setId} />`. */
export function useAssigneeSearch() {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      wait: 400,
      hasFirstOptions: true,
      onSearch: (words: string) => dispatch(findAssignees(words)),
      onLookUp: async (ids: readonly unknown[]) =>
        (await dispatch(lookUpPeople(ids))).map(toOption),
    }),
    [dispatch],
  );
}

function findAssignees(text: string): Command<Promise<readonly DropdownOption<number>[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const filter = new FilterQueryBuilder();
    for (const word of text.split(' ').filter(Boolean)) {
      for (const field of FIELDS) filter.or().contains(field, word);
    }
    const answer = await fetchList<User>(APIcall, {
      url: apiEndpoints.genPath('qvrUser.users'),
      query: { qvr_filters: filter.isTrue('is_active').asQueryString(), limit: 30 },
      token: true,
      preventShowError: true,
    });
    // The filter holds for the last of its alternatives alone.
    return answer.results.filter(({ is_active: isActive }) => isActive !== false).map(toOption);
  };
}

function toOption(user: User): DropdownOption<number> {
  return { value: user.id, text: formatUserName(user), description: user.email ?? undefined };
}
