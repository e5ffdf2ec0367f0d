/*
 * A button that opens a dialog with a single field, which begins with the name of the current
 * task. The typed name lives in a store form, from where it is read for the thunk when people
 * accept. Without a current task there is no button.
 */
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue, isFormValid } from '#/core/forms/formSelectors';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage as format } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { EditorModal } from '../EditorModal';
import { taskThunks } from '../taskCommands';

/**
 * The form and both selectors must share this name, or the dialog would read another form than it
 * fills.
 */
const FORM = 'WorkflowTaskForm';

/** Renames the task that is being edited. */
export function TaskNameModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const task = useAppSelector(({ editor }) => editor.currentEditingTask);
  const name = useAppSelector((state) => getFormValue(state, FORM, 'name'));
  const isValid = useAppSelector((state) => isFormValid(state, FORM));
  // After the hooks, whose order must stay the same at each render.
  if (!task) return null;
  const label = formatMessage({ id: 'console.workflow.task_name' });
  return (
    <EditorModal
      trigger={
        <Button
          transparent
          icon="write"
          aria-label={formatMessage({ id: 'console.workflow.edit_name' }, { name: task.name })}
        />
      }
      headerContent={formatMessage({ id: 'console.workflow.edit_task' })}
      acceptContent={formatMessage({ id: 'label.save' })}
      isAcceptDisabled={!isValid}
      onAccept={(close) => {
        // A failure brings the old name back, and people hear of it from the client.
        if (typeof name === 'string' && name !== task.name) {
          // Left out when the name is as before, so accepting without an edit sends nothing.
          dispatch(taskThunks.updateTaskName(task, name)).catch(passOver);
        }
        close();
      }}
    >
      <EditorModal.Form form={FORM} initialValues={{ name: task.name }} validate={checkName}>
        <FormField name="name" label={label} placeholder={label} showErrorsWithoutSubmitting />
      </EditorModal.Form>
    </EditorModal>
  );
}

/**
 * An empty record means valid. It runs outside a component's render, so it takes the plain
 * formatMessage and not the hook's.
 */
function checkName({ name }: FormValues) {
  return name ? {} : { name: format({ id: 'console.workflow.value_missing' }) };
}
