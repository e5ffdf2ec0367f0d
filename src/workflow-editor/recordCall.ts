import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { CommandCallOptions } from '#/backend/http/httpTypes';
import { parseAddress } from '#/core/urls/parseAddress';

/**
 * How to call an address that stands in a record. People may type what they like there: no other host gets to see the
 * access token.
 */
export function recordCall(
  url: string,
): Pick<CommandCallOptions, 'url' | 'token' | 'isExternalAPI'> {
  const isOwn = new URL(url).host === new URL(apiEndpoints.getApiServer()).host;
  return { url, token: isOwn, isExternalAPI: !isOwn };
}

/** Nothing, and whatever is no whole address, leads nowhere. */
export function isAddress(url: unknown): url is string {
  return typeof url === 'string' && /^https?:/i.test(url) && parseAddress(url) !== undefined;
}
