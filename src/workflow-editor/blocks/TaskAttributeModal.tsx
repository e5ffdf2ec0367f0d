/*
 * A dialog around the attribute form, for adding and editing alike. The models come from the
 * server into the store, and the form's values are checked against them and against the attributes
 * that the task has. Accepting hands no values to the thunk: they stand in the store under
 * ATTRIBUTE_FORM, which is also where the validity that enables the button is read.
 */
import { useEffect, useMemo } from 'react';
import { isFormValid } from '#/core/forms/formSelectors';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { TriggerElement } from '#/ui/kit/Trigger';
import { EditorModal } from '../EditorModal';
import type { ObjectMapping, TaskAttribute, TaskAttributes } from '../records';
import { taskThunks } from '../taskCommands';
import { AddAttributeForm } from './AddAttributeForm';
import { ATTRIBUTE_FORM, checkAttribute, toAttributeValues } from './attributeForm';

interface TaskAttributeModalProps {
  readonly trigger: TriggerElement;
  readonly taskAttributes?: TaskAttributes | null;
  /** The one to edit, and its number; without them a new one is added. */
  readonly existingAttribute?: TaskAttribute;
  readonly existingKey?: string;
}

/**
 * Constants, so that what is missing is the same object at each render and doesn't look like a
 * change to the form below.
 */
const NO_ATTRIBUTES: TaskAttributes = {};
const NO_MODELS: readonly ObjectMapping[] = [];

/** Adds an attribute to the task that is being edited, or changes one. */
export function TaskAttributeModal({
  trigger,
  taskAttributes,
  existingAttribute,
  existingKey = '',
}: TaskAttributeModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const models = useAppSelector(({ editor }) => editor.objectMappingList) ?? NO_MODELS;
  const used = taskAttributes ?? NO_ATTRIBUTES;
  const isSaving = useAppSelector(({ editor }) => editor.saveStatus.taskFormSaveInProgress);
  const isValid = useAppSelector((state) => isFormValid(state, ATTRIBUTE_FORM));
  // Kept between renders, as toAttributeValues builds a new object at each call, and typing would
  // otherwise bring the form new initial values.
  const initialValues = useMemo(
    () => toAttributeValues(existingAttribute, existingKey),
    [existingAttribute, existingKey],
  );
  // Runs on mounting, not on opening. Until models are there, checkAttribute finds none and so
  // refuses neither a name nor writing.
  useEffect(() => {
    dispatch(taskThunks.loadObjectMapping()).catch(passOver);
  }, [dispatch]);
  return (
    <EditorModal
      trigger={trigger}
      headerContent={formatMessage({
        id: existingKey ? 'console.workflow.edit_attribute' : 'console.workflow.new_attribute',
      })}
      acceptContent={formatMessage({ id: existingKey ? 'label.edit' : 'label.add' })}
      isAcceptDisabled={!isValid || isSaving}
      onAccept={(close) => {
        // People hear of a failure from the client.
        dispatch(taskThunks.addAttributeToTask()).catch(passOver);
        // Doesn't wait for the answer: the dialog closes whether or not the attribute gets saved.
        close();
      }}
    >
      <EditorModal.Form
        form={ATTRIBUTE_FORM}
        initialValues={initialValues}
        validate={(values) => checkAttribute(values, models, used, existingAttribute)}
      >
        <AddAttributeForm
          existingAttribute={existingAttribute}
          objectMappingList={models}
          taskAttributes={used}
        />
      </EditorModal.Form>
    </EditorModal>
  );
}
