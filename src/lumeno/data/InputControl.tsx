import { Input } from '#/ui/kit/Input';
import { NumberInput } from '#/ui/kit/NumberInput';
import { getSharedProps, type ControlProps } from './controlProps';

export function InputControl(props: ControlProps) {
  const { type, value, onChange } = props;
  const Control = type === 'number' ? NumberInput : Input;
  return (
    <Control
      {...getSharedProps(props)}
      fluid
      type={type}
      // A stored password is for this record, not for whoever is signed in.
      autoComplete={type === 'password' ? 'new-password' : undefined}
      value={String(value)}
      onChange={(event) => onChange(event.target.value)}
    />
  );
}
