import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './ReportColumns.module.css';

interface ReportColumnsProps {
  /** On a phone the chart stands below what it shows, because it has to be asked for. */
  readonly isAskedFor?: boolean;
  readonly children: ReactNode;
}

/** A chart, and beside it what it shows; on a phone below each other: `<ReportColumns><FigureFrame /><Section /></ReportColumns>`. */
export function ReportColumns({ isAskedFor = false, children }: ReportColumnsProps) {
  return (
    <div className={classNames(styles.columns, isAskedFor && styles.askedFor)}>{children}</div>
  );
}
