/*
 * Turns what is typed into a drop-down, and the ids that it already holds, into options with a
 * number as value and a name as text. Both handlers go through the store, and stay the same until
 * the dispatcher or the group changes.
 */
import { useMemo } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { searchActions } from '#/search/searchActions';
import { searchThunks } from '#/search/searchCommands';
import { formatUserName } from '../names/formatUserName';
import { lookUpPeople } from '../users/lookUpPeople';

/**
 * Finds people for a drop-down that holds an id, or only those of one group:
 * `<SearchDropdown {...usePersonSearch()} value={lead} onChange={setLead} />`.
 */
export function usePersonSearch(groupId?: string) {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      wait: 300,
      onSearch: async (words: string) => {
        // The search command is given only the group, not the words, so these have to stand in the
        // store before it is dispatched.
        dispatch(searchActions.setUserSearchInput(words));
        const found = await dispatch(searchThunks.searchUsers(groupId));
        return (found ?? []).map(({ pk, email, nickname, last_name }) => ({
          value: Number(pk),
          text: formatUserName({ nickname, last_name }),
          description: email ?? undefined,
        }));
      },
      onLookUp: async (ids: readonly number[]) => {
        const people = await dispatch(lookUpPeople(ids));
        return people.map((person) => ({ value: person.id, text: formatUserName(person) }));
      },
    }),
    [dispatch, groupId],
  );
}
