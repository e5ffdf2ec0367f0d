import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { taskThunks } from '../taskCommands';
import { ConditionEntriesEditor } from './ConditionEntriesEditor';
import styles from './conditions.module.css';
import { selectConditionSetForForm } from './selectConditionSetForForm';

/** Decides where people go after a task. What was typed stays there until another task is opened. */
export function ConditionForm({ taskId }: { readonly taskId: number }) {
  const { formatMessage } = useIntl();
  const initialValues = useAppSelector(selectConditionSetForForm);
  const { isLoading: isBusy, conditionSet } = useAppSelector(({ editor }) => editor.tasks);
  const dispatch = useAppDispatch();
  if (!isBusy && !conditionSet.url) {
    return (
      <LoadFailure
        header={formatMessage({ id: 'ui.load.failed' })}
        onTry={() => void dispatch(taskThunks.loadConditionSet(taskId)).catch(passOver)}
      />
    );
  }
  return (
    <ErrorForm
      form="ConditionForm"
      subject={taskId}
      initialValues={initialValues}
      enableReinitialize="merge"
      destroyOnUnmount={false}
    >
      {/* What is typed while a save runs would be lost with its answer. */}
      <div className={styles.form} inert={isBusy}>
        <div className={styles.fields}>
          <FormField name="name" label={formatMessage({ id: 'console.common.name' })} />
          <FormField
            name="failure_workflow_task"
            label={formatMessage({ id: 'console.workflow.failure_task' })}
          />
          <FormField
            name="failure_workflow"
            label={formatMessage({ id: 'console.workflow.failure_workflow' })}
          />
        </div>
        <ConditionEntriesEditor />
      </div>
    </ErrorForm>
  );
}
