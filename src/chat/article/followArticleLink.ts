import { kbArticleThunks } from '#/faq-admin/kbArticleCommands';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import { platformDetect } from '#/backend/shells/platformDetect';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { ArticleFile, ArticleLink } from './readArticleLink';

/** Opens in the viewer, downloads, or leaves the application. */
export function followArticleLink(
  link: Exclude<ArticleLink, { kind: 'place' }>,
): Command<Promise<void>> {
  return async (dispatch) => {
    // How that ended stands in the viewer, or was told as a notice.
    if (link.kind === 'article') {
      await dispatch(kbArticleThunks.openKbArticle(link.article)).catch(passOver);
    } else if (link.kind === 'file') {
      await dispatch(downloadKbAttachment(link.file)).catch(passOver);
    } else openExternalUrlInNative(link.url);
  };
}

/** Gets a file of an article through the server, which has the right to it. */
function downloadKbAttachment(file: ArticleFile): Command<Promise<void>> {
  return async (dispatch) => {
    const isBlocking = platformDetect.isIOS() && !platformDetect.isMobileShell();
    // Later than in the press itself, the browser would refuse to open one.
    const opened = isBlocking ? window.open('', '_blank') : undefined;
    if ('zendeskUrl' in file) {
      const proxy = apiEndpoints.genPath('qvrIntegration.zendesk.serve');
      openExternalUrlInNative(`${proxy}?url=${file.zendeskUrl}`, opened);
      return;
    }
    try {
      const { key, user_id } = await dispatch(kbArticleThunks.getProxyKey());
      const proxy = apiEndpoints.genPath('serviceNowIntegration.proxy.serve');
      const parameters = `key=${key}&sys_id=${encodeURIComponent(file.sys_id)}&user_id=${user_id}`;
      openExternalUrlInNative(`${proxy}?url=sys_attachment.do?${parameters}`, opened);
    } catch (error) {
      opened?.close();
      throw error;
    }
  };
}
