import { supportChannelActions } from '#/agent/supportChannelActions';
import { openExternalUrlInNative } from '#/backend/shells/openExternalUrlInNative';
import type { Command } from '#/core/store/command';
import type { Product } from '../records';

type Requested = Pick<Partial<Product>, 'target_intent' | 'tellwyn_url'>;

/** Whether a product is asked for through the agent or at another address. It never goes into the cart. */
export function isRequested({ target_intent: intent, tellwyn_url: address }: Requested): boolean {
  return Boolean(intent || address);
}

/** Opens the agent's window on the product's intent, or else the address. */
export function requestProduct({
  target_intent: intent,
  tellwyn_url: address,
}: Requested): Command {
  return (dispatch) => {
    if (intent) dispatch(supportChannelActions.openSupportChannel(null, '', false, intent));
    else if (address) openExternalUrlInNative(address);
  };
}
