import {
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
  type KeyboardEvent,
  type ReactElement,
  type SyntheticEvent,
} from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import styles from './DragList.module.css';
import { useDrag } from './useDrag';

interface DragListProps {
  /** Each with a key that it keeps. */
  readonly children: readonly ReactElement[];
  /** Neither moves, nor makes room for another. */
  readonly isItemLocked?: (place: number) => boolean;
  /** Gets the former places in their new order. The owner brings the children in this order. */
  readonly onOrderChange?: (order: readonly number[]) => void;
}

/** So many fill the screen. The others follow when that is there. */
const FIRST = 8;
const GRIP = '[data-grip]';
/** Where a press means something else. */
const CONTROLS =
  'a, button, input, textarea, select, label, [contenteditable], .dropdown, .floating, [role=dialog]';
const STEPS: Readonly<Record<string, -1 | 1 | undefined>> = { ArrowUp: -1, ArrowDown: 1 };

/**
 * Items that people bring into another order. A mouse drags an item anywhere but on its controls. One that has a `DragGrip`
 * is moved there by keyboard, too, and a finger drags it by that alone: elsewhere it scrolls the page.
 *
 * `<DragList onOrderChange={reorder}>{blocks.map((block) => <BlockCard key={block.id} block={block} />)}</DragList>`
 */
export function DragList({ children, isItemLocked = () => false, onOrderChange }: DragListProps) {
  const { formatMessage } = useIntl();
  const [told, setTold] = useState<number>();
  const hasAll = useDeferredValue(true, false);
  const movedGrip = useRef<Element>(null);

  const move = (from: number, to: number) => {
    const order = children.map((_child, place) => place);
    onOrderChange?.(order.toSpliced(from, 1).toSpliced(to, 0, from));
  };
  const { list, drag, press } = useDrag({ isItemLocked, onMove: move });

  // The keyboard goes on from the grip, wherever it is now.
  useLayoutEffect(() => {
    movedGrip.current?.scrollIntoView?.({ block: 'nearest' });
    movedGrip.current = null;
  }, [children]);

  const handlePress = (event: SyntheticEvent, place: number, y = 0) => {
    const { target, currentTarget: item } = event;
    if (!(target instanceof Element) || !item.contains(target)) return;
    const isOnGrip = target.closest(GRIP) !== null;
    const needsGrip = event.type === 'touchstart' && item.querySelector(GRIP) !== null;
    if (isOnGrip || (!needsGrip && !target.closest(CONTROLS))) press(place, y);
  };
  const handleKey = (event: KeyboardEvent, place: number) => {
    const grip = event.target instanceof Element ? event.target.closest(GRIP) : null;
    const step = STEPS[event.key];
    if (!grip || !step) return;
    event.preventDefault();
    const to = place + step;
    if (!children[to] || isItemLocked(place) || isItemLocked(to)) return;
    movedGrip.current = grip;
    setTold(to);
    move(place, to);
  };
  const getWay = (place: number) => {
    if (!drag || place === drag.from) return undefined;
    const isBehind = place > drag.from;
    const makesRoom = isBehind ? place <= drag.to : place >= drag.to;
    return makesRoom ? `0 ${isBehind ? -drag.shift : drag.shift}px` : undefined;
  };
  return (
    <>
      <div ref={list} className={classNames(styles.list, drag && styles.dragging)}>
        {(hasAll ? children : children.slice(0, FIRST)).map((child, place) => (
          // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- for the keyboard there is the grip
          <div
            key={child.key}
            className={classNames(styles.item, place === drag?.from && styles.dragged)}
            style={{ translate: getWay(place) }}
            onMouseDown={(event) => {
              if (event.button === 0) handlePress(event, place, event.clientY);
            }}
            onTouchStart={(event) => handlePress(event, place, event.touches[0]?.clientY)}
            onKeyDown={(event) => handleKey(event, place)}
          >
            {child}
          </div>
        ))}
      </div>
      <output className="only-heard">
        {told !== undefined &&
          formatMessage(
            { id: 'console.workflow.moved' },
            { place: told + 1, count: children.length },
          )}
      </output>
    </>
  );
}
