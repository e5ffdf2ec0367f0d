/*
 * Edits a list whose items all have the same members. The items come from the form's own list, and
 * the shape in the schema says how each member is drawn. Adding and removing are done twice, once
 * in the block through the callbacks and once in the form, so that both keep the same items in the
 * same order.
 */
import { isPlain } from '#/core/forms/areValuesEqual';
import { useFieldList } from '#/core/forms/useFieldList';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { Header } from '#/ui/kit/Header';
import type { AttributeSchema, BlockSchema } from '#/workflow/blocks/blockSchema';
import styles from './blocks.module.css';
import { MemberField } from './MemberField';

interface BlockArrayAttributeEditorProps {
  readonly name: string;
  readonly item: AttributeSchema;
  /** Both change the block itself. The form keeps a list of its own. */
  readonly addOptionFn: (name: string, item: Readonly<Record<string, unknown>>) => void;
  readonly removeOptionFn: (name: string, place: number) => void;
}

/** A list inside a block, as the choices of a question. */
export function BlockArrayAttributeEditor({
  name,
  item,
  addOptionFn,
  removeOptionFn,
}: BlockArrayAttributeEditorProps) {
  const { formatMessage } = useIntl();
  const { items, insert, remove } = useFieldList(name);
  // Here the shape is one record that holds for every item, not an array with an entry per place.
  // Without a shape, items have no fields.
  const shape = (item.arrayShape ?? {}) as BlockSchema;

  const add = () => {
    // Each member gets a value at once, because an item shows fields only for members it has. A
    // shape with a text `label` and a bool `hidden` gives `{ label: '', hidden: false }`.
    const fresh = Object.fromEntries(
      Object.entries(shape).map(([member, { type }]) => [member, type === 'bool' ? false : '']),
    );
    // The block and the form get the same item. With one call left out, their places would no
    // longer agree, and a later removal would hit different items.
    addOptionFn(name, fresh);
    insert(fresh);
  };
  return (
    <Fields label={name}>
      {items.map((values, place) => {
        // Serves as heading, as the name in the remove button's label and as the start of the
        // field names: `choices[0]` leads to `choices[0].label`.
        const path = `${name}[${place}]`;
        return (
          // oxlint-disable-next-line react/no-array-index-key -- the place is all that they have
          <div key={place} className={styles.item}>
            <div className={styles.itemHead}>
              <Header as="h5" size="small">
                {path}
              </Header>
              <Button
                transparent
                size="small"
                icon="trash"
                aria-label={formatMessage({ id: 'ui.common.remove' }, { name: path })}
                onClick={() => {
                  removeOptionFn(name, place);
                  remove(place);
                }}
              />
            </div>
            <div className={styles.fields}>
              {Object.keys(isPlain(values) ? values : {}).map((member) => {
                // A stored item may have members that the shape doesn't know. They get no field,
                // but stay in the item.
                const schema = shape[member];
                return (
                  schema && (
                    <MemberField
                      key={member}
                      name={`${path}.${member}`}
                      label={member}
                      schema={schema}
                    />
                  )
                );
              })}
            </div>
          </div>
        );
      })}
      <Button basic size="small" icon="add" onClick={add}>
        {formatMessage({ id: 'console.workflow.add_item' }, { name })}
      </Button>
    </Fields>
  );
}
