import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';

export const DESK_PAGE_SIZE = 24;

/** A page of a list, as the console's commands ask for it. */
export interface DeskPage {
  readonly limit?: number;
  readonly offset?: number;
  /** A leading "-" turns the order round. */
  readonly orderBy?: string;
}

/** Tells nobody of a failure: the page does, in the place of the list. */
export function fetchDeskPage<Row>(
  endpoint:
    | 'qvrCaseMgmt.serviceDepartment'
    | 'qvrCaseMgmt.serviceTeam'
    | 'qvrCaseMgmt.serviceTeamClassification',
  { limit = DESK_PAGE_SIZE, offset, orderBy }: DeskPage = {},
  filter?: string,
  /** The page can do without it: whoever is refused it stays. */
  isExtra = false,
): Command<Promise<ListAnswer<Row>>> {
  return (_dispatch, _getState, { APIcall }) =>
    fetchList<Row>(isExtra ? forExtras(APIcall) : APIcall, {
      url: apiEndpoints.genPath(endpoint),
      query: { limit, offset, order_by: orderBy, qvr_filters: filter },
      token: true,
      preventShowError: true,
    });
}
