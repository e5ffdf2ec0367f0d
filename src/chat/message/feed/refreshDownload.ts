import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import { platformDetect } from '#/backend/shells/platformDetect';
import { chatMessageThunks } from '#/chat/chatMessageCommands';
import type { Command } from '#/core/store/command';

/** Opens the file of a message at a fresh address: the one that came with it expires. */
export function refreshDownload(messageId: string): Command<Promise<void>> {
  return async (dispatch) => {
    // Later than in the press itself, the browser would refuse to open one.
    const opened = platformDetect.isIOS() ? window.open('', '_blank') : undefined;
    try {
      const { metadata } = await dispatch(chatMessageThunks.loadOneMessage(messageId));
      openExternalUrlInNative(metadata?.url, opened);
    } catch {
      // The person was told.
      opened?.close();
    }
  };
}
