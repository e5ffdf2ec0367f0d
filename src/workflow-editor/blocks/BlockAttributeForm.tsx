import { memo, useCallback } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { Header } from '#/ui/kit/Header';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { BlockTypes } from '../blockTypes';
import type { EditedBlock } from '../records';
import { AttributeField } from './AttributeField';
import styles from './blocks.module.css';
import { validateRequiredFields } from './validateRequiredFields';

interface BlockAttributeFormProps {
  readonly type: string;
  readonly blockData: EditedBlock;
  /** The task's attributes, which blocks read and write. Keep the list: a new one draws all their drop-downs anew. */
  readonly attributesSelectable?: readonly DropdownOption<string>[];
  /** Both change a list of the block itself, and stay the same functions. */
  readonly addOptionCallback: (id: EditedBlock['id'], name: string, item: unknown) => void;
  readonly removeOptionCallback: (id: EditedBlock['id'], name: string, place: number) => void;
}

const NO_ATTRIBUTES: readonly DropdownOption<string>[] = [];

/**
 * All that an author sets in a block, as the definition of its type says. What is typed goes into the edited task at once;
 * what changes there by other ways doesn't come back. The form stays in the store while its block isn't drawn.
 */
export const BlockAttributeForm = memo(function BlockAttributeForm({
  type,
  blockData,
  attributesSelectable = NO_ATTRIBUTES,
  addOptionCallback,
  removeOptionCallback,
}: BlockAttributeFormProps) {
  const { formatMessage } = useIntl();
  // Most tasks count their blocks from 1.
  const taskId = useAppSelector(({ editor }) => editor.currentEditingTask?.id);
  const { id } = blockData;
  const addOptionFn = useCallback(
    (name: string, item: unknown) => addOptionCallback(id, name, item),
    [addOptionCallback, id],
  );
  const removeOptionFn = useCallback(
    (name: string, place: number) => removeOptionCallback(id, name, place),
    [removeOptionCallback, id],
  );
  const definition = BlockTypes.get(type);
  if (id === undefined || id === '') throw new Error('blockData must have an id');
  if (!definition) return null;
  return (
    <ErrorForm
      key={taskId}
      form={`TaskEditor.${id}`}
      isOneOfMany
      subject={taskId}
      initialValues={blockData}
      destroyOnUnmount={false}
      validate={validateRequiredFields}
    >
      <Header as="h4" size="small">
        {formatMessage({ id: 'console.workflow.block' }, { label: definition.label })}
      </Header>
      <div className={styles.fields}>
        {Object.entries(definition.blobAttributes).map(
          ([name, schema]) =>
            !HIDDEN.includes(name) &&
            !schema.uncontrolled && (
              <AttributeField
                key={name}
                name={name}
                schema={schema}
                templates={definition.templates}
                attributesSelectable={attributesSelectable}
                addOptionFn={addOptionFn}
                removeOptionFn={removeOptionFn}
              />
            ),
        )}
      </div>
    </ErrorForm>
  );
});

const HIDDEN: readonly string[] = ['id', 'type'];
