import { useState } from 'react';
import type { RouteQuery } from '#/core/routes/routeLocation';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';
import { shouldLaunchExistingEmployeeWorkflow } from '../existingEmployee';

const useWorkflowModal = lateModule(() => import('./WorkflowModal'));

/** A request to go on with, or a workflow to begin. */
export interface NamedWorkflow {
  /** Of the place in the history. Each asks once. */
  readonly key: string;
  readonly requestID: RouteQuery[string];
  readonly eid: RouteQuery[string];
}

interface WorkflowGateProps {
  /** Whether people who work here already may begin their onboarding by themselves. */
  readonly startsOnboarding?: boolean;
}

/** Draws the window of the running workflow. All of it loads when the first one starts. */
export function WorkflowGate({ startsOnboarding = false }: WorkflowGateProps) {
  const named = useNamedWorkflow();
  const isOpen = useAppSelector(({ appUI }) => appUI.workflowModal.isOpen);
  const isOnboarding = useAppSelector(shouldLaunchExistingEmployeeWorkflow) && startsOnboarding;
  const modal = useWorkflowModal(isOpen || named !== undefined || isOnboarding);
  return modal ? <modal.WorkflowModal named={named} isOnboarding={isOnboarding} /> : null;
}

/** What the last address has named that named anything: a page may tidy its address before the window is there. */
function useNamedWorkflow(): NamedWorkflow | undefined {
  const { key, query } = useLocation();
  const [named, setNamed] = useState<NamedWorkflow>();
  const { workflowRequestID: requestID, workflowEID: eid } = query;
  const isNaming = requestID !== undefined || eid !== undefined;
  if (isNaming && key !== named?.key) setNamed({ key, requestID, eid });
  return named;
}
