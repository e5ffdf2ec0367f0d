import type { ComponentProps } from 'react';
import { classNames } from './classNames';

export interface LoaderProps extends ComponentProps<'output'> {
  /** Stands in the line of text; otherwise it is centred with room around it. */
  readonly inline?: boolean;
  /** For dark ground. */
  readonly inverted?: boolean;
  readonly size?: 'small' | 'large';
}

/** Shows that something is on its way; children are the words under the ring. It appears after a moment, so quick answers don't flicker. */
export function Loader({ inline, inverted, size, className, children, ...rest }: LoaderProps) {
  return (
    <output
      {...rest}
      className={classNames(
        'ui',
        size,
        inline && 'inline',
        inverted && 'inverted',
        'loader',
        className,
      )}
    >
      {children}
    </output>
  );
}
