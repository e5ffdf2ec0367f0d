/*
 * Chooses the fields for one attribute of a block and draws them. `findKind` turns the attribute's
 * name and schema type into a key of `FIELDS`, and the component found there gets the same props,
 * of which it takes what it needs. Inputs go to `InputValueFields`, once or once per slot, lists
 * to their own editor, and what remains ends in one or several `MemberField`s.
 */
import { memo, useMemo, type ComponentType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import type { AttributeSchema } from '#/workflow/blocks/blockSchema';
import { BlockArrayAttributeEditor } from './BlockArrayAttributeEditor';
import { InputValueFields } from './InputValueFields';
import { MemberField } from './MemberField';

/**
 * `memo` compares these one by one, so lists and functions that are made anew at each drawing of
 * the parent would draw every attribute again.
 */
export interface AttributeFieldProps {
  readonly name: string;
  readonly schema: AttributeSchema;
  /** Those that may draw the block. */
  readonly templates: readonly string[];
  readonly attributesSelectable: readonly DropdownOption<string>[];
  readonly addOptionFn: (name: string, item: Readonly<Record<string, unknown>>) => void;
  readonly removeOptionFn: (name: string, place: number) => void;
}

/** What an author sets for one attribute of a block, by the kind of the attribute. */
export const AttributeField = memo(function AttributeField(props: AttributeFieldProps) {
  // The component comes from a table that is made once. One made here would be a new type at each
  // drawing, and React would throw away its fields, with the focus in them.
  const Drawn = FIELDS[findKind(props)];
  return <Drawn {...props} />;
});

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `findKind` takes its return
 * type: a kind without a component doesn't compile.
 */
const FIELDS = {
  template: TemplateField,
  input: ({ name, schema, attributesSelectable }) => (
    <InputValueFields
      label={name}
      isMapRequired={schema.objectShape?.map?.required}
      isValueRequired={schema.objectShape?.value?.required}
      attributesSelectable={attributesSelectable}
    />
  ),
  inputs: SlotFields,
  record: RecordFields,
  list: ({ name, schema, addOptionFn, removeOptionFn }) => (
    <BlockArrayAttributeEditor
      name={name}
      item={schema}
      addOptionFn={addOptionFn}
      removeOptionFn={removeOptionFn}
    />
  ),
  plain: ({ name, schema }) => <MemberField name={name} label={name} schema={schema} />,
} satisfies Record<string, ComponentType<AttributeFieldProps>>;

/**
 * The name `template` wins over any type. After that the type decides, and `inputValue` has its
 * own variants: as `arrayOf` it gives `inputs`, where a list named `choices` gives `list`. An
 * `inputValue` of another type is `plain`.
 */
function findKind({ name, schema: { type } }: AttributeFieldProps): keyof typeof FIELDS {
  if (name === 'template') return 'template';
  if (type === 'object') return name === 'inputValue' ? 'input' : 'record';
  if (type === 'arrayOf') return name === 'inputValue' ? 'inputs' : 'list';
  return 'plain';
}

function TemplateField({ name, schema, templates }: AttributeFieldProps) {
  const { formatMessage } = useIntl();
  const options = useMemo(
    () => templates.map((template) => ({ value: template, text: template })),
    [templates],
  );
  return (
    <FormField
      name={name}
      component={DropdownField}
      label={formatMessage({ id: 'console.workflow.select_template' })}
      placeholder={formatMessage({ id: 'console.workflow.template' })}
      options={options}
      required={schema.required}
      showErrorsWithoutSubmitting
    />
  );
}

function SlotFields({ name, schema: { arrayShape }, attributesSelectable }: AttributeFieldProps) {
  // An array describes one slot per entry. A shape that is a single record has no slots, so
  // nothing is drawn for it.
  const slots = Array.isArray(arrayShape) ? arrayShape : [];
  // The comment serves as the key, so it must differ between the slots of a block. Places count
  // from 0: a first slot with the comment "Name" is labelled "inputValue - 0 Name".
  return slots.map(({ comment, map, value }, place) => (
    <InputValueFields
      key={comment}
      label={`${name} - ${place} ${comment}`}
      place={place}
      isMapRequired={map.required}
      isValueRequired={value?.required}
      attributesSelectable={attributesSelectable}
    />
  ));
}

/**
 * Members are addressed by a path: `next` in `footer` becomes the field `footer.next`, while its
 * label stays `next`.
 */
function RecordFields({ name, schema }: AttributeFieldProps) {
  return (
    <Fields label={name} layout="equal">
      {Object.entries(schema.objectShape ?? {}).map(([member, memberSchema]) => (
        <MemberField key={member} name={`${name}.${member}`} label={member} schema={memberSchema} />
      ))}
    </Fields>
  );
}
