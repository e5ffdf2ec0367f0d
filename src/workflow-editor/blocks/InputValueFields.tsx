import { useIntl } from '#/i18n/useIntl';
import { DropdownField, type DropdownFieldProps } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField, type TextAreaFieldProps } from '#/ui/fields/TextAreaField';
import { Fields } from '#/ui/kit/Fields';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

interface InputValueFieldsProps {
  readonly label: string;
  /** Where a block has several inputs: which one. */
  readonly place?: number;
  readonly isMapRequired?: boolean;
  readonly isValueRequired?: boolean;
  readonly attributesSelectable: readonly DropdownOption<string>[];
}

/** Where an answer comes from and goes to, and what stands there until then. */
export function InputValueFields({
  label,
  place,
  isMapRequired,
  isValueRequired,
  attributesSelectable,
}: InputValueFieldsProps) {
  const { formatMessage } = useIntl();
  const end = place ?? '';
  const placeholder = formatMessage({ id: 'console.workflow.map' });
  return (
    <Fields label={label} layout="equal">
      <FormField
        name={`inputValue.map${end}`}
        component={AttributeDropdown}
        label={formatMessage({ id: 'console.workflow.map_to' })}
        placeholder={placeholder}
        options={attributesSelectable}
        required={isMapRequired}
        showErrorsWithoutSubmitting
      />
      <FormField
        name={`inputValue.mapDefault${end}`}
        component={AttributeDropdown}
        label={formatMessage({ id: 'console.workflow.map_default' })}
        placeholder={placeholder}
        options={attributesSelectable}
        showErrorsWithoutSubmitting
      />
      <FormField
        name={`inputValue.value${end}`}
        component={ValueField}
        label={formatMessage({ id: 'console.common.value' })}
        placeholder={formatMessage({ id: 'console.common.value' })}
        rows={1}
        growing
        required={isValueRequired}
      />
    </Fields>
  );
}

/** An attribute that the task has lost still stands in the block, and shows. */
function AttributeDropdown(props: DropdownFieldProps) {
  const { value } = props.input;
  const isLost =
    typeof value === 'string' && value && !props.options.some((option) => option.value === value);
  return <DropdownField {...props} chosenOptions={isLost ? [{ value, text: value }] : undefined} />;
}

/** A truth or a number shows as a text, and stays what it is until somebody types. */
function ValueField({ input, ...props }: TextAreaFieldProps) {
  const { value } = input;
  const text = typeof value === 'string' ? value : value == null ? '' : JSON.stringify(value);
  return (
    <TextAreaField {...props} input={{ ...input, value: text, onBlur: () => input.onBlur() }} />
  );
}
