import type { MouseEvent, ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import styles from './ListItem.module.css';

export interface ItemTargetProps {
  /** An address of `appRoutes.genPath`. */
  readonly to?: string;
  readonly onClick?: (event: MouseEvent<HTMLElement>) => void;
  readonly active?: boolean;
  readonly disabled?: boolean;
  /** Shows a check mark. */
  readonly isSelected?: boolean;
  readonly isLoading?: boolean;
  /** An entry with a button of its own is pressed by that, unless it is a link. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

/** The one link or button of an entry. It lies under the whole entry, so that a press anywhere meets it. */
export function ItemTarget(props: ItemTargetProps) {
  const { to, onClick, active, disabled, isSelected, isLoading, action, children } = props;
  if (isLoading) return children;
  if (to !== undefined && !disabled) {
    return (
      <Link className={styles.target} to={to} onClick={onClick} aria-current={active || undefined}>
        {children}
      </Link>
    );
  }
  if (!onClick || action != null) return children;
  return (
    <button
      type="button"
      className={styles.target}
      disabled={disabled}
      aria-pressed={isSelected}
      onClick={onClick}
    >
      {children}
    </button>
  );
}
