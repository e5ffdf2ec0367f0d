import type { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { tableReducer } from '#/core/store/tableReducer';
import { getUserLocale } from './getLocale';
import type { intlActions } from './intlActions';
import { DEFAULT_LOCALE } from './localeCodes';
import type { SupportedLanguage } from './records';

export interface IntlState {
  readonly isLoadingSupportedLanguages: boolean;
  /** Everybody chooses a language for themselves; absent when the server doesn't say. */
  readonly isTenantMultiLanguageSupported: boolean | undefined;
  readonly locale: string;
  readonly supportedLanguages: readonly SupportedLanguage[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly intl: IntlState;
  }
}

const INITIAL: IntlState = {
  isLoadingSupportedLanguages: false,
  isTenantMultiLanguageSupported: false,
  locale: DEFAULT_LOCALE,
  supportedLanguages: [],
};

export const intlReducer = tableReducer<IntlState, typeof intlActions | typeof appBootstrapActions>(
  INITIAL,
  {
    APP_BOOTSTRAP_SUCCESS: (state, { bootstrapData, me }) => {
      state.locale = getUserLocale(me.preferred_language_id);
      state.isTenantMultiLanguageSupported = bootstrapData.multi_language_support_enabled;
    },
    I18N_SET_LOCALE: (state, { locale }) => {
      state.locale = locale;
    },
    I18N_LOAD_SUPPORTED_LANGUAGES_START: (state) => {
      state.isLoadingSupportedLanguages = true;
    },
    I18N_LOAD_SUPPORTED_LANGUAGES_FAIL: (state) => {
      state.isLoadingSupportedLanguages = false;
    },
    I18N_LOAD_SUPPORTED_LANGUAGES_SUCCESS: (state, { languages }) => {
      state.isLoadingSupportedLanguages = false;
      state.supportedLanguages = [...languages];
    },
  },
);
