import { forExtras } from '#/backend/http/forExtras';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';
import { formatMessage } from '#/i18n/formatMessage';
import { passOver } from '../store/passOver';
import { cleanIdentity, getClientBuildId, LOCAL_IDENTITY } from './buildIdentity';
import { reloadWhenSaved } from './reloadWhenSaved';

const MAX_RECHECKS = 90;
const RECHECK_DELAY = 60_000;
const RELOAD_DELAY = 30_000;

export interface BuildComparison {
  readonly currentBranch: string;
  readonly currentBuild?: string;
  readonly newBranch: string;
  readonly newBuild?: string;
}

/** All checks of the page's life share it. */
let recheckCount = 0;

/**
 * Compares the build that runs with the one that the server offers now. A new one is announced and then loaded;
 * after the same one, the check runs again a minute later. Rejects when the server doesn't answer.
 */
export const downloadUpstreamIndex =
  (): Command<Promise<BuildComparison>> =>
  async (dispatch, getState, { APIcall }) => {
    const { text } = await forExtras(APIcall).get({
      url: new URL('/index.html', location.href).href,
      token: false,
      isPageExpected: true,
      // It says nothing about the session.
      preventKickOut: true,
      // The files of a shell never change under it.
      preventShowError: location.protocol === 'file:',
    });
    const offered = new DOMParser().parseFromString(text, 'text/html');
    const [currentBranch, currentBuild] = splitIdentity(
      readOwnIdentity(getState().appVersion.clientId),
    );
    const [newBranch, newBuild] = splitIdentity(cleanIdentity(getClientBuildId(offered)));

    if (currentBranch !== newBranch || currentBuild !== newBuild) {
      dispatch(announceReload());
    } else if (recheckCount < MAX_RECHECKS) {
      recheckCount += 1;
      setTimeout(() => {
        // The next frame of this kind starts a new check, and the person has seen a notice of the failure.
        dispatch(downloadUpstreamIndex()).catch(passOver);
      }, RECHECK_DELAY);
    }
    return { currentBranch, currentBuild, newBranch, newBuild };
  };

/** Pages outside the signed-in application don't note their build in the store; their own head tells it. */
function readOwnIdentity(clientId: string): string {
  const noted = decodeBase64Safe(clientId);
  return noted === LOCAL_IDENTITY ? cleanIdentity(getClientBuildId()) : noted;
}

/** A branch may hold a "/" itself. */
function splitIdentity(identity: string): readonly [branch: string, build?: string] {
  const end = identity.lastIndexOf('/');
  return end < 0 ? [identity] : [identity.slice(0, end), identity.slice(end + 1)];
}

function announceReload(): Command {
  return (dispatch) => {
    setTimeout(() => dispatch(reloadWhenSaved()), RELOAD_DELAY);
    const toast = toastActions.success({
      title: formatMessage({ id: 'ui.update.done' }),
      message: formatMessage({ id: 'ui.update.restart' }),
      dismissAfter: RELOAD_DELAY,
      clickHandler: {
        action: formatMessage({ id: 'ui.update.reload' }),
        click: () => location.reload(),
      },
    });
    dispatch(toast);
  };
}
