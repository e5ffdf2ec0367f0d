import type { ReactNode } from 'react';
import styles from './profile.module.css';

interface ProfileSectionProps {
  readonly title: string;
  /** A button at the end of the title's line. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

export function ProfileSection({ title, action, children }: ProfileSectionProps) {
  return (
    <section className={styles.section}>
      <div className={styles.heading}>
        <h3>{title}</h3>
        {action}
      </div>
      {children}
    </section>
  );
}
