/*
 * Keeps in the store's `profile` slice how the last load of people went, and whether a delegation
 * is on its way. A successful load leaves only the ids here, in the order of the answer, not the
 * records themselves. The two processes have flags of their own, so neither touches the other's.
 */
import { tableReducer } from '#/core/store/tableReducer';
import type { usersProfileActions } from './usersProfileActions';

export interface ProfileState {
  readonly isLoading: boolean;
  readonly error: boolean;
  readonly users: {
    readonly full_name: string | null;
    readonly id: number | null;
    readonly url: string | null;
    /** The people loaded last, in order. */
    readonly ids?: readonly number[];
  };
  /** The signed-in person is handing over to somebody. */
  readonly isLoadingAssignDelegate?: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly profile: ProfileState;
  }
}

const INITIAL: ProfileState = {
  isLoading: false,
  error: false,
  users: { full_name: null, id: null, url: null },
};

export const profileReducer = tableReducer<ProfileState, typeof usersProfileActions>(INITIAL, {
  GET_USERS_PROFILE_START: (state) => {
    state.isLoading = true;
    state.error = false;
  },
  GET_USERS_PROFILE_SUCCESS: (state, { users }) => {
    state.isLoading = false;
    state.error = false;
    state.users.ids = users.map(({ id }) => id);
  },
  // Only the flags change, so the ids of an earlier successful load stay readable after a failure.
  GET_USERS_PROFILE_ERROR: (state) => {
    state.isLoading = false;
    state.error = true;
  },

  ASSIGN_DELEGATE_START: (state) => {
    state.isLoadingAssignDelegate = true;
  },
  ASSIGN_DELEGATE_SUCCESS: endDelegation,
  ASSIGN_DELEGATE_FAIL: endDelegation,
});

/**
 * Success and failure both end here, so the state can't tell afterwards which of them it was.
 */
function endDelegation(state: { isLoadingAssignDelegate?: boolean }) {
  state.isLoadingAssignDelegate = false;
}
