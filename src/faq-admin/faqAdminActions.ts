import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import './adminFaqsLateRules';

/** For those who write and look for the virtual agent's answers. */
export const faqAdminActions = {
  /** The search beside a case. The slice `cases` keeps what it finds. */
  casesSearchStart: () => ({ type: ACTION_TYPES.FAQ_CASES_SEARCH_START }),
  casesSearchSuccess: (results: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.FAQ_CASES_SEARCH_SUCCESS,
    results,
  }),

  sendFAQReportStart: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_START }),
  sendFAQReportSuccess: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_SUCCESS }),
  sendFAQReportFail: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_FAIL }),
};
