import { ACTION_TYPES } from '#/core/actionTypes';

/** The server's verdict on this client. Only `UNSUPPORTED` keeps people out. */
export const COMPATIBILITY_STATES = {
  LOCAL: 'local',
  SUPPORTED: 'Supported',
  UNKNOWN: 'Unknown',
  UNSUPPORTED: 'Unsupported',
} as const;

export interface CompatibilityVerdict {
  readonly compatible: string;
  readonly clients: Readonly<Record<string, unknown>>;
  readonly backend: Readonly<Record<string, unknown>>;
}

export const compatibilityActions = {
  compatibilityCheckStart: () => ({ type: ACTION_TYPES.COMPATIBILITY_CHECK_START }),
  compatibilityCheckSuccess: ({ backend, clients, compatible }: CompatibilityVerdict) => ({
    type: ACTION_TYPES.COMPATIBILITY_CHECK_SUCCESS,
    backend,
    clients,
    compatible,
  }),
  compatibilityCheckError: (error: unknown) => ({
    type: ACTION_TYPES.COMPATIBILITY_CHECK_ERROR,
    error,
  }),
};
