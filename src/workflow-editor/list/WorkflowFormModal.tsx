import type { FormValues } from '#/core/forms/formRecord';
import { getFormValue, isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage as format } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { EditorModal } from '../EditorModal';
import type { EditedWorkflow } from '../records';
import { workflowListThunks } from '../workflowListCommands';

const FORM = 'WorkflowForm';

interface WorkflowFormModalProps {
  readonly trigger: TriggerElement;
  /** Gets another name. Without it a new workflow begins, and opens. */
  readonly existingWorkflow?: EditedWorkflow;
}

export function WorkflowFormModal({ trigger, existingWorkflow }: WorkflowFormModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const name = useAppSelector((state) => getFormValue(state, FORM, 'name')) as string;
  const isValid = useAppSelector((state) => isFormValid(state, FORM));
  const { createNewWorkflow, editWorkFlow } = workflowListThunks;
  return (
    <EditorModal
      trigger={trigger}
      headerContent={formatMessage({
        id: existingWorkflow ? 'label.edit_workflow' : 'label.create_new_workflow',
      })}
      acceptContent={formatMessage({ id: 'label.Submit' })}
      isAcceptDisabled={!isValid}
      onAccept={async (close) => {
        await dispatch(
          existingWorkflow ? editWorkFlow({ name }, existingWorkflow) : createNewWorkflow({ name }),
        );
        close();
      }}
    >
      <EditorModal.Form
        form={FORM}
        initialValues={{ name: existingWorkflow?.name ?? '' }}
        validate={checkName}
      >
        <FormField
          name="name"
          required
          showErrorsWithoutSubmitting
          label={formatMessage({ id: 'label.workflow_name' })}
        />
      </EditorModal.Form>
    </EditorModal>
  );
}

/** What is merely missing needs no words. */
function checkName({ name }: FormValues) {
  if (typeof name !== 'string' || name === '') return { name: true };
  return name.trim() ? {} : { name: format({ id: 'console.workflow.value_missing' }) };
}
