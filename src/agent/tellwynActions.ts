import { faqActions } from '#/faq-admin/faqActions';
import { intentActions } from '#/faq-admin/intentActions';
import { kbArticleActions } from '#/faq-admin/kbArticleActions';
import { supportChannelActions } from './supportChannelActions';

/** Everything that happens to the virtual agent. */
export const tellwynActions = {
  ...supportChannelActions,
  ...kbArticleActions,
  ...intentActions,
  ...faqActions,
};
