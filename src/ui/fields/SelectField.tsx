import { DropdownField, type DropdownFieldProps } from './DropdownField';
import { FormField, type FormFieldProps } from './FormField';

/** `<SelectField name="priority" label="Priority" options={priorities} />`, inside a form. */
export function SelectField(props: FormFieldProps<DropdownFieldProps>) {
  return <FormField {...props} component={DropdownField} />;
}
