import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { readSessionToken } from './readSessionToken';
import { sessionActions } from './sessionActions';
import { selectIsImpersonating } from './sessionSelectors';
import { signInThunks } from './signInCommands';

/** Acts as somebody else from now on. For somebody who already does, any choice leads back to themselves. */
export function impersonateUser(userId: number): Command<Promise<User>> {
  return async (dispatch, getState) => {
    const before = getState();
    const { currentUser, impersonation } = before.session;
    const token = readSessionToken(before);
    const isEnding = selectIsImpersonating(before);
    // Before the start, which empties the cache.
    const eid = isEnding ? null : await dispatch(findEid(userId));
    const delegators = selectEntity(before, 'users', currentUser)?.delegate_of ?? null;

    dispatch(sessionActions.impersonatingStart());
    // It has started over from what is stored, which may be another window's session by now.
    dispatch(sessionActions.setToken(token));
    if (isEnding) {
      dispatch(sessionActions.impersonatingSet());
    } else {
      dispatch(sessionActions.saveOriginalUser(currentUser, delegators));
      dispatch(sessionActions.impersonatingSet(userId, eid));
    }
    try {
      const user = await dispatch(signInThunks.whoami(forChanges));
      dispatch(signInThunks.setSessionUser(user));
      return user;
    } catch (error) {
      // Otherwise calls would go out in a name that the screen doesn't show.
      const { impersonatingUser, impersonatingUserEid } = impersonation;
      dispatch(sessionActions.impersonatingSet(impersonatingUser, impersonatingUserEid));
      throw error;
    }
  };
}

function findEid(userID: number): Command<Promise<string>> {
  return async (_dispatch, getState, { APIcall }) => {
    const known = selectEntity(getState(), 'users', userID)?.eid;
    if (known) return known;
    const url = apiEndpoints.genPath('qvrUser.users.instance', { userID });
    const { body } = await forChanges(APIcall).get<User>({ url, token: true });
    if (!body.eid) throw new Error('This user cannot be impersonated.');
    return body.eid;
  };
}
