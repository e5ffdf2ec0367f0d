import { ACTION_TYPES } from '#/core/actionTypes';
import type { Effect } from '#/core/store/effect';
import type { faqAdminActions } from './faqAdminActions';
import { faqListLoads } from './faqListLoads';

const PAUSE = 300;

/** Loads a list of questions for the last of several requests that follow each other quickly. */
export const faqListEpic: Effect = (startListening) => {
  startListening({
    type: ACTION_TYPES.LOAD_FAQ_LIST,
    effect: async (action, listener) => {
      const { payload } = action as ReturnType<typeof faqAdminActions.loadFaqList>;
      listener.cancelActiveListeners();
      // What is on its way is older than what was asked for just now.
      faqListLoads[payload.isTopic ? 'topic' : 'faqs'].drop();
      await listener.delay(PAUSE);
      const { loadFaqPage } = await import('./loadFaqPage');
      await listener.dispatch(loadFaqPage(payload));
    },
  });
};
