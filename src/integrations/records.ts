/** What checks a company's passwords: the server itself, or an outside directory. */
export const AUTH_BACKEND_TYPES = { AZURE: 'AZURE', LOCAL: 'LOCAL', OKTA: 'OKTA' } as const;

export type AuthBackendType = keyof typeof AUTH_BACKEND_TYPES;
