import { useFieldList } from '#/core/forms/useFieldList';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import type { ObjectInstance } from '../records';
import styles from './conditions.module.css';

const FIELDS = {
  instance_name: 'console.workflow.instance_name',
  object: 'console.workflow.object',
  app_label: 'console.workflow.app_label',
} as const;

const FILTER_FIELDS = {
  assigned_to: 'console.workflow.assigned_to',
  requester: 'console.workflow.requester',
  requested_for: 'console.workflow.requested_for',
  status: 'console.common.status',
} as const;

interface ObjectInstancesEditorProps {
  /** Leads to the list in the form around it. */
  readonly name: string;
  /** Told of each change, with the name. */
  readonly addOptionFn?: (name: string) => void;
  readonly removeOptionFn?: (name: string, index: number) => void;
}

/** The records that a condition asks about. */
export function ObjectInstancesEditor({
  name,
  addOptionFn,
  removeOptionFn,
}: ObjectInstancesEditorProps) {
  const { formatMessage } = useIntl();
  const { items, insert, remove } = useFieldList<ObjectInstance>(name);
  return (
    <>
      <div className={styles.tools}>
        <Button
          basic
          size="small"
          icon="add"
          onClick={() => {
            insert({});
            addOptionFn?.(name);
          }}
        >
          {formatMessage({ id: 'console.workflow.add_instance' })}
        </Button>
      </div>
      {items.map((_, index) => {
        const title = formatMessage({ id: 'console.workflow.instance' }, { index });
        return (
          // oxlint-disable-next-line react/no-array-index-key -- instances have nothing else to tell them apart
          <Segment key={index} className={styles.instance}>
            <div className={styles.instanceHead}>
              <Header as="h4" size="small">
                {title}
              </Header>
              <Button
                basic
                size="small"
                icon="trash"
                aria-label={formatMessage({ id: 'console.common.delete_name' }, { name: title })}
                onClick={() => {
                  remove(index);
                  removeOptionFn?.(name, index);
                }}
              />
            </div>
            <div className={styles.fields}>
              {Object.entries(FIELDS).map(([field, id]) => (
                <FormField
                  key={field}
                  name={`${name}[${index}].${field}`}
                  label={formatMessage({ id })}
                />
              ))}
            </div>
            <Header as="h4" size="small">
              {formatMessage({ id: 'console.workflow.object_filter' })}
            </Header>
            <div className={styles.fields}>
              {Object.entries(FILTER_FIELDS).map(([field, id]) => (
                <FormField
                  key={field}
                  name={`${name}[${index}].object_filter.${field}`}
                  label={formatMessage({ id })}
                />
              ))}
            </div>
          </Segment>
        );
      })}
    </>
  );
}
