import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { appBootstrapActions, type BootstrapData } from '#/core/appUI/bootstrapActions';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { readSessionToken } from './readSessionToken';

export interface UserSettings {
  readonly homeFeed_filters?: unknown;
  readonly [setting: string]: unknown;
}

interface BootstrapAnswer extends BootstrapData {
  readonly current_user: User;
  readonly user_settings?: UserSettings | null;
}

export const appBootstrapThunks = {
  /** Asks who is signed in, and for everything the application needs to start with them. */
  appBootstrap:
    (): Command<Promise<{ me: User; userSettings: UserSettings }>> =>
    async (dispatch, getState, { APIcall }) => {
      const token = readSessionToken(getState());
      dispatch(appBootstrapActions.appBootstrapStart());
      try {
        const { body } = await APIcall.get<BootstrapAnswer>({
          url: apiEndpoints.genPath('qvrBootstrap.start'),
          token: true,
          // The frame or the form that waits for it says so itself.
          preventShowError: true,
        });
        // Somebody who has signed out while this was on its way must not be signed in by it.
        if (readSessionToken(getState()) !== token) throw new Error('This session has ended.');
        const { current_user: me, user_settings, ...bootstrapData } = body;
        dispatch(appBootstrapActions.appBootstrapSuccess(bootstrapData, me));
        return { me, userSettings: user_settings ?? {} };
      } catch (error) {
        dispatch(appBootstrapActions.appBootstrapFail('Unable to boostrap application.'));
        throw error;
      }
    },
};
