import type { ReactNode } from 'react';
import { classNames } from './classNames';

export interface DimmerProps {
  readonly active: boolean;
  /** Light instead of dark. */
  readonly inverted?: boolean;
  /** Stands on the veil, mostly a `Loader`. */
  readonly veil?: ReactNode;
  readonly className?: string;
  /** What is veiled; it can't be used meanwhile. */
  readonly children: ReactNode;
}

/** Lays a veil over a part of the page: `<Dimmer active={isSaving} inverted veil={<Loader />}>...</Dimmer>`. */
export function Dimmer({ active, inverted, veil, className, children }: DimmerProps) {
  return (
    <div className={classNames('ui dimmable', className)} aria-busy={active || undefined}>
      <div inert={active}>{children}</div>
      {active && <div className={classNames('ui', inverted && 'inverted', 'dimmer')}>{veil}</div>}
    </div>
  );
}
