import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';

/** For those who write and look for the virtual agent's answers. */
export const faqAdminActions = {
  /** The search beside a case. The slice `cases` keeps what it finds. */
  casesSearchStart: () => ({ type: ACTION_TYPES.FAQ_CASES_SEARCH_START }),
  casesSearchSuccess: (results: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.FAQ_CASES_SEARCH_SUCCESS,
    results,
  }),
};
