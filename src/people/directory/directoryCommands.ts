import { readFailure } from '#/backend/http/describeFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { signInThunks } from '#/backend/session/signInCommands';
import { loadPage } from '#/core/routes/loadPage';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser, getCurrentUserId } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { isInTeam, isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { WORKFLOW_EIDS } from '#/workflow/records';
import type { UserFilterKey } from '../records';
import { directoryActions } from './directoryActions';
import {
  requestDirectoryLetter,
  requestDirectoryList,
  requestDirectoryPage,
  type DirectoryList,
} from './directoryRequests';
import { getDirectoryUsersByLetter } from './directorySelectors';
import { directorySelectThunks } from './directorySelectCommands';

/** Told how a load ended, just before the store is. Not called for what nobody waits for any more. */
type ListCallback = (error: unknown, users?: readonly User[]) => void;

/** The directory reports through the store; these commands come back at once. */
export const directoryThunks = {
  ...directorySelectThunks,

  /** The list as it begins when somebody comes to it: their team, else everybody or their favorites. */
  openDirectory:
    (isPersonNamed: boolean): Command =>
    (dispatch, getState) => {
      const { directory } = getState();
      const filterBy = chooseFirstFilter(getCurrentUser(getState()), isPersonNamed);
      dispatch(directoryActions.resetDirectoryOptions());
      dispatch(directoryActions.setFilterUsersBy(filterBy));
      // Favorites and roles may have changed elsewhere. How it ended stands in the store.
      dispatch(signInThunks.whoami()).catch(passOver);
      const { sortBy } = getState().directory;
      const isSameList =
        directory.filterBy === filterBy &&
        directory.sortBy === sortBy &&
        !directory.users.pagination.prev;
      dispatch(directoryThunks.getDirectoryUsers(isSameList, undefined, isPersonNamed));
    },

  /** Another filter or order. The shown people stay until the answer is there. */
  changeDirectoryList:
    (change: Partial<DirectoryList>, callback?: ListCallback): Command =>
    (dispatch, getState) => {
      const { filterBy, sortBy } = getState().directory;
      const next = { filterBy, sortBy, ...change };
      if (next.filterBy === filterBy && next.sortBy === sortBy) return;
      dispatch(directoryActions.resetDirectoryOptions());
      dispatch(directoryActions.setFilterUsersBy(next.filterBy));
      dispatch(directoryActions.setSortUsersBy(next.sortBy));
      dispatch(directoryThunks.getDirectoryUsers(true, callback));
    },

  getDirectoryUsers:
    (noResetList = false, callback?: ListCallback, isScrollToActiveUserRequired = false): Command =>
    (dispatch, getState) => {
      dispatch(directoryActions.getDirectoryUsersStart(noResetList));
      dispatch(
        receiveList(dispatch(requestDirectoryList(getState().directory)), {
          callback,
          succeed: ({ count, next, previous, results }) =>
            directoryActions.getDirectoryUsersSuccess(
              results,
              count,
              { next, prev: previous },
              isScrollToActiveUserRequired,
            ),
          fail: directoryActions.getDirectoryUsersFailure,
        }),
      );
    },

  /** Leads to the first people of a letter, wherever in the list they are. */
  goToLetter:
    (letter: string): Command =>
    (dispatch, getState) => {
      dispatch(directoryActions.setAlphabetLetter(letter));
      if (isLetterLoaded(getState(), letter)) {
        dispatch(directoryActions.scrollToDividerRequired());
        return;
      }
      dispatch(directoryActions.getDirectoryUsersStart(true));
      const request = dispatch(requestDirectoryLetter(getState().directory, letter));
      dispatch(
        receiveList(request, {
          succeed: ({ count, next, previous, results }) =>
            directoryActions.getDirectoryUsersSuccess(results, count, { next, prev: previous }),
          fail: directoryActions.getDirectoryUsersFailure,
          finish: () => dispatch(directoryActions.scrollToDividerRequired()),
        }),
      );
    },

  getPrevDirectoryUsers:
    (callback?: ListCallback): Command =>
    (dispatch, getState) => {
      const { isLoadingPrev, pagination } = getState().directory.users;
      if (isLoadingPrev || !pagination.prev) return;
      dispatch(directoryActions.getPrevDirectoryUsersStart());
      dispatch(
        receiveList(dispatch(requestDirectoryPage(pagination.prev)), {
          callback,
          side: 'prev',
          succeed: ({ previous, results }) =>
            directoryActions.getPrevDirectoryUsersSuccess(results, previous),
          fail: directoryActions.getPrevDirectoryUsersFailure,
        }),
      );
    },

  getNextDirectoryUsers:
    (callback?: ListCallback): Command =>
    (dispatch, getState) => {
      const { isLoadingNext, pagination } = getState().directory.users;
      if (isLoadingNext || !pagination.next) return;
      dispatch(directoryActions.getNextDirectoryUsersStart());
      dispatch(
        receiveList(dispatch(requestDirectoryPage(pagination.next)), {
          callback,
          side: 'next',
          succeed: ({ next, results }) =>
            directoryActions.getNextDirectoryUsersSuccess(results, next),
          fail: directoryActions.getNextDirectoryUsersFailure,
        }),
      );
    },

  /** A new favorite has its place among the others: only the server knows which. */
  reflectFavoritedUser: (): Command => (dispatch, getState) => {
    if (getState().directory.filterBy !== 'MY_FAVORITES') return;
    dispatch(directoryThunks.getDirectoryUsers(true));
  },

  /** Begins the workflow in which a new employee is described. */
  openAddEmployeeWorkflow: (): Command => (dispatch) => {
    const eid = WORKFLOW_EIDS.CREATE_NEW_EMPLOYEE;
    dispatch(directoryActions.openAddEmployeeWorkflowStart());
    loadPage(() => import('#/workflow/workflowStartCommands'))
      .then(({ workflowStartThunks }) =>
        dispatch(workflowStartThunks.openInstalledWorkflow(eid, 'error.workflow_not_installed')),
      )
      .then(
        () => dispatch(directoryActions.openAddEmployeeWorkflowSuccess()),
        () => dispatch(directoryActions.openAddEmployeeWorkflowFail()),
      );
  },
};

function chooseFirstFilter(viewer: User | undefined, isPersonNamed: boolean): UserFilterKey {
  if (isInTeam(viewer)) return 'MY_TEAM';
  return isManagerConfirmed(viewer) && !isPersonNamed ? 'ALL' : 'MY_FAVORITES';
}

interface ListReceiver {
  readonly callback?: ListCallback;
  /** The end of the list to which the people belong; without it they are a new list. */
  readonly side?: 'next' | 'prev';
  readonly succeed: (answer: ListAnswer<User>) => { type: string };
  readonly fail: (reason: unknown) => { type: string };
  readonly finish?: () => void;
}

const listLoads = new NewestLoad();

/** Drops an answer when something else is listed, or the same list was asked for anew, by the time it arrives. */
function receiveList(
  request: Promise<ListAnswer<User>>,
  { callback, side, succeed, fail, finish }: ListReceiver,
): Command {
  return (dispatch, getState) => {
    const key = getRequestKey(getState(), side);
    const isOvertaken = () => getRequestKey(getState(), side) !== key;
    const favorites = getFavorites(getState());
    (side ? listLoads.add(request) : listLoads.begin(request)).then(
      (answer) => {
        if (answer === 'dropped' || isOvertaken()) return;
        const results = leaveOutFormer(favorites, answer.results, getState());
        callback?.(null, results);
        dispatch(succeed({ ...answer, results }));
        finish?.();
      },
      (failure: unknown) => {
        if (isOvertaken()) return;
        callback?.(readFailure(failure));
        dispatch(fail(readFailure(failure)));
      },
    );
  };
}

/** Whoever was taken out of the favorites since their list was asked for doesn't come back with it. */
function leaveOutFormer(
  favorites: readonly number[],
  people: readonly User[],
  state: RootState,
): readonly User[] {
  if (state.directory.filterBy !== 'MY_FAVORITES') return people;
  const current = getFavorites(state);
  return people.filter(({ id }) => !favorites.includes(id) || current.includes(id));
}

function getFavorites(state: RootState): readonly number[] {
  return getCurrentUser(state)?.favorites ?? [];
}

function getRequestKey(state: RootState, side?: 'next' | 'prev'): string {
  const { alphabetLetter, filterBy, sortBy, users } = state.directory;
  const place = side ? users.pagination[side] : alphabetLetter;
  return JSON.stringify([getCurrentUserId(state), filterBy, sortBy, place]);
}

/** Of a letter at the very beginning, earlier people may be missing. */
function isLetterLoaded(state: RootState, letter: string): boolean {
  const { isLoading, pagination } = state.directory.users;
  const place = getDirectoryUsersByLetter(state)?.findIndex((group) => group.letter === letter);
  return !isLoading && place !== undefined && place >= (pagination.prev ? 1 : 0);
}
