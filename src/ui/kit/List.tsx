import { useRef, type ComponentProps, type MouseEvent } from 'react';
import { classNames } from './classNames';

export interface ListProps extends ComponentProps<'ul'> {
  /** Lines between the entries. */
  readonly divided?: boolean;
  /** Entries that can be pressed light up under the pointer. */
  readonly selection?: boolean;
  readonly horizontal?: boolean;
}

/** In milliseconds. Whoever takes more time between two clicks means both. */
const DOUBLE_CLICK = 400;

/** A list of `ListEntry`: `<List divided selection>...</List>`. A double click meets one entry, even if that goes away. */
export function List({ divided, selection, horizontal, className, ...rest }: ListProps) {
  const last = useRef<{ readonly entry?: Element; readonly time: number }>({ time: 0 });
  const handleClick = (event: MouseEvent<HTMLUListElement>) => {
    const { currentTarget: list, detail: clicks, nativeEvent, timeStamp } = event;
    const { entry, time } = last.current;
    if (clicks > 1 && entry && !list.contains(entry) && timeStamp - time < DOUBLE_CLICK) {
      // The next entry has moved up under the pointer.
      event.preventDefault();
      event.stopPropagation();
      return;
    }
    // Between them and the list there may be more.
    const path = nativeEvent.composedPath();
    const around = path.slice(0, path.indexOf(list));
    const pressed = around.findLast((element) => element instanceof HTMLLIElement);
    last.current = { entry: pressed, time: timeStamp };
  };
  return (
    <ul
      onClickCapture={handleClick}
      {...rest}
      className={classNames(
        'ui',
        divided && 'divided',
        selection && 'selection',
        horizontal && 'horizontal',
        'list',
        className,
      )}
    />
  );
}
