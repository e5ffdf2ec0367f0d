import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { genReturnPath } from './genReturnPath';

/** Another page opened the sign-in and waits for its end. True when there was one, and it has been told. */
export function completeEmbeddedSignIn(): boolean {
  if (webStorage.getItem(HANDOVER_KEYS.isTeamsFrame)) {
    void completeTeamsSignIn();
    return true;
  }
  if (webStorage.getItem(HANDOVER_KEYS.widgetFrame)) {
    completeWidgetSignIn();
    return true;
  }
  return false;
}

export async function completeTeamsSignIn(): Promise<void> {
  webStorage.removeItem(HANDOVER_KEYS.isTeamsFrame);
  try {
    const { app, authentication } = await import('@microsoft/teams-js');
    await app.initialize();
    authentication.notifySuccess('Teams authentication successful');
  } catch (error) {
    console.warn('Could not notify teams sdk auth success', error);
  }
  window.location.replace(appRoutes.genPath('teamsApp'));
}

export function completeWidgetSignIn(): void {
  webStorage.removeItem(HANDOVER_KEYS.widgetFrame);
  appHistory.replace(appRoutes.genPath('widgetAuthSuccess'));
}

/** `previousUrl` as it stood before the sign-in, which clears it. */
export function redirectAfterSignIn(previousUrl: string | null): Command {
  return (_dispatch, getState) => {
    const path = genReturnPath(getState(), previousUrl);
    console.warn('Browser redirecting to', path);
    appHistory.replace(path);
  };
}
