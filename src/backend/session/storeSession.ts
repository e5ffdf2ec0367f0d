import { appStorage } from '#/backend/storage/appStorage';
import type { Command } from '#/core/store/command';
import { readSessionToken } from './readSessionToken';

/** Keeps the session for the next page load. Other windows take it over then, in place of any that they have begun. */
export function storeSession(): Command {
  return (_dispatch, getState) => {
    const { session } = getState();
    appStorage.put('SESSION', {
      accessToken: readSessionToken(getState()),
      currentUser: session.currentUser,
      impersonation: session.impersonation,
      previousUrl: session.previousUrl,
      sessionIndex: session.sessionIndex,
      tokenCreation: session.tokenCreation,
    });
  };
}
