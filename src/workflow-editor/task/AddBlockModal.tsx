import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { BlockTypes } from '../blockTypes';
import { EditorModal } from '../EditorModal';
import { workflowEditorActions } from '../workflowEditorActions';

const OPTIONS = [...BlockTypes].map(([type, { label }]) => ({ value: type, text: label }));

/** Adds a block to the end of a task. */
export function AddBlockModal({ taskId }: { readonly taskId: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [type, setType] = useState('');
  return (
    <EditorModal
      trigger={
        <Button basic icon="tasks" onClick={() => setType('')}>
          {formatMessage({ id: 'console.workflow.add_block' })}
        </Button>
      }
      headerContent={formatMessage({ id: 'console.workflow.add_block' })}
      acceptContent={formatMessage({ id: 'label.add' })}
      onAccept={(close) => {
        if (!type) return;
        const slots = BlockTypes.get(type)?.blobAttributes.inputValue?.arrayShape;
        dispatch(workflowEditorActions.addBlock(taskId, type, slots));
        close();
      }}
    >
      <p>{formatMessage({ id: 'console.workflow.add_block_text' })}</p>
      <Field label={formatMessage({ id: 'console.workflow.block_type' })}>
        <Dropdown
          search
          selectOnBlur
          placeholder={formatMessage({ id: 'console.workflow.type_to_search' })}
          options={OPTIONS}
          value={type}
          onChange={setType}
        />
      </Field>
    </EditorModal>
  );
}
