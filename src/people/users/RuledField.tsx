import { InputField, type InputFieldProps } from '#/ui/fields/InputField';

/** A line of text that says what is wrong as soon as somebody has left it: the button to save waits for it. */
export function RuledField(props: InputFieldProps) {
  return <InputField {...props} synchroError={props.meta?.touched === true} />;
}
