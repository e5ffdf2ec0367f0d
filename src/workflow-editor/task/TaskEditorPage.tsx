import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { chainThunks } from '../chainCommands';
import { taskThunks } from '../taskCommands';
import { TaskEditor } from './TaskEditor';

/** Edits the task that the address names. */
export function TaskEditorPage({ params }: RouteViewProps<'editor.workflowTask'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const workflowID = Number(params.workflowID);
  const taskID = Number(params.workflowTaskID);
  const { items, workflow, error } = useAppSelector(({ editor }) => editor.tasks);
  const task = useAppSelector(({ editor }) => editor.currentEditingTask);
  const isChainThere = workflow?.id === workflowID && items !== null;
  const hasTasks = isChainThere && items.length > 0;

  const load = useCallback(
    () => void dispatch(chainThunks.openTasks(workflowID)).catch(passOver),
    [dispatch, workflowID],
  );
  const isChainMissing = useRef(!hasTasks);
  useEffect(() => {
    if (isChainMissing.current) load();
    // Whoever comes by the browser's Back may land in another workflow.
    isChainMissing.current = true;
  }, [load]);

  /** When the tasks load again, as after a new one, what is typed stays. */
  const selected = useRef<number>(undefined);
  // Whoever comes back to a task doesn't see for a moment what they have discarded.
  useLayoutEffect(() => {
    if (!hasTasks) return;
    if (selected.current === taskID) {
      dispatch(taskThunks.restoreConditionSet(taskID));
      return;
    }
    selected.current = taskID;
    dispatch(taskThunks.selectTask(taskID));
  }, [dispatch, hasTasks, taskID]);

  useEffect(() => () => dispatch(taskThunks.forgetTyped()), [dispatch]);

  // Until the tasks are there, the store may hold the copy of an earlier visit, with what was discarded.
  const [isReady, setReady] = useState(hasTasks);
  if (hasTasks && !isReady) setReady(true);
  const isOpen = isReady && task?.id === taskID;
  return (
    <LoadFrame
      state={
        error ? (isOpen ? 'outdated' : 'failed') : isOpen || isChainThere ? 'ready' : 'loading'
      }
      onRetry={load}
      isEmpty={!isOpen}
      empty={isChainThere && formatMessage({ id: 'console.workflow.unknown_task' })}
    >
      {isOpen && <TaskEditor key={taskID} task={task} workflowID={workflowID} />}
    </LoadFrame>
  );
}
