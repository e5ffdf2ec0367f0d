import { ACTION_TYPES } from '#/core/actionTypes';
import type { QRParameters } from '#/core/urls/legacyUrlHelpers';

export const supportChannelActions = {
  supportChannelStart: () => ({ type: ACTION_TYPES.SUPPORT_CHANNEL_START }),
  selectSupportChannel: (channelID: string, conversationId?: string) => ({
    type: ACTION_TYPES.SELECT_SUPPORT_CHANNEL,
    channelID,
    conversationId,
  }),
  supportChannelError: (errorMsg: string) => ({
    type: ACTION_TYPES.SUPPORT_CHANNEL_ERROR,
    errorMsg,
  }),
  /** Opens the agent's window. */
  openSupportChannel: (
    qRCodeParams: Partial<QRParameters> | null = null,
    channelID = '',
    isOpenFromUrl = false,
    intentEid = '',
  ) => ({
    type: ACTION_TYPES.OPEN_SUPPORT_CHANNEL,
    qRCodeParams,
    channelID,
    isOpenFromUrl,
    intentEid,
  }),
  closeSupportChannel: () => ({ type: ACTION_TYPES.CLOSE_SUPPORT_CHANNEL }),
  restartSupportChannel: () => ({ type: ACTION_TYPES.REINITIALIZE_SUPPORT_CHANNEL }),
};
