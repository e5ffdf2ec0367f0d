import type { RootState } from '#/core/store/rootState';
import { getLanguage } from './getLanguage';

export const selectLocale = (state: RootState) => state.intl.locale;

export const selectIsTenantMultiLanguageSupported = (state: RootState) =>
  state.intl.isTenantMultiLanguageSupported ?? false;

export const selectSupportedLanguages = (state: RootState) => state.intl.supportedLanguages;

/** The language under which the server's cards and tasks keep their translations. See `pickTranslation`. */
export const selectLanguage = (state: RootState) => getLanguage(selectLocale(state));
