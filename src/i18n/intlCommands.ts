import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiCallOptions } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { TenantLabel } from '#/core/tenant/records';
import { getOfferedLocale } from './getLocale';
import { intlActions } from './intlActions';
import type { SupportedLanguage } from './records';

export const intlThunks = {
  /** Reads which languages the company offers. */
  loadSupportedLanguages:
    (): Command<Promise<readonly SupportedLanguage[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(intlActions.loadSupportedLanguagesStart());
      try {
        const call = {
          url: apiEndpoints.genPath('commons.supportedLanguages'),
          query: { order_by: 'id' },
          token: true,
        };
        type Offered = Omit<SupportedLanguage, 'beCode'>;
        const offered = await fetchWholeList<Offered>(forExtras(APIcall), call);
        if (offered === 'dropped') return offered;
        const languages = offered.map((language) => ({
          ...language,
          beCode: language.code,
          code: getOfferedLocale(language.code),
        }));
        dispatch(intlActions.loadSupportedLanguagesSuccess(languages));
        return languages;
      } catch (error) {
        dispatch(intlActions.loadSupportedLanguagesFail());
        throw error;
      }
    },

  /** Reads the company's own help tips. The `text` of each is JSON: `{isActive, texts: [{text}]}`. */
  loadHelpMessagesLocalization:
    (
      options: Pick<ApiCallOptions, 'preventShowError'> = {},
    ): Command<Promise<readonly TenantLabel[] | 'dropped'>> =>
    (_dispatch, _getState, { APIcall }) =>
      fetchWholeList(forExtras(APIcall), {
        ...options,
        url: apiEndpoints.genPath('commons.localization'),
        query: {
          qvr_filters: new FilterQueryBuilder()
            .contains('application', 'help_messages_home')
            .asQueryString(),
        },
        token: true,
      }),
};
