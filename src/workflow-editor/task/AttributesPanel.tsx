import { askToConfirm } from '#/backend/shells/askToConfirm';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import { TaskAttributeModal } from '../blocks/TaskAttributeModal';
import type { TaskAttribute, TaskAttributes } from '../records';
import { taskThunks } from '../taskCommands';
import { describeAttribute, toExpression } from './listAttributeOptions';
import styles from './task.module.css';

interface AttributesPanelProps {
  readonly attributes: TaskAttributes | null | undefined;
}

/** The data of a task, with the words by which its texts name each piece. */
export function AttributesPanel({ attributes }: AttributesPanelProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Two quick changes would each send all attributes, and the second undo the first.
  const isResting = useAppSelector(({ editor }) => editor.saveStatus.taskFormSaveInProgress);

  const remove = async (key: string, { name, object }: TaskAttribute) => {
    const question = { text: 'console.workflow.delete_attribute', values: { name } } as const;
    if (!(await askToConfirm({ ...question, title: 'label.delete' }))) return;
    await dispatch(taskThunks.removeAttributeToTask(name, object, key)).catch(passOver);
  };
  return (
    <aside className={styles.attributes}>
      <Header as="h4">{formatMessage({ id: 'console.workflow.attributes' })}</Header>
      <TaskAttributeModal
        taskAttributes={attributes}
        trigger={
          <Button basic size="small" icon="add" disabled={isResting}>
            {formatMessage({ id: 'console.workflow.add_attribute' })}
          </Button>
        }
      />
      {Object.entries(attributes ?? {}).map(([key, attribute]) => {
        const { app_label: model, name } = attribute;
        return (
          <div key={key} className={styles.attribute}>
            <Field label={`${model}:${name}`} hint={describeAttribute(attribute)}>
              <Input
                readOnly
                size="small"
                value={`{{${toExpression(key)}}}`}
                onFocus={({ target }) => target.select()}
              />
            </Field>
            <TaskAttributeModal
              taskAttributes={attributes}
              existingAttribute={attribute}
              existingKey={key}
              trigger={
                <Button
                  transparent
                  size="small"
                  icon="edit"
                  disabled={isResting}
                  aria-label={formatMessage({ id: 'console.workflow.edit_name' }, { name })}
                />
              }
            />
            <Button
              transparent
              size="small"
              icon="trash"
              disabled={isResting}
              aria-label={formatMessage({ id: 'console.common.delete_name' }, { name })}
              onClick={() => void remove(key, attribute)}
            />
          </div>
        );
      })}
    </aside>
  );
}
