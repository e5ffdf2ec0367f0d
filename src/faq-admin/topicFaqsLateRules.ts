import type { Draft } from '@reduxjs/toolkit';
import type { faqActions } from './faqActions';
import type { faqAdminActions } from './faqAdminActions';
import { endListLoad, replaceFaq } from './listedFaqs';
import { topicFaqsReducer, type TopicFaqsState } from './topicFaqsState';

const setBusy =
  (isLoading: boolean) =>
  ({ list }: Draft<TopicFaqsState>, { eid }: { readonly eid: string }) => {
    const faq = list.find((one) => one.eid === eid);
    if (faq) faq.isLoading = isLoading;
  };

topicFaqsReducer.add<typeof faqActions | typeof faqAdminActions>({
  LOAD_FAQ_LIST: (state, { payload: request }) => {
    if (request.isTopic) state.listLoad = { request, state: 'loading' };
  },
  TELLWYN_FAQS_TOPIC_START: (state) => {
    Object.assign(state, { count: null, isLoading: true, list: [] });
  },
  TELLWYN_FAQS_TOPIC_SUCCESS: (state, { count, results: list }) => {
    endListLoad(state, 'ready');
    Object.assign(state, { count, isLoading: false, list });
  },
  TELLWYN_FAQS_TOPIC_FAIL: (state) => {
    endListLoad(state, 'failed');
    Object.assign(state, { count: null, isLoading: false });
  },
  // What is changed in a topic's list shows there, too.
  TELLWYN_FAQS_UPDATE_SUCCESS: ({ list }, { faq }) => {
    replaceFaq(list, faq);
  },
  TELLWYN_FAQ_UPDATE_START: setBusy(true),
  TELLWYN_FAQ_UPDATE_STOP: setBusy(false),
  TELLWYN_FAQ_UPDATE_FAIL: setBusy(false),
});
