import { NewestLoad } from '#/core/store/NewestLoad';

/** One for each list of questions, whoever fills it. */
export const faqListLoads = { faqs: new NewestLoad(), topic: new NewestLoad() };
