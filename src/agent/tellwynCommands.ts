import { knowledgeArticleThunks } from './articles/knowledgeArticleCommands';
import { intentThunks } from './intentCommands';
import { kbArticleThunks } from './kbArticleCommands';
import { supportChannelThunks } from './supportChannelCommands';

/** Everything that the virtual agent does for people. */
export const tellwynThunks = {
  ...supportChannelThunks,
  ...kbArticleThunks,
  ...intentThunks,
  ...knowledgeArticleThunks,
};
