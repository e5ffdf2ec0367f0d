import { useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue, isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage as format } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { chainThunks } from '../chainCommands';
import { EditorModal } from '../EditorModal';
import type { EditedTask, EditedWorkflow } from '../records';

const FORM = 'AddTaskForm';
const NOTHING = { name: '' };

interface AddTaskModalProps {
  readonly workflow: EditedWorkflow;
  readonly trigger: TriggerElement;
}

/** Names a new task, which goes to the end of the workflow. */
export function AddTaskModal({ workflow, trigger }: AddTaskModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const typed = useAppSelector((state) => getFormValue(state, FORM, 'name'));
  const name = readName(typed);
  const isValid = useAppSelector((state) => isFormValid(state, FORM));
  /** What a try has made that broke off. The next one completes it. */
  const [begun, setBegun] = useState<EditedTask>();
  return (
    <EditorModal
      trigger={trigger}
      headerContent={formatMessage({ id: 'label.add_workflow_task' })}
      acceptContent={formatMessage({ id: 'label.add' })}
      isAcceptDisabled={!isValid}
      onAccept={async (close) => {
        if (!name) return;
        try {
          await dispatch(chainThunks.addTask(name, workflow, undefined, begun));
          setBegun(undefined);
        } catch (error) {
          setBegun((last) => readCreated<EditedTask>(error) ?? last);
          throw error;
        }
        close();
      }}
    >
      <EditorModal.Form form={FORM} initialValues={NOTHING} validate={checkName}>
        <FormField
          name="name"
          required
          // Blanks look like nothing, and need a word.
          showErrorsWithoutSubmitting={Boolean(typed)}
          label={formatMessage({ id: 'console.common.name' })}
        />
      </EditorModal.Form>
    </EditorModal>
  );
}

function checkName({ name }: FormValues) {
  return readName(name) ? {} : { name: format({ id: 'console.workflow.value_missing' }) };
}

function readName(name: unknown): string {
  return typeof name === 'string' ? name.trim() : '';
}
