/* oxlint-disable jsx-a11y/prefer-tag-over-role, jsx-a11y/interactive-supports-focus -- the native list can't be styled, searched or cut to what is in sight */
import { useCallback, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import type { DropdownOption } from './dropdownTypes';

interface DropdownListProps<Value> {
  readonly id: string;
  readonly options: readonly DropdownOption<Value>[];
  readonly active: number;
  readonly isMultiple: boolean;
  readonly isChosen: (value: Value) => boolean;
  readonly onActivate: (index: number) => void;
  readonly onChoose: (option: DropdownOption<Value>) => void;
}

/** Up to here all options are drawn; of more only those in sight. */
const FEW = 100;
const DRAWN_BEYOND_SIGHT = 10;

/** The options of an open drop-down. All rows have the same height, so that thousands scroll smoothly. */
export function DropdownList<Value>({
  id,
  options,
  active,
  isMultiple,
  isChosen,
  onActivate,
  onChoose,
}: DropdownListProps<Value>) {
  const list = useRef<HTMLDivElement>(null);
  const { first, end, rowHeight, measure } = useRowsInSight(list, options.length);

  useLayoutEffect(() => {
    if (list.current && active >= 0) showRow(list.current, `${id}-${active}`, active, rowHeight);
  }, [id, active, rowHeight]);

  return (
    <div
      ref={list}
      id={id}
      role="listbox"
      aria-multiselectable={isMultiple || undefined}
      className="items"
      onScroll={measure}
      // The focus stays in the field.
      onPointerDown={(event) => event.preventDefault()}
      onMouseDown={(event) => event.preventDefault()}
    >
      <div style={{ height: first * rowHeight }} />
      {options.slice(first, end).map((option, offset) => {
        const index = first + offset;
        const isTaken = isChosen(option.value);
        return (
          // oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/interactive-supports-focus -- the keys go to the field
          <div
            key={option.key ?? String(option.value)}
            id={`${id}-${index}`}
            role="option"
            aria-selected={isTaken}
            aria-disabled={option.disabled || undefined}
            aria-setsize={options.length}
            aria-posinset={index + 1}
            className={classNames(index === active && 'active', 'item')}
            onPointerMove={() => index !== active && onActivate(index)}
            onClick={() => !option.disabled && onChoose(option)}
          >
            {option.image}
            {option.icon && <Icon name={option.icon} />}
            <span className="text">{option.text}</span>
            {option.description && <span className="description">{option.description}</span>}
            {isTaken && <Icon name="check" />}
          </div>
        );
      })}
      <div style={{ height: (options.length - end) * rowHeight }} />
    </div>
  );
}

/** Which rows to draw. The height of the first one drawn stands for all. */
function useRowsInSight(list: RefObject<HTMLElement | null>, count: number) {
  const [view, setView] = useState({ top: 0, height: 0, rowHeight: 0 });
  const isLong = count > FEW;

  const measure = useCallback(() => {
    const rowHeight = list.current?.querySelector<HTMLElement>('[role="option"]')?.offsetHeight;
    if (!isLong || !list.current || !rowHeight) return;
    const { scrollTop, clientHeight: height } = list.current;
    // In steps, so that not every pixel draws anew.
    const step = rowHeight * (DRAWN_BEYOND_SIGHT / 2);
    const top = Math.floor(scrollTop / step) * step;
    // oxlint-disable-next-line react/set-state-in-effect -- the size is known only after drawing
    setView((old) =>
      old.top === top && old.height === height && old.rowHeight === rowHeight
        ? old
        : { top, height, rowHeight },
    );
  }, [list, isLong]);
  // Also when a shorter answer has moved the list without a scroll event.
  useLayoutEffect(measure, [measure, count]);

  const { top, height, rowHeight } = view;
  if (!isLong) return { first: 0, end: count, rowHeight, measure };
  if (!rowHeight) return { first: 0, end: DRAWN_BEYOND_SIGHT, rowHeight, measure };
  const first = Math.max(0, Math.floor(top / rowHeight) - DRAWN_BEYOND_SIGHT);
  const end = Math.ceil((top + height) / rowHeight) + 2 * DRAWN_BEYOND_SIGHT;
  return { first: Math.min(first, count), end: Math.min(end, count), rowHeight, measure };
}

/** Scrolls no further than needed, also to a row that isn't drawn yet. */
function showRow(list: HTMLElement, rowId: string, index: number, rowHeight: number) {
  const row = document.getElementById(rowId);
  const top = row?.offsetTop ?? index * rowHeight;
  const bottom = top + (row?.offsetHeight ?? rowHeight);
  if (top < list.scrollTop) list.scrollTop = top;
  else if (bottom > list.scrollTop + list.clientHeight) list.scrollTop = bottom - list.clientHeight;
}
