import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import styles from './PickTile.module.css';

interface PickTileProps extends Omit<ComponentProps<'button'>, 'type'> {
  /** What has been picked. */
  readonly chosen?: ReactNode;
  /** Says more about it. */
  readonly description?: string;
  /** Says at the end of the tile what a press does. */
  readonly action?: string;
  /** What can be picked here, while nothing is. */
  readonly children?: ReactNode;
}

/** Opens the window in which something is picked, and shows what has been. */
export function PickTile({
  action,
  chosen,
  description,
  className,
  children,
  ...rest
}: PickTileProps) {
  const isChosen = chosen != null && chosen !== '';
  return (
    <button {...rest} type="button" className={classNames(styles.tile, className)}>
      <span className={styles.words}>
        {isChosen ? <strong>{chosen}</strong> : children}
        {isChosen && description && <span className={styles.description}>{description}</span>}
      </span>
      {action ? (
        <span className={styles.action}>{action}</span>
      ) : (
        <Icon
          name={isChosen ? 'check' : 'chevron right'}
          className={isChosen ? styles.check : undefined}
        />
      )}
    </button>
  );
}
