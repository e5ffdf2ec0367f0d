import type { CSSProperties, ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Section } from '../../Section';
import styles from './FigureFrame.module.css';
import { LoadFrame, type LoadFrameProps } from './LoadFrame';

export interface FigureFrameProps extends LoadFrameProps {
  readonly title?: string;
  /** What is counted, and how. */
  readonly sub?: string;
  /** Stands at the far end of the title. */
  readonly actions?: ReactNode;
  /** Takes a whole row. */
  readonly isWide?: boolean;
  /** Of the figures, in pixels: then nothing moves when they come. */
  readonly height?: number | 'auto';
  readonly className?: string;
}

/**
 * Holds a chart or a table of figures, and keeps its place while they are on their way. Frames stand in `FigureFrame.Grid`.
 *
 * `<FigureFrame.Grid><FigureFrame title="Cases a day" state={state} onRetry={load} isEmpty={days.length === 0}><Chart days={days} /></FigureFrame></FigureFrame.Grid>`
 */
function FigureFrameView({
  title,
  sub,
  actions,
  isWide,
  height = 'auto',
  className,
  empty,
  ...rest
}: FigureFrameProps) {
  const { formatMessage } = useIntl();
  return (
    <Section
      title={title}
      titleSub={sub}
      titlePost={actions}
      className={classNames(styles.frame, isWide && styles.wide, className)}
      style={height === 'auto' ? undefined : ({ '--frame-height': `${height}px` } as CSSProperties)}
    >
      <LoadFrame {...rest} empty={empty ?? formatMessage({ id: 'console.figures.empty' })} />
    </Section>
  );
}

function FigureGrid({ children }: { readonly children: ReactNode }) {
  return <div className={styles.grid}>{children}</div>;
}

export const FigureFrame = Object.assign(FigureFrameView, { Grid: FigureGrid });
