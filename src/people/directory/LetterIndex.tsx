import { memo, useRef, useState, type KeyboardEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { directoryThunks } from './directoryCommands';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';
import styles from './LetterIndex.module.css';

const LETTERS = Array.from('ABCDEFGHIJKLMNOPQRSTUVWXYZ');
/** Fewer people than this are found by looking. */
const LONG_LIST = 20;

/** Leads through a long directory by initials. One stop for the Tab key: arrows and the letters themselves choose. */
export const LetterIndex = memo(function LetterIndex() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const bar = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState(0);
  const isUseful = useAppSelector(({ directory: { sortBy, users } }) => {
    const isLong = (users.ids?.length ?? 0) > LONG_LIST;
    const hasMore = users.pagination.next !== null || users.pagination.prev !== null;
    return sortBy !== DIRECTORY_SORT_ORDERS.RECENTLY_ADDED && (isLong || hasMore);
  });
  if (!isUseful) return null;

  const handleKeyDown = (event: KeyboardEvent) => {
    const next = findPlace(event, place);
    if (next === undefined) return;
    event.preventDefault();
    setPlace(next);
    bar.current?.querySelectorAll('button')[next]?.focus();
  };
  return (
    <div
      ref={bar}
      role="toolbar"
      aria-orientation="vertical"
      aria-label={formatMessage({ id: 'ui.people.letters' })}
      className={styles.bar}
    >
      {LETTERS.map((letter, index) => (
        <button
          key={letter}
          type="button"
          tabIndex={index === place ? 0 : -1}
          onKeyDown={handleKeyDown}
          onClick={() => {
            setPlace(index);
            dispatch(directoryThunks.goToLetter(letter));
          }}
        >
          {letter}
        </button>
      ))}
    </div>
  );
});

function findPlace(event: KeyboardEvent, place: number): number | undefined {
  if (event.ctrlKey || event.metaKey || event.altKey) return undefined;
  if (event.key === 'ArrowDown') return Math.min(place + 1, LETTERS.length - 1);
  if (event.key === 'ArrowUp') return Math.max(place - 1, 0);
  if (event.key === 'Home') return 0;
  if (event.key === 'End') return LETTERS.length - 1;
  const typed = LETTERS.indexOf(event.key.toUpperCase());
  return typed < 0 ? undefined : typed;
}
