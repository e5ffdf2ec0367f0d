/*
 * Finds out the page's build and the server's build and hands both to the store as version
 * actions. The page's build is read at once, while the server's takes a request: a start action
 * goes out first, then either success or failure.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import { getClientBuildId } from './buildIdentity';
import { versionActions } from './versionActions';

interface ServerVersionAnswer {
  readonly django?: {
    readonly BRANCH?: string | null;
    readonly BUILD_NUMBER?: string | number | null;
  };
}

export const versionThunks = {
  /** Notes which build this page runs. */
  getClientVersion:
    (isEncodeForced = false): Command =>
    (dispatch, getState) => {
      const { rollbarEnvironment } = getState().appUI;
      dispatch(
        versionActions.clientVersionId(getClientBuildId(), isEncodeForced, rollbarEnvironment),
      );
    },

  /** Asks which build the server runs. A failure is noted in the store and never rejects. */
  getVersion:
    (isEncodeForced = false): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { rollbarEnvironment } = getState().appUI;
      dispatch(versionActions.systemVersionStart());
      try {
        const { body } = await APIcall.get<ServerVersionAnswer>({
          url: apiEndpoints.genPath('qvrBEVersion'),
          token: false,
          preventShowError: true,
          preventKickOut: true,
        });
        const { BRANCH, BUILD_NUMBER } = body.django ?? {};
        // Both parts are needed: "main" and 42 give "main/42", while a missing, null or empty part
        // gives null. Null still goes out as a success, since the server did answer.
        const systemId = BRANCH && BUILD_NUMBER ? `${BRANCH}/${BUILD_NUMBER}` : null;
        dispatch(versionActions.systemVersionSuccess(systemId, isEncodeForced, rollbarEnvironment));
      } catch {
        dispatch(versionActions.systemVersionFail('Unable to get API version.'));
      }
    },
};
