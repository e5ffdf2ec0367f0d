import { useEffect, useId, useSyncExternalStore } from 'react';

const viewers: string[] = [];
const waiting = new Set<() => void>();
let busy: string | undefined;

/**
 * Every conversation has a viewer, and all hear of an open article: only that of the newest one shows it, and keeps it
 * when another conversation appears. One that stands in for conversations shows it where there are none.
 */
export function useArticleViewer(isStandIn: boolean, isArticleOpen: boolean): boolean {
  const id = useId();
  useEffect(() => {
    if (isStandIn) viewers.unshift(id);
    else viewers.push(id);
    tellAll();
    return () => {
      viewers.splice(viewers.indexOf(id), 1);
      tellAll();
    };
  }, [id, isStandIn]);

  const isMine = useSyncExternalStore(subscribe, () => (busy ?? viewers.at(-1)) === id);
  const isShowing = isMine && isArticleOpen;
  useEffect(() => {
    if (!isShowing) return;
    busy = id;
    return () => {
      busy = undefined;
      tellAll();
    };
  }, [id, isShowing]);
  return isShowing;
}

function subscribe(tell: () => void): () => void {
  waiting.add(tell);
  return () => void waiting.delete(tell);
}

function tellAll(): void {
  for (const tell of waiting) tell();
}
