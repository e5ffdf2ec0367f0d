import type { ComponentProps } from 'react';
import { classNames } from './classNames';

export interface TableRowProps extends ComponentProps<'tr'> {
  /** Chosen, or open beside the table. */
  readonly active?: boolean;
  readonly disabled?: boolean;
}

/** A row of a `Table`; its cells are `td` elements. */
export function TableRow({ active, disabled, className, ...rest }: TableRowProps) {
  return (
    <tr
      {...rest}
      aria-disabled={disabled || undefined}
      className={classNames(active && 'active', disabled && 'disabled', className) || undefined}
    />
  );
}
