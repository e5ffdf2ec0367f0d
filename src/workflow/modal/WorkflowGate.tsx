import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';
import { shouldLaunchExistingEmployeeWorkflow } from '../existingEmployee';

const useWorkflowModal = lateModule(() => import('./WorkflowModal'));

interface WorkflowGateProps {
  /** Whether people who work here already may begin their onboarding by themselves. */
  readonly startsOnboarding?: boolean;
}

/** Draws the window of the running workflow. All of it loads when the first one starts. */
export function WorkflowGate({ startsOnboarding = false }: WorkflowGateProps) {
  const { workflowRequestID, workflowEID } = useLocation().query;
  const isOpen = useAppSelector(({ appUI }) => appUI.workflowModal.isOpen);
  const isOnboarding = useAppSelector(shouldLaunchExistingEmployeeWorkflow) && startsOnboarding;
  const isNamed = workflowRequestID !== undefined || workflowEID !== undefined;
  const modal = useWorkflowModal(isOpen || isNamed || isOnboarding);
  return modal ? <modal.WorkflowModal isOnboarding={isOnboarding} /> : null;
}
