import type { ReactNode } from 'react';
import { classNames } from './classNames';
import type { Tone } from './Label';

export interface ProgressProps {
  readonly value: number;
  readonly total: number;
  /** Says what is making progress, for screen readers. */
  readonly 'aria-label': string;
  readonly tone?: Tone;
  readonly className?: string;
  /** Words below the bar. */
  readonly children?: ReactNode;
}

/** How far something has come: `<Progress aria-label="Tasks" value={3} total={8}>3/8</Progress>`. */
export function Progress({ value, total, tone, className, children, ...rest }: ProgressProps) {
  return (
    <div className={classNames('ui', tone, 'progress', className)}>
      <progress aria-label={rest['aria-label']} max={Math.max(total, 1)} value={value} />
      {children != null && <div className="words">{children}</div>}
    </div>
  );
}
