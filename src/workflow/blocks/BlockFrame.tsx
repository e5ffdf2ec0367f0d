import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { useBlock } from './BlockContext';
import styles from './BlockFrame.module.css';

interface BlockFrameProps {
  /** "centered" for pictures and headlines. */
  readonly align?: 'start' | 'centered';
  readonly className?: string;
  readonly children?: ReactNode;
}

/**
 * The outermost element of each block: its place in the column, and its marks for tests and styles. A block that loads
 * first draws a `Loader` instead, and all that stands below it waits with it.
 */
export function BlockFrame({ align = 'start', className, children }: BlockFrameProps) {
  const { template, type } = useBlock();
  return (
    <div
      className={classNames(
        'block',
        styles.block,
        align === 'centered' && styles.centered,
        className,
      )}
      data-blocktype={type}
      data-template={template}
    >
      {children}
    </div>
  );
}
