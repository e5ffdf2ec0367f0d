import { Input } from '#/ui/kit/Input';
import { getSharedProps, type ControlProps } from './controlProps';

/** Gives the chosen files. No file can be chosen beforehand, whatever the record holds. */
export function FileControl(props: ControlProps) {
  return (
    <Input
      {...getSharedProps(props)}
      fluid
      type="file"
      onChange={(event) => props.onChange(event.target.files)}
    />
  );
}
