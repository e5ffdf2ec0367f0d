import type { ComponentProps } from 'react';
import { classNames } from './classNames';

export interface ListProps extends ComponentProps<'ul'> {
  /** Lines between the entries. */
  readonly divided?: boolean;
  /** Entries that can be pressed light up under the pointer. */
  readonly selection?: boolean;
  readonly horizontal?: boolean;
}

/** A list of `ListEntry`: `<List divided selection>...</List>`. */
export function List({ divided, selection, horizontal, className, ...rest }: ListProps) {
  return (
    <ul
      {...rest}
      className={classNames(
        'ui',
        divided && 'divided',
        selection && 'selection',
        horizontal && 'horizontal',
        'list',
        className,
      )}
    />
  );
}
