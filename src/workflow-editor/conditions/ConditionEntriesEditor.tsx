import { useState } from 'react';
import { useFieldList } from '#/core/forms/useFieldList';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Accordion } from '#/ui/kit/Accordion';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import type { EditedCondition } from '../conditionValues';
import styles from './conditions.module.css';
import { ObjectInstancesEditor } from './ObjectInstancesEditor';

const FIELDS = {
  description: 'console.common.description',
  conditions: 'console.workflow.conditions',
  success_workflow_task: 'console.workflow.success_task',
  success_workflow: 'console.workflow.success_workflow',
  ordering: 'console.workflow.ordering',
} as const;

/** The conditions of a set. They are tried in their order, and the first that holds leads on. */
export function ConditionEntriesEditor() {
  const { formatMessage } = useIntl();
  const { items, insert, remove } = useFieldList<EditedCondition>('condition_entry');
  /** The places of the panels that stand open. */
  const [open, setOpen] = useState<readonly number[]>([]);
  const toggle = (place: number, isOpen: boolean) =>
    setOpen((places) => [...places.filter((one) => one !== place), ...(isOpen ? [place] : [])]);
  return (
    <section>
      <div className={styles.tools}>
        <Button
          basic
          size="small"
          icon="add"
          onClick={() => {
            insert({});
            toggle(items.length, true);
          }}
        >
          {formatMessage({ id: 'console.workflow.add_conditions' })}
        </Button>
      </div>
      {items.map(({ description, url }, index) => {
        const title = formatMessage({ id: 'console.workflow.condition' }, { index });
        const unnamed = url ? '' : formatMessage({ id: 'console.workflow.empty_description' });
        return (
          <Accordion
            // oxlint-disable-next-line react/no-array-index-key -- new conditions are known by their place alone
            key={index}
            open={open.includes(index)}
            onOpenChange={(isOpen) => toggle(index, isOpen)}
            title={
              <Header as="div" size="small" sub={description || unnamed}>
                {title}
              </Header>
            }
          >
            <div className={styles.entry}>
              <div className={styles.entryHead}>
                <Header as="h3" size="small">
                  {formatMessage({ id: 'console.workflow.condition_set' })}
                </Header>
                <Button
                  transparent
                  icon="trash"
                  aria-label={formatMessage({ id: 'console.common.delete_name' }, { name: title })}
                  onClick={() => {
                    remove(index);
                    toggle(index, false);
                  }}
                />
              </div>
              {Object.entries(FIELDS).map(([name, id]) => (
                <FormField
                  key={name}
                  name={`condition_entry[${index}].${name}`}
                  label={formatMessage({ id })}
                />
              ))}
              <Header as="h3" size="small" dividing>
                {formatMessage({ id: 'console.workflow.objects' })}
              </Header>
              <ObjectInstancesEditor name={`condition_entry[${index}].object_instances`} />
            </div>
          </Accordion>
        );
      })}
    </section>
  );
}
