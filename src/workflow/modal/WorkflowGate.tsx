import { useState } from 'react';
import type { RouteQuery } from '#/core/routes/routeLocation';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { lateModule } from '#/ui/kit/lateModule';
import { shouldLaunchExistingEmployeeWorkflow } from '../existingEmployee';

const useWorkflowModal = lateModule(() => import('./WorkflowModal'));

/** A request to go on with, a workflow to begin, or what to teach the virtual agent from. */
export interface NamedWorkflow {
  /** Of the place in the history. Each asks once. */
  readonly key: string;
  readonly requestID: RouteQuery[string];
  readonly eid: RouteQuery[string];
  /** Reference number of a case. */
  readonly inc: RouteQuery[string];
  readonly article: { readonly id: string; readonly title: string } | undefined;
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
  const { workflowRequestID: requestID, workflowEID: eid, inc } = query;
  const article = readArticle(query);
  const isNaming = [requestID, eid, inc, article].some((name) => name !== undefined);
  if (isNaming && key !== named?.key) setNamed({ key, requestID, eid, inc, article });
  return named;
}

function readArticle({ table, sys_id: id, title }: RouteQuery): NamedWorkflow['article'] {
  const isWhole = typeof id === 'string' && typeof title === 'string' && id && title;
  return table === 'kb_knowledge' && isWhole ? { id, title } : undefined;
}
