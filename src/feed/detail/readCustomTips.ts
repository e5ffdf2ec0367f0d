import { readStoredTip } from '#/agent/readStoredTip';
import type { GreetingTip } from '#/agent/tellwynGreetingTips';
import type { Command } from '#/core/store/command';
import { intlThunks } from '#/i18n/intlCommands';

/** The company's own tips that are switched on. Without an answer there are none. */
export function readCustomTips(): Command<Promise<readonly (readonly GreetingTip[])[]>> {
  return async (dispatch) => {
    try {
      const records = await dispatch(
        intlThunks.loadHelpMessagesLocalization({ preventShowError: true }),
      );
      if (records === 'dropped') return [];
      const tips = records.map(({ text }) => readStoredTip(text));
      return tips.flatMap((tip) => (tip?.isActive ? [tip.texts] : []));
    } catch {
      return [];
    }
  };
}
