import type { UnknownAction } from '@reduxjs/toolkit';
import { tableReducer, type ActionOf } from '#/core/store/tableReducer';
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

const delegationReducer = tableReducer<ProfileState>(INITIAL, {
  ASSIGN_DELEGATE_START: (state) => {
    state.isLoadingAssignDelegate = true;
  },
  ASSIGN_DELEGATE_SUCCESS: endDelegation,
  ASSIGN_DELEGATE_FAIL: endDelegation,
});

type ProfilesAction = ActionOf<(typeof usersProfileActions)[keyof typeof usersProfileActions]>;

export function profileReducer(
  state: ProfileState | undefined,
  action: UnknownAction | ProfilesAction,
): ProfileState {
  const next = delegationReducer(state, action);
  const profiles = action as ProfilesAction;
  switch (profiles.type) {
    case 'GET_USERS_PROFILE_START':
      return { ...next, isLoading: true, error: false };
    case 'GET_USERS_PROFILE_ERROR':
      return { ...next, isLoading: false, error: true };
    case 'GET_USERS_PROFILE_SUCCESS': {
      const users = { ...next.users, ids: profiles.users.map(({ id }) => id) };
      return { ...next, isLoading: false, error: false, users };
    }
    default:
      return next;
  }
}

function endDelegation(state: { isLoadingAssignDelegate?: boolean }) {
  state.isLoadingAssignDelegate = false;
}
