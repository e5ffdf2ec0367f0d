/*
 * Picks the input for one value of a block from the value's schema. The component holds no state:
 * the field's name is the path under which the surrounding form keeps the value. A list of allowed
 * values goes before the type, and what is neither restricted nor a truth becomes a text or number
 * input.
 */
import { memo, useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import type { AttributeSchema } from '#/workflow/blocks/blockSchema';

interface MemberFieldProps {
  /** Leads to the value: "text", "options[1].label". */
  readonly name: string;
  readonly label: string;
  readonly schema: AttributeSchema;
}

/** One value of a block: a choice, a truth, a number or a text. */
export const MemberField = memo(function MemberField({ name, label, schema }: MemberFieldProps) {
  const { type, required, restrictToOptions } = schema;
  // Asked before the type, so a number with fixed options is a dropdown as well.
  if (restrictToOptions) return <ChoiceField name={name} label={label} schema={schema} />;
  if (type === 'bool' || type === 'boolean')
    return <CheckboxField name={name} label={label} alignLabel />;
  return (
    <FormField
      name={name}
      label={label}
      type={type === 'number' ? 'number' : 'text'}
      placeholder={label}
      required={required}
      showErrorsWithoutSubmitting
    />
  );
});

function ChoiceField({ name, label, schema }: MemberFieldProps) {
  const { formatMessage } = useIntl();
  const { required, restrictToOptions } = schema;
  const empty = formatMessage({ id: 'console.workflow.empty_option' });
  // Just an optional value can be emptied again. With the options a and b, it offers the empty
  // entry, a, b; a required one offers a, b.
  const options = useMemo(
    () => [
      ...(required ? [] : [{ value: '', text: empty }]),
      ...(restrictToOptions ?? []).map((value) => ({ value, text: value })),
    ],
    [required, restrictToOptions, empty],
  );
  return (
    <FormField
      name={name}
      component={DropdownField}
      label={label}
      options={options}
      required={required}
      showErrorsWithoutSubmitting
    />
  );
}
