import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import { platformDetect } from '#/backend/shells/platformDetect';
import { tellOddAnswer } from '#/backend/toasts/tellOddAnswer';
import { chatMessageThunks } from '#/chat/chatMessageCommands';
import type { Message } from '#/chat/records';
import type { Command } from '#/core/store/command';

/** Opens the file of a message at a fresh address: the one that came with it expires. */
export function refreshDownload(message: Message): Command<Promise<void>> {
  return async (dispatch) => {
    // Later than in the press itself, the browser would refuse to open one.
    const opened = platformDetect.isIOS() ? window.open('', '_blank') : undefined;
    try {
      openExternalUrlInNative(await dispatch(loadAddress(message)), opened);
    } catch (error) {
      opened?.close();
      dispatch(tellOddAnswer(error));
    }
  };
}

function loadAddress({ id, metadata }: Message): Command<Promise<string | undefined>> {
  return async (dispatch) => {
    const place = metadata?.faqLine;
    if (!place) return (await dispatch(chatMessageThunks.loadOneMessage(id))).metadata?.url;
    const { faqLoadThunks } = await import('#/faq-admin/faqLoadCommands');
    // The address that is known may still do.
    const load = dispatch(faqLoadThunks.loadFaqLine({ ...place, lineEid: id }));
    return load.then(({ url }) => url ?? metadata.url).catch(() => metadata.url);
  };
}
