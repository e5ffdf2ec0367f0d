import { useCallback, useEffect } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { chainThunks } from '../chainCommands';
import { EditorSaveButton } from '../EditorSaveButton';
import { WorkflowFormModal } from '../list/WorkflowFormModal';
import type { EditedTask } from '../records';
import { AddTaskModal } from './AddTaskModal';
import { DeleteTaskConfirm } from './DeleteTaskConfirm';
import styles from './TaskChainList.module.css';
import { useShownChain } from './useShownChain';

/** The tasks of a workflow, in the order in which people get to see them. */
export function TaskChainList({ params }: RouteViewProps<'editor.workflow'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const workflowID = Number(params.workflowID);
  const { saveStatus, tasks } = useAppSelector(({ editor }) => editor);
  const chain = useShownChain(workflowID);
  const load = useCallback(
    () => void dispatch(chainThunks.openTasks(workflowID)).catch(passOver),
    [dispatch, workflowID],
  );
  useEffect(load, [load]);

  const { workflowFormIsChanged: isChanged, workflowFormSaveInProgress: isSaving } = saveStatus;
  // Neighbours that are about to change, or that nobody knows for sure, can't be linked.
  const isUnsure = isChanged || Boolean(tasks.error);
  const isBusy = isSaving || tasks.isLoading;
  return (
    <ConsolePage
      title={chain?.workflow.name ?? ''}
      actions={
        chain && (
          <>
            <WorkflowFormModal
              existingWorkflow={chain.workflow}
              trigger={
                <Button
                  basic
                  icon="edit"
                  aria-label={formatMessage({ id: 'label.edit_workflow' })}
                />
              }
            />
            <EditorSaveButton
              loading={isSaving}
              saved={!isChanged}
              onSaveFunc={() => void dispatch(chainThunks.saveTasksRearrangement())}
            />
          </>
        )
      }
    >
      <LoadFrame
        state={tasks.error ? (chain ? 'outdated' : 'failed') : chain ? 'ready' : 'loading'}
        onRetry={load}
        isEmpty={!chain}
      >
        {chain && (
          <div className={styles.chain}>
            {chain.items.length === 0 && (
              <p className={styles.nothing}>{formatMessage({ id: 'console.workflow.no_tasks' })}</p>
            )}
            <ol className={styles.tasks}>
              {chain.items.map((task) => (
                <li key={task.id}>
                  <TaskRow task={task} workflowID={workflowID} canDelete={!isBusy && !isUnsure} />
                </li>
              ))}
            </ol>
            <AddTaskModal
              workflow={chain.workflow}
              trigger={
                <Button fluid size="large" icon="tasks" loading={isBusy} disabled={isUnsure}>
                  {formatMessage({ id: 'label.add_workflow_task' })}
                </Button>
              }
            />
          </div>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

interface TaskRowProps {
  readonly task: EditedTask;
  readonly workflowID: number;
  readonly canDelete: boolean;
}

function TaskRow({ task: { id, name }, workflowID, canDelete }: TaskRowProps) {
  const { formatMessage } = useIntl();
  const address = appRoutes.genPath('editor.workflowTask', { workflowID, workflowTaskID: id });
  return (
    <Segment className={styles.task}>
      <Header as="h3" size="small">
        {name}
      </Header>
      <Button
        basic
        icon="edit"
        aria-label={formatMessage({ id: 'console.workflow.edit_name' }, { name })}
        render={<Link to={address} />}
      />
      <DeleteTaskConfirm
        taskId={id}
        workflowID={workflowID}
        trigger={
          <Button
            basic
            icon="close"
            disabled={!canDelete}
            aria-label={formatMessage({ id: 'console.common.delete_name' }, { name })}
          />
        }
      />
    </Segment>
  );
}
