/*
 * Draws the controls of a Slider and reports the chosen index through onChoose. It keeps no state:
 * the active index comes in as a prop, and Slider decides what a choice changes. Ids built from
 * the same id and index tie each control to its slide.
 */
import type { KeyboardEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import styles from './SliderControls.module.css';

interface SliderControlsProps {
  readonly type: 'tabs' | 'numbers' | 'default';
  /** Made into the ids of the controls and of the slides. */
  readonly id: string;
  readonly count: number;
  readonly active: number;
  /** What the tabs read. */
  readonly titles?: readonly string[];
  readonly onChoose: (index: number) => void;
}

/** One control for each slide: a tab, its number, or a dot. The arrow keys move along them. */
export function SliderControls({ type, id, count, active, titles, onChoose }: SliderControlsProps) {
  const intl = useIntl();
  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const next = findNext(event.key, active, count);
    // Other keys, such as Tab and Enter, keep what the browser does with them.
    if (next === undefined) return;
    // Otherwise the arrow keys, Home and End could scroll the page as well.
    event.preventDefault();
    // The buttons stand in the order of the slides, so the index finds the right one. A tabIndex
    // of -1 doesn't keep a script from focusing it.
    event.currentTarget.querySelectorAll('button')[next]?.focus();
    onChoose(next);
  };
  const isTabs = type === 'tabs';
  // Tab stops only at the active control; the arrow keys lead to the others.
  return (
    <div
      className={isTabs ? classNames('ui tabs', styles.tabs) : undefined}
      data-component="SliderControls"
      data-type={type}
    >
      <div
        role="tablist"
        tabIndex={-1}
        className={isTabs ? 'titles' : styles.marks}
        onKeyDown={handleKeyDown}
      >
        {Array.from({ length: count }, (_, index) => (
          <button
            key={index}
            id={`${id}-control-${index}`}
            type="button"
            role="tab"
            aria-selected={index === active}
            aria-controls={`${id}-${index}`}
            aria-label={
              isTabs
                ? undefined
                : intl.formatMessage({ id: 'ui.slider.place' }, { place: index + 1, count })
            }
            tabIndex={index === active ? 0 : -1}
            className={isTabs ? undefined : classNames(styles.mark, styles[type])}
            onClick={() => onChoose(index)}
          >
            {isTabs ? titles?.[index] : type === 'numbers' && index + 1}
          </button>
        ))}
      </div>
    </div>
  );
}

/**
 * Stops at the ends, though swipes may go round: with three slides, ArrowRight at index 2 gives
 * min(3, 2) = 2.
 */
function findNext(key: string, active: number, count: number): number | undefined {
  switch (key) {
    case 'ArrowLeft':
      return Math.max(active - 1, 0);
    case 'ArrowRight':
      return Math.min(active + 1, count - 1);
    case 'Home':
      return 0;
    case 'End':
      return count - 1;
    default:
      return undefined;
  }
}
