import { Input } from '#/ui/kit/Input';
import { getSharedProps, type ControlProps } from './controlProps';

/** Gives the chosen files. No file can be chosen beforehand, so without a choice the record keeps what it holds. */
export function FileControl(props: ControlProps) {
  return (
    <Input
      {...getSharedProps(props)}
      fluid
      type="file"
      onChange={(event) =>
        props.onChange(event.target.files?.length ? event.target.files : undefined)
      }
    />
  );
}
