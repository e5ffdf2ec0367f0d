import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { runsCode } from '#/backend/shells/runsCode';
import type { RouteQuery } from '#/core/routes/routeLocation';
import type { Command } from '#/core/store/command';
import { parseAddress } from '#/core/urls/parseAddress';

const FAILED = 'Failed to execute deep link.';

/** Gives the address to go to. Rejects with words for the person. */
export function executeDeepLink(query: RouteQuery): Command<Promise<string>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { post } = forChanges(APIcall);
    const address = await post<{ redirect_url?: string } | null>({
      url: apiEndpoints.genPath('qvrTellwynBot.deeplink'),
      data: query,
      token: true,
    }).then(
      ({ body }) => body?.redirect_url,
      (error: unknown) => {
        throw new Error(`${FAILED} ${describeFailure(error, 'own')}`, { cause: error });
      },
    );
    if (!address || !isSafe(address)) {
      throw new Error(`${FAILED} Response does not contain redirect_url.`);
    }
    return address;
  };
}

function isSafe(address: string): boolean {
  return parseAddress(address, window.location.href) !== undefined && !runsCode(address);
}
