import { knowledgeArticleThunks } from '#/faq-admin/articles/knowledgeArticleCommands';
import { intentThunks } from '#/faq-admin/intentCommands';
import { kbArticleThunks } from '#/faq-admin/kbArticleCommands';
import { supportChannelThunks } from './supportChannelCommands';

/** Everything that the virtual agent does for people. */
export const tellwynThunks = {
  ...supportChannelThunks,
  ...kbArticleThunks,
  ...intentThunks,
  ...knowledgeArticleThunks,
};
