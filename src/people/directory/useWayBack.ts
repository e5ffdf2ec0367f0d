import { useEffect, type RefObject } from 'react';
import { moveRowTo } from './moveRowTo';

/** On a phone a profile takes the place of the list. Whoever comes back finds the person where they pressed on them. */
export function useWayBack(view: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const list = view.current;
    if (!list || typeof ResizeObserver === 'undefined') return undefined;
    let pressed: { readonly row: Element; readonly offset: number } | undefined;
    let isHidden = false;
    const handleClick = ({ target }: Event) => {
      const row = target instanceof Element && target.closest('li');
      if (row) pressed = { row, offset: row.getBoundingClientRect().top };
    };
    const observer = new ResizeObserver(() => {
      const isBack = isHidden && list.clientHeight > 0;
      isHidden = list.clientHeight === 0;
      if (isBack && pressed?.row.isConnected) moveRowTo(list, pressed.row, pressed.offset);
    });
    list.addEventListener('click', handleClick, true);
    observer.observe(list);
    return () => {
      list.removeEventListener('click', handleClick, true);
      observer.disconnect();
    };
  }, [view]);
}
