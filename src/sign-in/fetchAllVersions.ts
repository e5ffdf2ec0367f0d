import { desktopBridge } from '#/backend/shells/desktopBridge';
import { mobileShell } from '#/backend/shells/mobileShell';
import type { Command } from '#/core/store/command';
import { versionThunks } from '#/core/version/versionCommands';

/** Finds out which versions of the page, the server and the shell run, for the pages before the sign-in. */
export function fetchAllVersions(): Command {
  return (dispatch) => {
    void dispatch(mobileShell.retrieveAppVersion());
    dispatch(desktopBridge.retrieveAppVersion());
    dispatch(versionThunks.getClientVersion());
    void dispatch(versionThunks.getVersion(true));
  };
}
