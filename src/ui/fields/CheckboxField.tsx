import { CheckboxToggleField, type CheckboxToggleFieldProps } from './CheckboxToggleField';
import { FormField, type FormFieldProps } from './FormField';

/** `<CheckboxField name="isActive" label="Active" toggle />`, inside a form. */
export function CheckboxField(props: FormFieldProps<CheckboxToggleFieldProps>) {
  return <FormField {...props} component={CheckboxToggleField} />;
}
