import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { refreshTenant } from '../branding/refreshBranding';
import { tenantActions } from '../tenantActions';

/**
 * Runs a save of the company's settings on a record that is read right before: the server keeps only what it is sent, and
 * a colleague may have changed something since this page was opened. From the press on the store says that a save is
 * running, and none begins beside it.
 */
export function saveOnFreshTenant(save: Command<Promise<void>>): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (getState().tenant.updateTenant.isLoading) return;
    dispatch(tenantActions.updateTenantStart());
    // Without a fresh record the one at hand has to do.
    await dispatch(refreshTenant()).catch(passOver);
    await dispatch(save);
  };
}
