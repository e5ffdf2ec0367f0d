import type { ApiCall, ApiClient } from './httpTypes';

/**
 * The client for what somebody changes with a press: `forChanges(APIcall).post(...)`. Whoever is refused (403) stays there,
 * reads why, and keeps what was typed. Only a load that is refused leads home.
 */
export function forChanges({
  del,
  patch,
  post,
  put,
}: ApiClient): Pick<ApiClient, 'del' | 'patch' | 'post' | 'put'> {
  const stay =
    (call: ApiCall): ApiCall =>
    (options) =>
      call({ preventKickOut: 403, ...options });
  return { del: stay(del), patch: stay(patch), post: stay(post), put: stay(put) };
}
