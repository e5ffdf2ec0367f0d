import type { RootState } from '#/core/store/rootState';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';

/** The onboarding workflow of somebody who works here already. */
export const getExistingEmployeeWorkflowEID = ({ appUI }: RootState) =>
  appUI.employeeOnboarded.workflowEID;

/** Whether the company wants it to begin by itself, and it hasn't begun yet. */
export function shouldLaunchExistingEmployeeWorkflow(state: RootState): boolean {
  const { employeeOnboarded, workflowModal } = state.appUI;
  const { isEmployeeWFOpen, started, workflowEID } = employeeOnboarded;
  return (
    Boolean(getTenantRecord(state)?.ui_config?.newFeature?.launchExistingEmployeeWF) &&
    !workflowModal.isLaunching &&
    !isEmployeeWFOpen &&
    !started &&
    Boolean(workflowEID)
  );
}
