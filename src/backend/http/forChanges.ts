import type { ApiCall, ApiClient } from './httpTypes';

/**
 * The client for what somebody changes with a press: `forChanges(APIcall).post(...)`. Whoever is refused (403) stays there,
 * reads why, and keeps what was typed. `get` is for what has to be read first. Only a load that is refused leads home.
 */
export function forChanges({
  del,
  get,
  patch,
  post,
  put,
}: ApiClient): Pick<ApiClient, 'del' | 'get' | 'patch' | 'post' | 'put'> {
  const stay =
    (call: ApiCall): ApiCall =>
    (options) =>
      call({ preventKickOut: 403, ...options });
  return { del: stay(del), get: stay(get), patch: stay(patch), post: stay(post), put: stay(put) };
}
