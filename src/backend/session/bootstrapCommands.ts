import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { appBootstrapActions, type BootstrapData } from '#/core/appUI/bootstrapActions';
import { currentLocale } from '#/core/currentLocale';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { readUser } from '#/core/users/readUser';
import type { User } from '#/core/users/records';
import { readSessionToken } from './readSessionToken';
import { sessionActions } from './sessionActions';
import { storeSession } from './storeSession';

export interface UserSettings {
  readonly homeFeed_filters?: unknown;
  readonly [setting: string]: unknown;
}

interface Start {
  readonly me: User;
  readonly userSettings: UserSettings;
}

interface BootstrapAnswer extends BootstrapData {
  readonly current_user: User;
  readonly user_settings?: UserSettings | null;
}

export const appBootstrapThunks = {
  /** Asks who is signed in, and for everything the application needs to start with them. */
  appBootstrap:
    (): Command<Promise<Start>> =>
    async (dispatch, getState, { APIcall }) => {
      const token = readSessionToken(getState());
      const hasSessionEnded = watchSession();
      dispatch(appBootstrapActions.appBootstrapStart());
      try {
        const { body } = await APIcall.get<BootstrapAnswer>({
          url: apiEndpoints.genPath('qvrBootstrap.start'),
          token: true,
          // The frame or the form that waits for it says so itself.
          preventShowError: true,
        });
        // Whoever has signed out meanwhile, or acts in another name, must not become this person.
        if (hasSessionEnded() || readSessionToken(getState()) !== token)
          throw new Error('This session has ended.');
        const { current_user, user_settings, ...bootstrapData } = body;
        const me = readUser(current_user);
        dispatch(appBootstrapActions.appBootstrapSuccess(bootstrapData, me));
        currentLocale.set(getState());
        return { me, userSettings: user_settings ?? {} };
      } catch (error) {
        dispatch(appBootstrapActions.appBootstrapFail('Unable to boostrap application.'));
        const isRefused = isHttpFailure(error) && error.status === 403 && !hasSessionEnded();
        const isActing = getState().session.impersonation.impersonatingUserEid !== null;
        if (isRefused && isActing) return dispatch(startAsOneself(token));
        throw error;
      }
    },
};

/** For somebody who acts for a colleague, and whom the colleague doesn't allow it any more. */
function startAsOneself(token: string): Command<Promise<Start>> {
  return async (dispatch) => {
    dispatch(sessionActions.impersonatingStart());
    // It has started over from what is stored, which may be another window's session by now.
    dispatch(sessionActions.setToken(token));
    const start = await dispatch(appBootstrapThunks.appBootstrap());
    dispatch(storeSession());
    return start;
  };
}
