import { supportChannelActions } from '#/agent/supportChannelActions';
import { supportChannelThunks } from '#/agent/supportChannelCommands';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import { channelThunks } from '../channelCommands';
import { chatMessageThunks } from '../chatMessageCommands';
import { CHANNEL_TYPES, type Channel, type ChannelType } from '../records';

/** Which conversation is shown. */
export interface ChatLumenoProps {
  /** The one with this person. */
  readonly withUserId?: number;
  /** The one of a case or card. */
  readonly channelId?: string;
  /** One between people, of which only what is here already is shown. */
  readonly directChannelId?: string;
  /** The one with the virtual agent. */
  readonly supportChannelStart?: boolean;
  readonly isChannelAdmin?: boolean;
  /** With either of them, the channel may still be in the making. */
  readonly isApprovalConversation?: boolean;
  readonly isCaseMgmt?: boolean;
}

/** Loads a conversation and its newest messages. While the agent's window is open, that is always the agent's. */
export function initializeChat(props: ChatLumenoProps): Command<Promise<void>> {
  const { channelId, isChannelAdmin = false, withUserId } = props;
  return async (dispatch, getState) => {
    const loadMessages = ({ id, type }: Channel, usualType: ChannelType, isAdmin: boolean) =>
      dispatch(chatMessageThunks.loadMessages(id, type ?? usualType, false, isAdmin));

    const { appUI, tellwyn } = getState();
    if (appUI.isTellwynOpened) {
      const intent = tellwyn.selectedIntentEid;
      const channel = await dispatch(
        supportChannelThunks.loadSupportChannel(
          intent ? { intent } : undefined,
          tellwyn.shouldStartWithQrParams,
        ),
      );
      if (channel !== 'dropped' && intent) {
        await loadMessages(channel, CHANNEL_TYPES.SUPPORT_CHANNEL, isChannelAdmin);
      }
      return;
    }
    if (withUserId) {
      const load = dispatch(channelThunks.loadDirectChannelForUserId(withUserId));
      const channel = await load.catch((error: unknown) => {
        // The other loads do so themselves.
        dispatch(tellFailure('ui.chat.failed', error));
        throw error;
      });
      if (channel !== 'dropped') await loadMessages(channel, CHANNEL_TYPES.DIRECT_CHANNEL, false);
      return;
    }
    if (!channelId) {
      throw new Error(
        'ChatLumeno needs to have either of these props: withUserId, channelId or supportChannelStart',
      );
    }
    const isInTheMaking = Boolean(props.isApprovalConversation || props.isCaseMgmt);
    const type = CHANNEL_TYPES.SCOPED_CHANNEL;
    const channel = await dispatch(
      channelThunks.loadChannel(channelId, type, isInTheMaking, isChannelAdmin),
    );
    if (channel === 'dropped') return;
    await loadMessages(channel, type, isChannelAdmin);
    if (channel.type === CHANNEL_TYPES.SUPPORT_CHANNEL) {
      dispatch(supportChannelActions.selectSupportChannel(channel.id));
    }
  };
}
