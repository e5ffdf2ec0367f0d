import type { ApiClient } from './httpTypes';

/**
 * The client for what a page can do without, such as a count, a name or a setting for one button:
 * `forExtras(APIcall).get(...)`. Whoever is refused it (403) stays and hears nothing of it. The call fails all the same, and
 * the page goes on without its answer.
 */
export function forExtras({ get }: Pick<ApiClient, 'get'>): Pick<ApiClient, 'get'> {
  return {
    get: (options) =>
      get({ preventKickOut: 403, ...options, preventShowError: options.preventShowError || 403 }),
  };
}
