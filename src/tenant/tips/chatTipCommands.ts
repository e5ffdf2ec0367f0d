import type { StoredTip } from '#/agent/readStoredTip';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import type { TenantLabel } from '#/core/tenant/records';
import { createUuid } from '#/core/utilities/createUuid';

/** The company's own tips. Each is a record of its own texts. */
export const chatTipThunks = {
  createTipLocalization:
    (tip: StoredTip): Command<Promise<TenantLabel>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await forChanges(APIcall).post<TenantLabel>({
        url: apiEndpoints.genPath('commons.localization'),
        data: {
          application: 'help_messages_home',
          key: createUuid(),
          language: 'en',
          text: writeTip(tip),
        },
        token: true,
        preventShowError: true,
      });
      return body;
    },

  patchLocalizationText:
    (localizationID: number, tip: StoredTip): Command<Promise<TenantLabel>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await forChanges(APIcall).patch<TenantLabel>({
        url: apiEndpoints.genPath('commons.localization.instance', { localizationID }),
        data: { text: writeTip(tip) },
        token: true,
        preventShowError: true,
      });
      return body;
    },

  /** The client tells of a failure. */
  deleteLocalization:
    (localizationID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).del({
        url: apiEndpoints.genPath('commons.localization.instance', { localizationID }),
        token: true,
      });
    },
};

function writeTip({ isActive, texts }: StoredTip): string {
  return JSON.stringify({ isActive, texts });
}
