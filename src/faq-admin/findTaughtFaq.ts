import type { Command } from '#/core/store/command';
import { findListedFaq } from './faqChangeCommands';
import { faqLoadThunks } from './faqLoadCommands';
import type { Faq } from './records';
import { getTeachScratch, NO_FAQ_CHOSEN } from './teachScratch';

/**
 * The stored question whose answers a workflow changes. What was written for one never goes to another that was chosen
 * since, nor is it lost by a reload: then only the scratch knows it.
 */
export function findTaughtFaq(): Command<Promise<Faq | 'dropped'>> {
  return async (dispatch, getState) => {
    const faqEid = getTeachScratch(getState()).faq_edited ?? getState().adminFaqs.selectedFAQtoEdit;
    if (!faqEid) throw new Error(NO_FAQ_CHOSEN);
    return findListedFaq(getState(), faqEid) ?? dispatch(faqLoadThunks.refreshFAQbyEID(faqEid));
  };
}
