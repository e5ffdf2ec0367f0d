import type { ComponentProps } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Boundaries } from '#/ui/boundary/Boundaries';
import styles from './Columns.module.css';

export interface ColumnsProps extends ComponentProps<'div'> {
  /** How many columns there are where they fit; without it, as many as are wide enough to read. */
  readonly count?: number;
}

/** Lets blocks flow into columns, none of them torn apart: `<Columns count={2}>...</Columns>`. */
export function Columns({ count, style, className, ...rest }: ColumnsProps) {
  return (
    <Boundaries>
      <div
        data-component="Columns"
        {...rest}
        className={classNames(styles.columns, count !== undefined && styles.counted, className)}
        style={count === undefined ? undefined : { columnCount: count, ...style }}
      />
    </Boundaries>
  );
}
