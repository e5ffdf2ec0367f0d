import type { CSSProperties, ReactNode, Ref, UIEventHandler } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { joinRefs } from '#/ui/kit/joinRefs';
import styles from './ScrollArea.module.css';
import { useScrollEnd } from './useScrollEnd';

export interface ScrollAreaProps extends Pick<
  CSSProperties,
  'height' | 'width' | 'maxWidth' | 'margin' | 'padding'
> {
  readonly id?: string;
  /** Keeps the end in sight: each drawing scrolls there, and so does what grows by itself. */
  readonly scrollBottom?: boolean;
  /** Shows that there is more below, until somebody has seen the end. */
  readonly indicateScrolling?: boolean;
  /** False where the surroundings have no height of their own: it is then as high as its content. */
  readonly absolute?: boolean;
  readonly onScroll?: UIEventHandler<HTMLDivElement>;
  /** The element that scrolls. */
  readonly ref?: Ref<HTMLDivElement>;
  readonly children?: ReactNode;
}

/** What is longer than its frame scrolls inside it: `<ScrollArea height="45vh">{rows}</ScrollArea>`. */
export function ScrollArea({
  id,
  height = '100%',
  width = '100%',
  maxWidth = '100%',
  margin,
  padding,
  scrollBottom = false,
  indicateScrolling = false,
  absolute = true,
  onScroll,
  ref,
  children,
}: ScrollAreaProps) {
  const { view, content, hasMore, look } = useScrollEnd({ scrollBottom, indicateScrolling });
  return (
    <div
      id={id}
      className={classNames('scroll-area', hasMore && 'scrolling', styles.area)}
      style={{ height, width, maxWidth, margin }}
    >
      <div
        ref={joinRefs(view, ref)}
        className={classNames('scroll-content', styles.view, absolute && styles.filling)}
        onScroll={(event) => {
          look();
          onScroll?.(event);
        }}
      >
        <div ref={content} className={styles.content} style={{ padding }}>
          {children}
        </div>
      </div>
    </div>
  );
}
