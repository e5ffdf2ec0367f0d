import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { usersThunks } from '../users/userCommands';
import type { CandidateSource } from './userScopes';

/** The service team for whose case somebody is picked. */
export interface PickerServiceTeam {
  readonly id?: number;
  readonly name: string;
  readonly service_department?: { readonly id: number } | null;
}

interface CandidatesPage {
  readonly source: Exclude<CandidateSource, 'buildings'>;
  readonly serviceTeam: PickerServiceTeam | null | undefined;
  /** Counted from 1, which begins the list anew. */
  readonly page: number;
}

const PAGE_SIZE = 24;

/** Loads people into `usersAdmin.usersList`, those who fit `usersAdmin.searchTerm`. */
export function loadCandidates({
  source,
  serviceTeam,
  page,
}: CandidatesPage): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const request = {
      userID: getCurrentUserId(getState()) ?? undefined,
      limit: PAGE_SIZE,
      offset: PAGE_SIZE * (page - 1),
      orderBy: 'last_name',
      concate: true,
      resetUsersList: page === 1,
    };
    switch (source) {
      case 'everybody':
      case 'favorites':
      case 'ownTeam':
        return dispatch(
          usersThunks.searchTermWithFilters({
            ...request,
            filterByFavorites: source === 'favorites',
            filterByTeam: source === 'ownTeam',
          }),
        );
      case 'employees':
        return dispatch(
          usersThunks.searchTermForCases({
            ...request,
            userID: undefined,
            typeSearch: 'forSubscriberAllEmployees',
          }),
        );
      default:
        return dispatch(
          usersThunks.searchTermForCases({
            ...request,
            typeSearch: source,
            serviceTeam,
            serviceDepartmentID: serviceTeam?.service_department?.id,
          }),
        );
    }
  };
}
