import { delay } from 'es-toolkit/promise';
import { genReturnPath } from '#/backend/session/genReturnPath';
import { readSessionToken } from '#/backend/session/readSessionToken';
import { sessionActions } from '#/backend/session/sessionActions';
import { sessionThunks } from '#/backend/session/sessionCommands';
import { externalAuthHandoff } from '#/backend/shells/externalAuthHandoff';
import { getShell } from '#/backend/shells/getShell';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';

const PATIENCE_MS = 5000;

/** Ends the session here, at the server, and at the identity provider if that has pages of its own for it. */
export function logoutSession(isLocalOnly: boolean): Command<Promise<void>> {
  return async (dispatch, getState) => {
    // Nobody stays signed in because the notifications can't be stopped.
    await Promise.race([
      dispatch(getShell().deRegisterNotifications()).catch(passOver),
      delay(PATIENCE_MS),
    ]);
    const answer = await dispatch(sessionThunks.userLogout(isLocalOnly));
    // What is left is a session that was begun in another window since.
    if (isLocalOnly && readSessionToken(getState())) {
      appHistory.replace(genReturnPath(getState()));
      dispatch(sessionActions.userSetPreviousUrl(null));
    }
    if (!answer) return;
    if (answer.type === 'text/html') {
      externalAuthHandoff.logoutExternallyWithHTML(answer.text);
    } else if (answer.body?.logout_url) {
      externalAuthHandoff.logoutExternallyWithURL(answer.body.logout_url);
    }
  };
}
