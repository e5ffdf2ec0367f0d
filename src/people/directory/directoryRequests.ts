import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { getCurrentUser } from '#/core/users/currentUser';
import { isAuthorizedAssignment } from '#/core/users/assignmentHelpers';
import type { User } from '#/core/users/records';
import type { UserFilterKey } from '../records';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';

export interface DirectoryList {
  readonly filterBy: UserFilterKey;
  readonly sortBy: string;
}

type People = ListAnswer<User>;

/** The first people of a list. Whoever asks for them, or for a letter, says itself why nobody came. */
export function requestDirectoryList(list: DirectoryList): Command<Promise<People>> {
  return requestPart(list);
}

/** The people from a letter on, with the links to those before and after them. */
export function requestDirectoryLetter(
  list: DirectoryList,
  letter: string,
): Command<Promise<People>> {
  return async (dispatch) => {
    const name = list.sortBy === DIRECTORY_SORT_ORDERS.FIRST_NAME ? 'nickname' : 'last_name';
    const before = new FilterQueryBuilder().lessThan(name, letter);
    const { count } = await dispatch(requestPart(list, { filter: before, limit: 1 }));
    const people = await dispatch(requestPart(list, { offset: count || undefined }));
    const isPastTheEnd = people.results.length === 0 && people.previous;
    return isPastTheEnd ? dispatch(requestDirectoryPage(isPastTheEnd, true)) : people;
  };
}

/** The people behind a link of an earlier answer. */
export function requestDirectoryPage(
  link: string,
  preventShowError = false,
): Command<Promise<People>> {
  return async (_dispatch, _getState, { APIcall }) =>
    readList(await APIcall.get<People>({ url: link, token: true, preventShowError }));
}

interface Part {
  readonly filter?: FilterQueryBuilder;
  readonly limit?: number;
  readonly offset?: number;
}

function requestPart(
  { filterBy, sortBy }: DirectoryList,
  { filter = new FilterQueryBuilder(), ...part }: Part = {},
): Command<Promise<People>> {
  return async (_dispatch, getState, { APIcall }) => {
    const viewer = getCurrentUser(getState());
    if (filterBy === 'NEW_HIRES') {
      filter.differentTo('user_state', 'MANAGER_CONFIRMED').differentTo('id', viewer?.id ?? 0);
    }
    const answer = await APIcall.get<People>({
      url: getListAddress(filterBy, viewer),
      query: {
        order_by: sortBy,
        qvr_filters: encodeURI(filter.asQueryString()) || undefined,
        ...part,
      },
      token: true,
      preventShowError: true,
    });
    return readList(answer);
  };
}

function getListAddress(filterBy: UserFilterKey, viewer: User | undefined): string {
  const userID = viewer?.id ?? 0;
  if (filterBy === 'MY_FAVORITES') {
    return apiEndpoints.genPath('qvrUser.users.instance.favorites', { userID });
  }
  const isEverybody =
    filterBy === 'ALL' ||
    (filterBy === 'NEW_HIRES' && isAuthorizedAssignment({ currentUser: viewer }));
  return isEverybody
    ? apiEndpoints.genPath('qvrUser.users')
    : apiEndpoints.genPath('qvrUser.users.instance.team', { userID });
}
