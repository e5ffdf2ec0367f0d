import { Choice, type CheckboxProps } from './Checkbox';

/** One of several choices that share a `name`: `<Radio name="sort" value="newest" label="Newest" checked={...} onChange={...} />`. */
export function Radio(props: Omit<CheckboxProps, 'indeterminate'>) {
  return <Choice {...props} kind="radio" />;
}
