import type { ComponentProps } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './PageBar.module.css';

/** Buttons for what is above, always at the foot of the window: of a form that is saved, or of selected rows. */
export function PageBar({ className, ...rest }: ComponentProps<'div'>) {
  return <div {...rest} className={classNames(styles.bar, className)} />;
}
