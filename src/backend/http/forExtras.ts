import type { ApiClient } from './httpTypes';

/**
 * The client for what a page can do without, such as a count or a name: `forExtras(APIcall).get(...)`. The call of whoever
 * is refused it (403) fails, but they stay, and hear nothing of it.
 */
export function forExtras({ get }: Pick<ApiClient, 'get'>): Pick<ApiClient, 'get'> {
  return {
    get: (options) =>
      get({ preventKickOut: 403, ...options, preventShowError: options.preventShowError || 403 }),
  };
}
