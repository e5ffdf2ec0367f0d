import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import { versionActions } from './versionActions';

interface ServerVersionAnswer {
  readonly django?: { readonly BRANCH?: string; readonly BUILD_NUMBER?: string };
}

export const versionThunks = {
  /** Reads which build the server runs. */
  getSystemVersion:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(versionActions.systemVersionStart());
      try {
        const { body } = await APIcall.get<ServerVersionAnswer>({
          url: apiEndpoints.genPath('qvrBEVersion'),
        });
        const { BRANCH = '', BUILD_NUMBER = '' } = body.django ?? {};
        dispatch(versionActions.systemVersionSuccess(`${BRANCH}/${BUILD_NUMBER}`));
      } catch (error) {
        dispatch(versionActions.systemVersionFail(error));
      }
    },
};
