import { useId, useLayoutEffect, useRef, useState, type FocusEvent, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import styles from './ChatMessageExpandable.module.css';

/** In pixels; what is higher shows only its beginning. */
const BUBBLE_COLLAPSE_HEIGHT = 200;
/** Fewer characters than these are never so high, and need no measuring. */
const SHORT_TEXT = 180;

interface ChatMessageExpandableProps {
  readonly isExpandable: boolean;
  readonly text: string;
  readonly children: ReactNode;
}

/** Folds a long text, with a button that shows the rest. It measures once, when it is first drawn. */
export function ChatMessageExpandable({
  isExpandable,
  text,
  children,
}: ChatMessageExpandableProps) {
  const { formatMessage } = useIntl();
  const id = useId();
  const content = useRef<HTMLDivElement>(null);
  const [state, setState] = useState<'short' | 'folded' | 'open'>('short');
  const isMeasured = isExpandable && (text.length > SHORT_TEXT || text.includes('\n'));

  useLayoutEffect(() => {
    const height = isMeasured ? (content.current?.offsetHeight ?? 0) : 0;
    // oxlint-disable-next-line react/set-state-in-effect -- only the browser knows the height
    if (height > BUBBLE_COLLAPSE_HEIGHT) setState('folded');
    // oxlint-disable-next-line react/exhaustive-deps -- once: a text that somebody reads doesn't fold under their eyes
  }, []);

  const isLong = isExpandable && state !== 'short';
  const isFolded = isLong && state === 'folded';
  const handleFocus = (event: FocusEvent) => {
    // The keyboard has reached a link that may be out of sight.
    if (isFolded && event.target.matches(':focus-visible')) setState('open');
  };
  return (
    <>
      <div
        ref={content}
        id={id}
        className={classNames(isFolded && styles.folded)}
        onFocus={handleFocus}
      >
        {children}
      </div>
      {isLong && (
        <button
          type="button"
          className={styles.toggle}
          aria-expanded={!isFolded}
          aria-controls={id}
          onClick={() => setState(isFolded ? 'open' : 'folded')}
        >
          {formatMessage({ id: isFolded ? 'ui.chat.show_more' : 'label.show_less' })}
          <Icon name={isFolded ? 'chevron down' : 'chevron up'} />
        </button>
      )}
    </>
  );
}
