import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import { InputField, type InputFieldProps } from '#/ui/fields/InputField';

/** A line of an account's form. While it is empty it finds no fault: its mark says that it is needed. */
export function AccountInput({ name, ...rest }: FormFieldProps<InputFieldProps>) {
  return (
    <FormField
      autoComplete={rest.type === 'password' ? 'new-password' : 'off'}
      {...rest}
      name={name}
      id={`form-input-control-email-primary-${name}`}
      component={QuietInput}
    />
  );
}

function QuietInput({ meta, ...rest }: InputFieldProps) {
  return (
    <InputField {...rest} meta={rest.input.value === '' ? { ...meta, error: undefined } : meta} />
  );
}
