import type { ReactNode } from 'react';
import { Button } from '#/ui/kit/Button';
import styles from './ListFilterTrigger.module.css';

export interface ListFilterTriggerProps {
  /** Of the button that opens the filter. */
  readonly id?: string;
  readonly label: ReactNode;
  readonly action?: ReactNode;
  readonly filteredCount?: number;
  readonly filteredCountLabel?: string;
  readonly open: boolean;
  /** The id of the menu that it opens. */
  readonly menuId: string;
  readonly onClick: () => void;
}

/** The line above a list: what opens its filter, how many entries fit, and an action while the filter is closed. */
export function ListFilterTrigger(props: ListFilterTriggerProps) {
  const {
    id,
    label,
    action,
    filteredCount,
    filteredCountLabel = '',
    open,
    menuId,
    onClick,
  } = props;
  return (
    <div className={styles.line} data-component="ListFilterTrigger">
      <Button
        id={id}
        transparent
        icon="chevron down"
        iconAtEnd
        className={styles.label}
        aria-expanded={open}
        aria-controls={menuId}
        onClick={onClick}
      >
        <span className="text">
          {label}
          {filteredCount ? (
            <>
              {' '}
              <b>
                ({filteredCount} {filteredCountLabel})
              </b>
            </>
          ) : null}
        </span>
      </Button>
      {action != null && (
        <div className={styles.action} data-open={open} inert={open}>
          {action}
        </div>
      )}
    </div>
  );
}
