import { useState } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { isFormPristine } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { PageBar } from '#/lumeno/admin/page/PageBar';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Icon } from '#/ui/kit/Icon';
import { Tabs } from '#/ui/kit/Tabs';
import { TaskNameModal } from '../blocks/TaskNameModal';
import { conditionThunks } from '../conditionCommands';
import { ConditionForm } from '../conditions/ConditionForm';
import { EditorSaveButton } from '../EditorSaveButton';
import { hasWrongForms } from '../editorSelectors';
import type { EditedTask } from '../records';
import { taskThunks } from '../taskCommands';
import { BlockTab } from './BlockTab';
import styles from './task.module.css';

interface TaskEditorProps {
  readonly task: EditedTask;
  readonly workflowID: number;
}

type Tab = 'Block' | 'Conditions';

/** One task: its blocks and its data on one side, and what follows it on the other. */
export function TaskEditor({ task, workflowID }: TaskEditorProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const { saveStatus, tasks } = useAppSelector(({ editor }) => editor);
  const hasErrors = useAppSelector(hasWrongForms);
  const areConditionsSaved = useAppSelector((state) => isFormPristine(state, 'ConditionForm'));
  const [activeItem, setActiveItem] = useState<Tab>('Block');
  usePageTitle(task.name);

  const { id, post_condition_group: group, related_workflow_condition: address } = task;
  const hasConditions = Boolean(group ?? address);
  const isOnBlocks = activeItem === 'Block';
  const isSaving = saveStatus.taskFormSaveInProgress || tasks.isLoading;

  const tell = (error: unknown) =>
    void dispatch(tellFailure('console.workflow.save_failed', error));
  const saveBlocks = () =>
    dispatch(taskThunks.saveTask(id)).catch((error: unknown) => {
      // Of a refused call people have heard from the client.
      if (!isHttpFailure(error)) tell(error);
    });
  const saveConditions = () => dispatch(conditionThunks.saveConditions(id)).catch(tell);
  const createConditions = () =>
    dispatch(conditionThunks.createFinalCondition(id)).then(
      () => setActiveItem('Conditions'),
      tell,
    );
  const items = [
    {
      key: 'Block',
      title: formatMessage({ id: 'console.workflow.block_tab' }),
      content: <BlockTab task={task} />,
    },
    hasConditions
      ? {
          key: 'Conditions',
          title: formatMessage({ id: 'console.workflow.conditions' }),
          content: <ConditionForm taskId={id} />,
        }
      : {
          key: 'create',
          disabled: tasks.isLoading,
          title: (
            <>
              <Icon name="add" /> {formatMessage({ id: 'console.workflow.create_conditions' })}
            </>
          ),
        },
  ];
  return (
    <div className={styles.page}>
      <LeaveQuestion
        isDirty={saveStatus.taskFormIsChanged || !areConditionsSaved}
        question={formatMessage({ id: 'console.workflow.leave_question' })}
      />
      <div className={styles.head}>
        <h2 className="only-heard">{task.name}</h2>
        <Dropdown
          search
          aria-label={formatMessage({ id: 'console.workflow.task' })}
          placeholder={formatMessage({ id: 'console.workflow.select_task' })}
          options={(tasks.items ?? [task]).map((one) => ({ value: one.id, text: one.name }))}
          value={id}
          onChange={(workflowTaskID) =>
            history.push(appRoutes.genPath('editor.workflowTask', { workflowID, workflowTaskID }))
          }
        />
        <TaskNameModal />
      </div>
      <Tabs
        keepsPanels
        active={activeItem}
        items={items}
        onChange={(key) => {
          if (key === 'create') void createConditions();
          else setActiveItem(key as Tab);
        }}
      />
      <PageBar className={styles.bar}>
        <EditorSaveButton
          erroed={hasErrors}
          saved={isOnBlocks ? !saveStatus.taskFormIsChanged : areConditionsSaved}
          loading={isSaving}
          text={formatMessage({
            id: isOnBlocks ? 'console.workflow.save_blocks' : 'console.workflow.save_conditions',
          })}
          onSaveFunc={() => void (isOnBlocks ? saveBlocks() : saveConditions())}
        />
      </PageBar>
    </div>
  );
}
