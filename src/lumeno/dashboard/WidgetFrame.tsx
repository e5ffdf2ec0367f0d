import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import { FigureFrame } from '../admin/page/FigureFrame';
import { Button } from '../Button';
import { createKeys } from '../createKeys';
import { InfoPopover } from './InfoPopover';
import type { WidgetFrameSettings } from './records';
import styles from './WidgetFrame.module.css';

export interface WidgetFrameProps extends WidgetFrameSettings {
  /** The chart, table or tiles. They get every property that the frame doesn't know, in place of their own. */
  readonly children?: ReactNode;
  readonly [setting: string]: unknown;
}

/** What all widgets of a dashboard have in common: a title, buttons, and room for figures that may be on their way. */
export function WidgetFrame({
  title,
  description,
  actions = [],
  height = 400,
  state = 'ready',
  onRetry,
  isLoading = false,
  isEmpty = false,
  isScrolling = false,
  onScroll,
  className,
  children,
  ...settings
}: WidgetFrameProps) {
  const { formatMessage } = useIntl();
  const keys = createKeys(actions.map(({ content }) => content));
  return (
    <FigureFrame
      title={title}
      className={className}
      height={height}
      state={isLoading && state === 'ready' ? 'loading' : state}
      onRetry={onRetry}
      isEmpty={isLoading || isEmpty}
      empty={formatMessage({ id: 'console.dashboard.no_data' })}
      actions={
        (actions.length > 0 || description) && (
          <div className={styles.actions}>
            {actions.map((action, index) => (
              <Button key={keys[index]} size="small" {...action} />
            ))}
            {description && <InfoPopover subject={title} message={description} />}
          </div>
        )
      }
    >
      <Boundaries>
        <div
          className={classNames(styles.area, isScrolling && styles.scrolling, className)}
          onScroll={isScrolling ? onScroll : undefined}
        >
          {Children.map(children, (child) =>
            isValidElement(child) ? cloneElement(child, settings) : child,
          )}
        </div>
      </Boundaries>
    </FigureFrame>
  );
}
