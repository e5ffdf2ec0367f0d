import { createContext, useContext, useId, useLayoutEffect } from 'react';
import type { WorkflowRequest } from '../records';
import type { Proceed, StepHook, StepHooks, StepKind } from './StepHooks';

/**
 * "busy": a block works, and nobody can press anything. "closed": it can't do its work, so there is no way forward.
 * "skipped": Skip has been pressed and only marks the task, which shows at its button. "leading": a block leads on, or
 * out, without a button of the task.
 */
export type Hold = 'busy' | 'closed' | 'skipped' | 'leading';

/** What the form of a task offers to its blocks. */
export interface WorkflowStep {
  readonly hooks: StepHooks;
  readonly hold: (owner: string, hold: Hold | undefined) => void;
  /** A block says that it shows what is wrong with a field; the form itself shows the rest. */
  readonly claimErrors: (owner: string, name: string | undefined) => void;
  /** As a press on Next, less what the blocks do before it. */
  readonly proceed: Proceed;
  /** For a block whose own command has moved on: where that was the last task, the workflow closes. */
  readonly tellMove: (request: WorkflowRequest) => void;
  /** Leaves the workflow without a question; it can be taken up again. */
  readonly close: () => void;
}

export const WorkflowStepContext = createContext<WorkflowStep | undefined>(undefined);

export function useWorkflowStep(): WorkflowStep {
  const step = useContext(WorkflowStepContext);
  if (!step) throw new Error('A block stands outside of a workflow.');
  return step;
}

/** For a block that moves on, or leaves, by itself. Where it can't, the task needs another way out. */
export function useOwnMove(canMove = true): Pick<WorkflowStep, 'proceed' | 'tellMove' | 'close'> {
  useHold(canMove ? 'leading' : undefined);
  return useWorkflowStep();
}

/**
 * Does a block's work when Next is pressed and the form is valid:
 *
 *     useSubmitHook(async (proceed) => {
 *       await dispatch(orderCart());
 *       await proceed();
 *     });
 *
 * The form is busy until the promise has settled. A failure that is thrown keeps the task; the command has told of it.
 */
export function useSubmitHook(hook: StepHook | undefined): void {
  useStepHook('submit', hook);
}

export function useBackHook(hook: StepHook | undefined): void {
  useStepHook('back', hook);
}

export function useSkipHook(hook: StepHook | undefined): void {
  useStepHook('skip', hook);
}

/** Keeps all buttons of the form waiting for as long as it is true. */
export function useBusyBlock(isBusy: boolean): void {
  useHold(isBusy ? 'busy' : undefined);
}

export function useHold(kind: Hold | undefined): void {
  const { hold } = useWorkflowStep();
  const owner = useId();
  useLayoutEffect(() => {
    hold(owner, kind);
    return () => hold(owner, undefined);
  }, [hold, owner, kind]);
}

function useStepHook(kind: StepKind, hook: StepHook | undefined): void {
  const { hooks } = useWorkflowStep();
  const owner = useId();
  useLayoutEffect(() => hooks.set(kind, owner, hook));
  useLayoutEffect(() => () => hooks.set(kind, owner, undefined), [hooks, kind, owner]);
}
