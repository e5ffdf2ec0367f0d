import type { GreetingTip } from '#/agent/tellwynGreetingTips';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import type { TenantLabel } from '#/core/tenant/records';
import { intlThunks } from '#/i18n/intlCommands';

/** The company's own tips that are switched on. Without an answer there are none. */
export function readCustomTips(): Command<Promise<readonly (readonly GreetingTip[])[]>> {
  return async (dispatch) => {
    try {
      const answer = await dispatch(intlThunks.loadHelpMessagesLocalization());
      return readList(answer).results.flatMap(readTips);
    } catch {
      return [];
    }
  };
}

/** A record that can't be read is passed over. */
function readTips({ text }: TenantLabel): (readonly GreetingTip[])[] {
  try {
    const { isActive, texts } = JSON.parse(text) as {
      readonly isActive?: unknown;
      readonly texts?: unknown;
    };
    return isActive === true && Array.isArray(texts) ? [texts as GreetingTip[]] : [];
  } catch {
    return [];
  }
}
