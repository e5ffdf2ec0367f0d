import type { ElementType, PointerEvent, ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './Stat.module.css';

export interface StatProps {
  readonly label: string;
  /** Written out, with its unit; absent while it is on its way, and "–" where it can't be had. */
  readonly value?: ReactNode;
  /** A quieter line below. */
  readonly sub?: ReactNode;
  /** Leads to what was counted. */
  readonly onClick?: () => void;
  /** As wide as its surroundings. */
  readonly fluid?: boolean;
  readonly as?: ElementType;
  readonly className?: string;
}

/** A number in large, inside a `dl`: `<Stat label="Open cases" value="128" onClick={openCases} />`. */
export function Stat({
  label,
  value,
  sub,
  onClick,
  fluid = false,
  as: Element = 'div',
  className,
}: StatProps) {
  return (
    <Element
      data-component="Stat"
      className={classNames(styles.tile, !fluid && styles.narrow, className)}
    >
      <dt>
        {onClick ? (
          <button
            type="button"
            className={styles.button}
            onPointerEnter={takeFreeFocus}
            onPointerLeave={(event) => event.currentTarget.blur()}
            onClick={onClick}
          >
            {label}
          </button>
        ) : (
          label
        )}
      </dt>
      <dd className={styles.value}>{value ?? <span className={styles.blank} />}</dd>
      {sub != null && sub !== false && <dd className={styles.note}>{sub}</dd>}
    </Element>
  );
}

/** Whoever types goes on typing when the pointer passes, and what stands open stays open. */
const BUSY = 'input, textarea, select, [contenteditable], [aria-expanded="true"], .ui.floating *';

function takeFreeFocus({ currentTarget }: PointerEvent<HTMLElement>) {
  if (!document.activeElement?.matches(BUSY)) currentTarget.focus({ preventScroll: true });
}
