import type { ComponentProps, ReactNode } from 'react';
import { classNames } from './classNames';

export interface FieldsProps extends ComponentProps<'fieldset'> {
  /** Names the whole group; needed for boxes and radios that answer one question. */
  readonly label?: ReactNode;
  readonly required?: boolean;
  /** "equal": side by side while there is room, all of one width. "inline": one after the other. Otherwise below each other. */
  readonly layout?: 'equal' | 'inline';
}

/** Fields that belong together: `<Fields label="Notify me" layout="inline"><Checkbox label="By mail" ... />...</Fields>`. */
export function Fields({ label, required, layout, className, children, ...rest }: FieldsProps) {
  return (
    <fieldset {...rest} className={classNames(required && 'required', 'group', className)}>
      {label != null && label !== '' && <legend>{label}</legend>}
      <div className={classNames(layout, 'fields')}>{children}</div>
    </fieldset>
  );
}
