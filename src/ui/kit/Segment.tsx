import type { ComponentProps } from 'react';
import { classNames } from './classNames';

export interface SegmentProps extends ComponentProps<'div'> {
  /** Lifts it off the page a little more. */
  readonly raised?: boolean;
  /** No ground and no edge, only the room. */
  readonly basic?: boolean;
  /** No room inside, for lists and tables that reach the edge. */
  readonly fitted?: boolean;
}

/** A surface that holds what belongs together: `<Segment><Header>Team</Header>...</Segment>`. */
export function Segment({ raised, basic, fitted, className, ...rest }: SegmentProps) {
  return (
    <div
      {...rest}
      className={classNames(
        'ui',
        raised && 'raised',
        basic && 'basic',
        fitted && 'fitted',
        'segment',
        className,
      )}
    />
  );
}
