import type { ReactNode } from 'react';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import styles from './profile.module.css';

interface InfoItemProps {
  readonly icon: IconName;
  readonly label: ReactNode;
  /** Without it the item is left out. */
  readonly children?: ReactNode;
}

/** One thing to know about somebody, inside a `<dl>`. */
export function InfoItem({ icon, label, children }: InfoItemProps) {
  if (!children) return null;
  return (
    <div className={styles.item}>
      <Icon name={icon} />
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  );
}
