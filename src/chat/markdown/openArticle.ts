import type { KbArticleRef } from '#/agent/records';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';

/** Shows an article in the viewer. Its code loads now; how the article's loading ended stands in the store. */
export function openArticle(article: KbArticleRef): Command<Promise<void>> {
  return async (dispatch) => {
    const { kbArticleThunks } = await import('#/faq-admin/kbArticleCommands');
    await dispatch(kbArticleThunks.openKbArticle(article)).catch(passOver);
  };
}
