import type { ReactNode } from 'react';
import { classNames } from './classNames';

export interface DividerProps {
  /** Only room, no line. */
  readonly hidden?: boolean;
  readonly className?: string;
  readonly children?: ReactNode;
}

/** A line between two parts; with children it runs on both sides of them: `<Divider>Or</Divider>`. */
export function Divider({ hidden, className, children }: DividerProps) {
  return children == null ? (
    <hr className={classNames('ui', hidden && 'blank', 'divider', className)} />
  ) : (
    <div className={classNames('ui horizontal divider', className)}>{children}</div>
  );
}
