import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import type { StoredUiConfig, Tenant } from '#/core/tenant/records';
import { restoreReceivedConfig } from './normalizeTenant';
import { tenantActions } from './tenantActions';

type Group = Readonly<Record<string, unknown>>;

/** Saves parts of the company's record. */
export const tenantSettingsThunks = {
  /** The answer, the whole record, goes into the store as it comes. */
  updateTenant,

  setTenantNotificationsConfiguration: (notifications: StoredUiConfig['notifications_config']) =>
    saveUiConfig(() => ({ notifications_config: notifications })),

  /** Switches entries of the display menu; all others keep their values. */
  setTenantMenuConfiguration: (
    entries: readonly { readonly key: string; readonly value: unknown }[],
  ) =>
    saveUiConfig(({ displayMenu }) => {
      const switches = entries.map(({ key, value }) => [key, Boolean(value)]);
      return { displayMenu: { ...(displayMenu as Group), ...Object.fromEntries(switches) } };
    }),

  saveTenantLocale: (locale: string) =>
    locale ? saveUiConfig(() => ({ locale })) : refuse('No locale was chosen.'),

  saveTenantPrivacyStatement: (links: NonNullable<StoredUiConfig['privacystatementsettings']>) =>
    saveUiConfig(() => ({ privacystatementsettings: links })),
};

function updateTenant(tenantID: number, fields: Partial<Tenant>): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(tenantActions.updateTenantStart());
    try {
      const answer = await forChanges(APIcall).patch<Tenant>({
        url: apiEndpoints.genPath('qvrTenant.tenants.instance', { tenantID }),
        data: fields,
        token: true,
      });
      const tenant = await readChanged(APIcall, answer, {
        known: () => getTenantRecord(getState()),
      });
      dispatch(tenantActions.updateTenantSuccess(tenant));
    } catch (error) {
      dispatch(tenantActions.updateTenantFail(readFailure(error)));
      throw error;
    }
  };
}

/** Sends all settings back with some of them replaced: the server keeps only what it is sent. */
function saveUiConfig(change: (received: Group) => Group): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const tenant = getState().tenant.entity.value;
    if (!tenant) throw new Error('No company is loaded.');
    const received = restoreReceivedConfig(tenant.ui_config ?? {});
    const ui_config = { ...received, ...change(received) };
    await dispatch(updateTenant(tenant.id, { ui_config }));
  };
}

function refuse(reason: string): Command<Promise<void>> {
  return () => Promise.reject(new Error(reason));
}
