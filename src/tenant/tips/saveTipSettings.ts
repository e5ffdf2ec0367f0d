import { appSettingsThunks } from '#/core/appSettings/appSettingsCommands';
import type { TenantRecordAccess } from '#/core/appSettings/useTenantRecord';
import type { Command } from '#/core/store/command';
import type { Tenant } from '#/core/tenant/records';
import { tenantActions } from '../tenantActions';
import { readHelpSettings, type TipSwitches } from './chatTipRows';

interface TipSettings {
  readonly color?: string;
  readonly switches: TipSwitches;
}

/** The ground of the agent's bubbles, where the company has chosen none. */
const FIRST_COLOR = '#d3f4ef';

export function readTipColor({ branding_obj: branding }: Partial<Tenant>): string {
  return branding?.help_message_color || FIRST_COLOR;
}

/**
 * Lays what somebody has changed over the company's record, which goes back whole: over a fresh one, so that a colleague's
 * changes stay. Tells whether that has worked; of a failure the client tells.
 */
export function saveTipSettings(
  known: Partial<Tenant>,
  { color, switches }: TipSettings,
  updateTenant: TenantRecordAccess['updateTenant'],
): Command<Promise<boolean>> {
  return async (dispatch) => {
    const read = await dispatch(appSettingsThunks.readTenant()).catch(() => known);
    const tenant = read.id === undefined ? known : read;
    if (tenant.id === undefined) return false;
    const helpSettings = Object.entries(readHelpSettings(tenant)).map(([key, isOn]) => [
      key,
      switches[key] ?? isOn,
    ]);
    const answer = await updateTenant(tenant.id, {
      ...tenant,
      branding_obj: { ...tenant.branding_obj, help_message_color: color ?? readTipColor(tenant) },
      ui_config: { ...tenant.ui_config, helpSettings: Object.fromEntries(helpSettings) as object },
    });
    if (answer instanceof Error) return false;
    // The agent speaks in the new colour at once, and the next save elsewhere knows of this one.
    dispatch(tenantActions.updateTenantStart());
    dispatch(tenantActions.updateTenantSuccess(answer as Tenant));
    return true;
  };
}
