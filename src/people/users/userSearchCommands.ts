import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { User } from '#/core/users/records';
import { userEntityActions } from './userEntityActions';

interface SearchPage {
  readonly limit?: number;
  readonly offset?: number;
  readonly orderBy?: string;
  readonly resetUsersList?: boolean;
  /** Adds to the people found so far. */
  readonly concate?: boolean;
}

interface UserSearch extends SearchPage {
  readonly url: string;
  readonly filter: FilterQueryBuilder;
  readonly includeHidden?: boolean;
  readonly isMeant?: (user: User) => boolean;
}

export type CaseSearchType =
  | 'forSubscriberAllEmployees'
  | 'forCasesTeam'
  | 'forCasesDepartment'
  | 'forAllAgent';

interface CaseSearch extends SearchPage {
  /** Left out of a search among all employees. */
  readonly userID?: number;
  readonly typeSearch?: CaseSearchType;
  readonly isOnlyActiveUsers?: boolean;
  /** The team that the case views have selected, else the default one. */
  readonly serviceTeam?: { readonly id?: number; readonly name: string } | null;
  /** The department of the selected team. */
  readonly serviceDepartmentID?: number | null;
}

/** All searches fill the same list. */
const foundUsers = new NewestLoad();

/** The searches look for `usersAdmin.searchTerm`: set it first, with `setSearchUsersTerm`. */
export const userSearchThunks = {
  /** Everybody, one person's team, or one person's favourites. */
  searchTermWithFilters:
    ({
      userID,
      filterByTeam,
      filterByFavorites,
      getHideFromDirectory = false,
      ...page
    }: SearchPage & {
      readonly userID?: number;
      readonly filterByTeam?: boolean;
      readonly filterByFavorites?: boolean;
      readonly getHideFromDirectory?: boolean;
    } = {}): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { searchTerm } = getState().usersAdmin;
      const filter = new FilterQueryBuilder();
      addUserNameSearchTerms(filter, searchTerm);
      filter.or().contains('email', searchTerm);
      if (getHideFromDirectory) filter.isTrue('hidden_user');
      dispatch(userEntityActions.addUsersEntitiesStart());
      const url = findPeopleUrl(userID, { filterByTeam, filterByFavorites });
      await dispatch(findUsers({ ...page, url, filter, includeHidden: getHideFromDirectory }));
    },

  /** By title, sign-in name and e-mail address. */
  searchTerm:
    ({
      getHideFromDirectory = false,
      getInactiveUsers = false,
      ...page
    }: SearchPage & {
      readonly getHideFromDirectory?: boolean;
      readonly getInactiveUsers?: boolean;
    } = {}): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { searchTerm } = getState().usersAdmin;
      const isInactive = getInactiveUsers && !getHideFromDirectory;
      const filter = new FilterQueryBuilder().contains('title', searchTerm).or();
      filter.contains('username', searchTerm).or().contains('email', searchTerm);
      if (isInactive) filter.isFalse('is_active');
      else filter.isTrue('is_active');
      if (getHideFromDirectory) filter.isTrue('qvr_dict.confidential_hire');
      const url = apiEndpoints.genPath('qvrUser.users');
      const includeHidden = getHideFromDirectory || isInactive;
      await dispatch(findUsers({ ...page, url, filter, includeHidden }));
    },

  /** Whom a case can be given to, or who can follow it. */
  searchTermForCases:
    (search: CaseSearch): Command<Promise<void>> =>
    async (dispatch, getState) => {
      if (search.resetUsersList) dispatch(userEntityActions.resetUsersList());
      dispatch(userEntityActions.addUsersEntitiesStart());
      await dispatch(
        findUsers({
          ...search,
          url: findCasePeopleUrl(search),
          filter: createCaseFilter(search, getState().usersAdmin.searchTerm),
          isMeant: (user) => isMeantForCase(user, search),
        }),
      );
    },
};

/** Two words are a first and a last name; of three and more, each may be either, or part of the title. */
export function addUserNameSearchTerms(filter: FilterQueryBuilder, text: string): void {
  const [first = '', second, ...more] = text.split(' ');
  if (second && more.length === 0) {
    filter.contains('first_name', first).contains('last_name', second);
    filter.or().contains('title', text);
  } else if (second) {
    // An empty word would match everybody.
    for (const word of [first, second, ...more].filter(Boolean)) {
      filter.or().contains('first_name', word).or().contains('last_name', word);
      filter.or().contains('title', word);
    }
  } else {
    filter.contains('first_name', text).or().contains('title', text);
  }
}

function findUsers({
  url,
  filter,
  limit = 24,
  offset,
  orderBy,
  includeHidden,
  isMeant = () => true,
  resetUsersList,
  concate,
}: UserSearch): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const request = APIcall.get<ListAnswer<User>>({
      url,
      query: {
        qvr_filters: filter.asQueryString(),
        hidden_user: includeHidden || undefined,
        offset: offset || undefined,
        limit: limit || undefined,
        order_by: orderBy,
      },
      token: true,
    });
    const isFurtherPage = concate && offset;
    try {
      const answer = await (isFurtherPage ? foundUsers.add(request) : foundUsers.begin(request));
      if (answer === 'dropped') return;
      const { count, next, results } = readList(answer);
      const users = results.filter(isMeant);
      dispatch(
        userEntityActions.addUsersEntitiesSuccess({ concate, count, next, resetUsersList, users }),
      );
    } catch (error) {
      dispatch(userEntityActions.addUsersEntitiesFail());
      throw error;
    }
  };
}

function findPeopleUrl(
  userID: number | undefined,
  by: { readonly filterByTeam?: boolean; readonly filterByFavorites?: boolean },
): string {
  if (userID && by.filterByTeam)
    return apiEndpoints.genPath('qvrUser.users.instance.team', { userID });
  if (userID && by.filterByFavorites) {
    return apiEndpoints.genPath('qvrUser.users.instance.favorites', { userID });
  }
  return apiEndpoints.genPath('qvrUser.users');
}

function findCasePeopleUrl({ typeSearch, serviceDepartmentID }: CaseSearch): string {
  if (typeSearch === 'forSubscriberAllEmployees') return apiEndpoints.genPath('qvrUser.users');
  if (typeSearch === 'forCasesDepartment' && serviceDepartmentID) {
    return apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance.members', {
      serviceDepartmentID,
    });
  }
  return apiEndpoints.genPath('qvrUser.users.serviceAgents');
}

function createCaseFilter(search: CaseSearch, text: string): FilterQueryBuilder {
  const { typeSearch, userID, serviceTeam } = search;
  const filter = new FilterQueryBuilder();
  if (text && (serviceTeam || typeSearch !== 'forCasesTeam')) {
    addUserNameSearchTerms(filter, text);
    filter.or().contains('email', text);
  }
  if (serviceTeam && isForTeam(search)) {
    filter.equalTo('join_service_teams.name', serviceTeam.name);
  }
  if (isForActive(search)) filter.isTrue('is_active');
  const isAmongAll = typeSearch === 'forSubscriberAllEmployees';
  return isAmongAll && userID ? filter.differentTo('id', userID) : filter;
}

function isForTeam({ typeSearch }: CaseSearch): boolean {
  return !typeSearch || typeSearch === 'forCasesTeam';
}

function isForActive({ typeSearch, isOnlyActiveUsers = true }: CaseSearch): boolean {
  if (typeSearch === 'forSubscriberAllEmployees') return true;
  return isOnlyActiveUsers && (typeSearch === 'forCasesTeam' || typeSearch === 'forAllAgent');
}

/** Of alternatives, the server counts a condition for the last one alone: it finds others by their names. */
function isMeantForCase(user: User, search: CaseSearch): boolean {
  if (isForActive(search) && user.is_active === false) return false;
  if (search.typeSearch === 'forSubscriberAllEmployees') return user.id !== search.userID;
  const departments = user.service_departments ?? [];
  const teamID = isForTeam(search) ? search.serviceTeam?.id : undefined;
  if (!teamID) return departments.length > 0;
  return departments.some(
    ({ service_teams: teams }) => !teams || teams.some(({ id }) => id === teamID),
  );
}
