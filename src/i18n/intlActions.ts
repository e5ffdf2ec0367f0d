import { ACTION_TYPES } from '#/core/actionTypes';
import type { SupportedLanguage } from './records';

export const intlActions = {
  loadSupportedLanguagesStart: () => ({ type: ACTION_TYPES.I18N_LOAD_SUPPORTED_LANGUAGES_START }),
  loadSupportedLanguagesFail: () => ({ type: ACTION_TYPES.I18N_LOAD_SUPPORTED_LANGUAGES_FAIL }),
  loadSupportedLanguagesSuccess: (languages: readonly SupportedLanguage[]) => ({
    type: ACTION_TYPES.I18N_LOAD_SUPPORTED_LANGUAGES_SUCCESS,
    languages,
  }),
  setLocale: (locale: string) => ({ type: ACTION_TYPES.I18N_SET_LOCALE, locale }),
};
