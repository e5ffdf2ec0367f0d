import { loadPage } from '#/core/routes/loadPage';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { WORKFLOW_EIDS } from '#/workflow/records';
import type { Card } from '../records';

export const CONTACT_ME_CARD = 'Contact me card';

/** Begins the workflow that sends people the application for their phone, or that asks how to reach them. */
export function openCardWorkflow({ name }: Card): Command<Promise<void>> {
  return async (dispatch) => {
    const eid = name === CONTACT_ME_CARD ? WORKFLOW_EIDS.CONTACT_ME : WORKFLOW_EIDS.DOWNLOAD_APP;
    const { workflowStartThunks } = await loadPage(
      () => import('#/workflow/workflowStartCommands'),
    );
    // People have heard why nothing opens.
    await dispatch(workflowStartThunks.openInstalledWorkflow(eid)).catch(passOver);
  };
}
