import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import type { Tenant } from '#/core/tenant/records';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';

/** What a person has set for themselves; each feature has keys of its own. */
export type UserSettings = Readonly<Record<string, unknown>>;

export const appSettingsThunks = {
  /** The company's record just as the server keeps it. */
  readTenant:
    (): Command<Promise<Partial<Tenant>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const answer = await fetchList<Tenant>(APIcall, {
        url: apiEndpoints.genPath('qvrTenant.tenants'),
        token: true,
        preventShowError: true,
        // It is also asked for before anybody has signed in.
        preventKickOut: true,
      });
      return answer.results[0] ?? {};
    },

  saveTenant:
    (tenantID: number, fields: Partial<Tenant>): Command<Promise<Tenant>> =>
    async (_dispatch, getState, { APIcall }) => {
      const answer = await forChanges(APIcall).patch<Tenant>({
        url: apiEndpoints.genPath('qvrTenant.tenants.instance', { tenantID }),
        data: fields,
        token: true,
      });
      return readChanged(APIcall, answer, { known: () => getTenantRecord(getState()) });
    },

  readUserSettings:
    (userID: number): Command<Promise<UserSettings>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const call = {
        url: apiEndpoints.genPath('qvrUser.users.instance.userSettings', { userID }),
        token: true,
        preventShowError: true,
      };
      try {
        const { body } = await forExtras(APIcall).get<{ user_settings?: UserSettings | null }>(
          call,
        );
        return body.user_settings ?? {};
      } catch (error) {
        // So the server answers for who has set nothing yet.
        if (isHttpFailure(error) && error.status === 400) return {};
        throw error;
      }
    },

  /** Replaces the whole record. */
  saveUserSettings:
    (userID: number, settings: UserSettings): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrUser.users.instance.userSettings', { userID }),
        data: { user_settings: settings },
        token: true,
      });
    },
};
