import { useEffect, useLayoutEffect, useState } from 'react';
import { useHistory } from '#/core/routes/routerContext';

/** How far down a page was when somebody pressed something there, by the place of the page in the history. */
const places = new Map<string, number>();

const findPage = () => document.querySelector('main');

/**
 * For long pages whose parts lead elsewhere: whoever comes back finds the page where they left it, as soon as it has its
 * height again (`isDrawn`).
 */
export function useWayBackDown(isDrawn: boolean): void {
  const history = useHistory();
  // Pages may complete their address after that, which is a new place.
  const [place] = useState(() =>
    history.action === 'POP' ? places.get(history.location.key) : undefined,
  );
  useLayoutEffect(() => {
    if (isDrawn && place) findPage()?.scrollTo({ top: place, behavior: 'instant' });
  }, [isDrawn, place]);
  useEffect(() => {
    const handleClick = () => void places.set(history.location.key, findPage()?.scrollTop ?? 0);
    document.addEventListener('click', handleClick, true);
    return () => document.removeEventListener('click', handleClick, true);
  }, [history]);
}
