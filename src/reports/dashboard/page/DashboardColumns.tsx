import { Children, type ComponentProps } from 'react';
import styles from './DashboardColumns.module.css';

/** The first half of the widgets beside the others, as the view's settings have it; below each other where there is no room. */
export function DashboardColumns({ children, ...rest }: ComponentProps<'div'>) {
  const widgets = Children.toArray(children);
  const half = Math.floor(widgets.length / 2);
  return (
    <div {...rest}>
      <div className={styles.columns}>
        {half > 0 && <div>{widgets.slice(0, half)}</div>}
        <div>{widgets.slice(half)}</div>
      </div>
    </div>
  );
}
