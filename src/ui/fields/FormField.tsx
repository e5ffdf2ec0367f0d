import type { ComponentType } from 'react';
import type { FieldOptions } from '#/core/forms/formCommands';
import { useStoreField, type FieldInput, type FieldMeta } from '#/core/forms/useStoreField';
import { InputField, type InputFieldProps } from './InputField';

interface BoundProps {
  readonly input: FieldInput;
  readonly meta?: FieldMeta;
}

export type FormFieldProps<Props extends BoundProps> = Omit<Props, 'input' | 'meta' | 'onChange'> &
  FieldOptions & {
    /** Leads to the value: "title", "groups[1].title". */
    readonly name: string;
  };

type Drawn<Props> = { readonly component: ComponentType<Props> };

/**
 * Binds a field to the form around it (`ErrorForm`). Everything beside its own properties goes to the component:
 *
 * `<FormField name="title" label="Title" />`
 * `<FormField name="team" component={DropdownField} label="Team" options={teams} />`
 */
export function FormField(props: FormFieldProps<InputFieldProps>): React.JSX.Element;
export function FormField<Props extends BoundProps>(
  props: FormFieldProps<Props> & Drawn<Props>,
): React.JSX.Element;
export function FormField<Props extends BoundProps>({
  name,
  component,
  normalize,
  onChange,
  ...rest
}: FormFieldProps<Props> & Partial<Drawn<Props>>) {
  const bound = useStoreField(name, { normalize, onChange });
  const Component = (component ?? InputField) as ComponentType<BoundProps>;
  return <Component {...rest} {...bound} />;
}
