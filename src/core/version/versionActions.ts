import { ACTION_TYPES } from '#/core/actionTypes';

export const versionActions = {
  systemVersionStart: () => ({ type: ACTION_TYPES.SYSTEM_VERSION_START }),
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
  systemVersionFail: (error: unknown) => ({ type: ACTION_TYPES.SYSTEM_VERSION_FAIL, error }),
};
