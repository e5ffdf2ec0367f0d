import { adminFaqsReducer } from './adminFaqsState';
import type { faqAdminActions } from './faqAdminActions';

adminFaqsReducer.add<typeof faqAdminActions>({
  SEND_FAQ_REPORT_START: (state) => {
    state.isSendingFAQReport = true;
  },
  SEND_FAQ_REPORT_SUCCESS: (state) => {
    state.isSendingFAQReport = false;
  },
  SEND_FAQ_REPORT_FAIL: (state) => {
    state.isSendingFAQReport = false;
  },
});
