import type { RootState } from '#/core/store/rootState';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { getDateLocale } from '#/i18n/languages';
import { DEFAULT_LOCALE } from '#/i18n/localeCodes';

/** The language of the signed-in person, else the company's. */
export function selectCurrentLocale(state: RootState): string {
  return state.intl.locale || getTenantRecord(state)?.ui_config?.locale || DEFAULT_LOCALE;
}

let locale: string = DEFAULT_LOCALE;

/** The language in which dates and durations are written. It changes only when `set` is called. */
export const currentLocale = {
  get: (): string => locale,
  set: (state: RootState): void => {
    locale = getDateLocale(selectCurrentLocale(state));
  },
};
