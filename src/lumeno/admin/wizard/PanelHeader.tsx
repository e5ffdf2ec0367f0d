import type { ReactNode } from 'react';
import styles from './Panel.module.css';

interface PanelHeaderProps {
  readonly content: string;
  readonly subheader?: ReactNode;
}

/** Says at the top of a wizard's column what is chosen in it: `<PanelHeader content="Categories" subheader="Groups of keywords" />`. */
export function PanelHeader({ content, subheader }: PanelHeaderProps) {
  return (
    <div className={styles.header}>
      <h3>{content}</h3>
      {subheader && <p>{subheader}</p>}
    </div>
  );
}
