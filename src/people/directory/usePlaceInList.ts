import { useCallback, useLayoutEffect, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { directoryActions } from './directoryActions';
import { moveRowTo } from './moveRowTo';
import { useWayBack } from './useWayBack';

interface Place {
  readonly row: Element;
  readonly offset: number;
}

const selectWishes = ({ directory: { users } }: RootState) => ({
  ids: users.ids,
  isPrependScrollFixRequired: users.isPrependScrollFixRequired,
  isScrollToActiveUserRequired: users.isScrollToActiveUserRequired,
  isScrollToDividerRequired: users.isScrollToDividerRequired,
});

/** Keeps people where they are in the directory while it grows, and leads to those whom it shall show. */
export function usePlaceInList() {
  const dispatch = useAppDispatch();
  const users = useAppSelector(selectWishes, shallowEqual);
  const letter = useAppSelector(({ directory }) => directory.alphabetLetter);
  const view = useRef<HTMLDivElement>(null);
  const place = useRef<Place>(undefined);
  const isTopWanted = useRef(false);
  useWayBack(view);

  const keepPlace = useCallback(() => {
    const row = view.current?.querySelector('li');
    if (!row) return;
    // Some browsers hold the place themselves, but not at the very top: only one of us may do it.
    letBrowserHold(view.current, false);
    place.current = { row, offset: row.getBoundingClientRect().top };
  }, []);
  const goToTop = useCallback(() => {
    isTopWanted.current = true;
  }, []);

  useLayoutEffect(() => {
    const list = view.current;
    if (!list) return;
    if (isTopWanted.current) {
      isTopWanted.current = false;
      list.scrollTop = 0;
    }
    if (users.isPrependScrollFixRequired) {
      if (place.current) moveRowTo(list, place.current.row, place.current.offset);
      letBrowserHold(list, true);
      place.current = undefined;
      dispatch(directoryActions.prependScrollFixed());
    }
    if (users.isScrollToActiveUserRequired) {
      // Older browsers can't ask for an entry that has it.
      const row = list.querySelector('[aria-current]')?.closest('li');
      row?.scrollIntoView({ block: 'nearest' });
      dispatch(directoryActions.scrolledToActiveUser());
    }
    if (users.isScrollToDividerRequired) {
      const group = findLetter(list, letter);
      if (group) {
        moveRowTo(list, group, list.getBoundingClientRect().top);
        // Who works by keyboard goes on from there.
        group.querySelector('a')?.focus({ preventScroll: true });
      }
      dispatch(directoryActions.scrolledToDivider());
    }
  }, [dispatch, letter, users]);

  return { view, keepPlace, goToTop };
}

/** Where nobody's name begins with the letter, the list was loaded from the next one on. */
function findLetter(list: HTMLElement, letter: string): Element | undefined {
  const groups = Array.from(list.querySelectorAll<HTMLElement>('[data-letter]'));
  return groups.find((group) => group.dataset.letter === letter) ?? groups[0];
}

function letBrowserHold(list: HTMLElement | null, isByBrowser: boolean): void {
  if (list) list.style.overflowAnchor = isByBrowser ? '' : 'none';
}
