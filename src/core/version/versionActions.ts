/*
 * Builds the plain action objects that carry build identities and native application versions to
 * the reducer. Nothing here dispatches, so a result has no effect until it is passed to
 * `dispatch`. The reducer takes its types from `typeof versionActions`, so a field renamed here
 * must be renamed in its rules too.
 */
import { ACTION_TYPES } from '#/core/actionTypes';

export const versionActions = {
  systemVersionStart: () => ({ type: ACTION_TYPES.SYSTEM_VERSION_START }),
  /** Which build the server runs: branch, "/" and build, or null. */
  systemVersionSuccess: (
    systemId: string | null,
    isEncodeForced = false,
    environment?: string,
  ) => ({
    type: ACTION_TYPES.SYSTEM_VERSION_SUCCESS,
    systemId,
    isEncodeForced,
    environment,
  }),
  systemVersionFail: (error: string) => ({ type: ACTION_TYPES.SYSTEM_VERSION_FAIL, error }),
  /** Which build this page runs. */
  clientVersionId: (clientId: string | null, isEncodeForced = false, environment?: string) => ({
    type: ACTION_TYPES.CLIENT_VERSION,
    clientId,
    isEncodeForced,
    environment,
  }),
  setNativeMobileVersion: (version: string | null) => ({
    type: ACTION_TYPES.NATIVE_MOBILE_VERSION,
    version,
  }),
  setNativeDesktopVersion: (version: string | null) => ({
    type: ACTION_TYPES.NATIVE_DESKTOP_VERSION,
    version,
  }),
};
