import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useHold } from '#/workflow/blocks/WorkflowStep';
import { tellInForm } from '#/workflow/describeStepFailure';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { MayNotTeachError } from '../teachCommands';

/**
 * Does what has to be done before anybody can go on from a task. The form says why it has failed; the block then offers
 * to try again by what this gives back. "failed" is for what people have been told already.
 */
export function usePreparation(prepare: () => Promise<unknown>): (() => void) | undefined {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<'running' | 'done' | 'failed'>('running');
  useHold(({ running: 'busy', failed: 'closed', done: undefined } as const)[status]);
  const run = useEffectEvent(() => {
    prepare().then(
      (outcome) => setStatus(outcome === 'failed' ? outcome : 'done'),
      (error: unknown) => {
        // Another text has taken the place of the task by then.
        if (!(error instanceof MayNotTeachError)) dispatch(tellInForm(error));
        setStatus('failed');
      },
    );
  });
  useEffect(() => {
    if (status === 'running') run();
  }, [status]);
  const retry = () => {
    dispatch(workflowStateActions.setBlockErrors());
    setStatus('running');
  };
  return status === 'failed' ? retry : undefined;
}
