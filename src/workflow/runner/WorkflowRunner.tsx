import { useEffect, useEffectEvent, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import type { WorkflowRequest } from '../records';
import { getTaskValues, getTaskView, getWorkflowProgress } from '../workflowSelectors';
import { workflowTaskThunks } from '../workflowTaskCommands';
import type { TaskMoves } from './useTaskStep';
import styles from './WorkflowForm.module.css';
import { WorkflowForm } from './WorkflowForm';

interface WorkflowRunnerProps {
  readonly requestID: number;
  /** After each move. Without a current task the request is done. */
  readonly onMove: (request: WorkflowRequest) => void;
  /** Leaves the workflow, without a question. */
  readonly onClose: () => void;
  /** There was nothing to show, not even why. Without it the person may try again here. */
  readonly onFailure?: (error: unknown) => void;
}

type Opening = 'loading' | 'open' | 'failed';

/** Runs one workflow request, from where it stands. Another one needs another `key`. */
export function WorkflowRunner({ requestID, onMove, onClose, onFailure }: WorkflowRunnerProps) {
  const dispatch = useAppDispatch();
  const [opening, setOpening] = useState<Opening>('loading');
  const tellFailure = useEffectEvent((error: unknown) => onFailure?.(error));
  const open = useEffectEvent(() => {
    dispatch(workflowTaskThunks.resumeWorkflow(requestID)).then(
      (outcome) => outcome !== 'dropped' && setOpening('open'),
      (error: unknown) => {
        setOpening('failed');
        tellFailure(error);
      },
    );
  });
  useEffect(() => {
    if (opening === 'loading') open();
  }, [opening]);

  if (opening !== 'open') {
    const hasFailed = opening === 'failed';
    return (
      <Opening hasFailed={hasFailed} onTryAgain={() => setOpening('loading')} onClose={onClose} />
    );
  }
  return <OpenTask requestID={requestID} onMove={onMove} onClose={onClose} />;
}

interface OpeningProps {
  readonly hasFailed: boolean;
  readonly onTryAgain: () => void;
  readonly onClose: () => void;
}

function Opening({ hasFailed, onTryAgain, onClose }: OpeningProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.waiting}>
      <Button transparent className={styles.exit} onClick={onClose}>
        {formatMessage({ id: 'label.exit' })}
      </Button>
      <Loader size="large" />
      {hasFailed && <TryAgainButton onTry={onTryAgain} />}
    </div>
  );
}

function OpenTask({
  requestID,
  onMove,
  onClose,
}: Pick<WorkflowRunnerProps, 'requestID' | 'onMove' | 'onClose'>) {
  const task = useAppSelector(getTaskView);
  const initialValues = useAppSelector(getTaskValues);
  const progress = useAppSelector(getWorkflowProgress);
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  const [repeats, setRepeats] = useState(0);
  const taskKey = `${useTaskKey(requestID)}${repeats ? `/${repeats}` : ''}`;
  const dispatch = useAppDispatch();
  const take = async (step: Command<Promise<WorkflowRequest | 'dropped'>>): Promise<boolean> => {
    const { workflowTaskID: before } = dispatch(
      (_, getState) => getState().workflowState.sessionId,
    );
    const request = await dispatch(step);
    if (request === 'dropped') return true;
    // The same questions about something else, as one device after the other: the answers begin anew.
    if (request.current_workflowtask?.id === before) setRepeats((count) => count + 1);
    onMove(request);
    return true;
  };
  const { catchUp, submitTask, goBack, skipTask } = workflowTaskThunks;
  const moves: TaskMoves = {
    catchUp: async () => {
      const request = await dispatch(catchUp(requestID));
      if (request && request !== 'dropped') onMove(request);
      return request !== undefined;
    },
    submit: (values) => take(submitTask(requestID, values)),
    back: () => take(goBack(requestID)),
    skip: () => take(skipTask(requestID)),
    tellMove: onMove,
  };
  return (
    <WorkflowForm
      task={task}
      taskKey={taskKey}
      initialValues={initialValues}
      progress={progress}
      isLoading={isLoading}
      moves={moves}
      onClose={onClose}
    />
  );
}

/** After the last task its blocks stay where they are: some have something to say until the person leaves. */
function useTaskKey(requestID: number): string {
  const taskID = useAppSelector(({ workflowState }) => workflowState.sessionId.workflowTaskID);
  const [lastID, setLastID] = useState(taskID);
  if (taskID !== null && taskID !== lastID) setLastID(taskID);
  return `${requestID}/${taskID ?? lastID}`;
}
