import { faqActions } from './faqActions';
import { intentActions } from './intentActions';
import { kbArticleActions } from './kbArticleActions';
import { supportChannelActions } from './supportChannelActions';

/** Everything that happens to the virtual agent. */
export const tellwynActions = {
  ...supportChannelActions,
  ...kbArticleActions,
  ...intentActions,
  ...faqActions,
};
