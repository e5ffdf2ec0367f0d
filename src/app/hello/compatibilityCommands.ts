import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import { platformDetect } from '#/backend/shells/platformDetect';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import {
  COMPATIBILITY_STATES,
  compatibilityActions,
  type CompatibilityVerdict,
} from '#/core/version/compatibilityActions';

const RECHECK_DELAY = 360_000;

let lastCheck: Promise<void> | undefined;

export const compatibilityThunks = {
  /** Asks whether the server still works with this shell's client. Everybody shares one answer unless forced. */
  checkCompatibility:
    (force = false): Command<Promise<void>> =>
    (dispatch) => {
      // A browser always runs the client that the server has just sent.
      if (!platformDetect.isMobileShell() && !platformDetect.isDesktopShell()) {
        return Promise.resolve();
      }
      if (!lastCheck || force) lastCheck = dispatch(runCompatibilityCheck());
      return lastCheck;
    },
};

function runCompatibilityCheck(): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const type = findAgentType();
    const version = getState().appVersion.clientId;
    if (!type) throw new Error('agent type not found');
    if (!version) throw new Error('no client version found');
    if (version === COMPATIBILITY_STATES.LOCAL) return;

    dispatch(compatibilityActions.compatibilityCheckStart());
    try {
      const { body } = await forExtras(APIcall).get<CompatibilityVerdict>({
        url: apiEndpoints.genPath('commons.version'),
        query: { type, version },
        token: true,
      });
      dispatch(compatibilityActions.compatibilityCheckSuccess(body));
      setTimeout(() => {
        dispatch(compatibilityThunks.checkCompatibility(true)).catch(passOver);
      }, RECHECK_DELAY);
    } catch (error) {
      dispatch(compatibilityActions.compatibilityCheckError(error));
      throw error;
    }
  };
}

function findAgentType(): string | undefined {
  if (platformDetect.isIOSApp()) return 'FE_IOS';
  if (platformDetect.isAndroidApp()) return 'FE_ANDROID';
  if (platformDetect.isMacDesktopShell()) return 'FE_DESKTOP_OSX';
  return platformDetect.isWindowsDesktopShell() ? 'FE_DESKTOP_WIN' : undefined;
}
