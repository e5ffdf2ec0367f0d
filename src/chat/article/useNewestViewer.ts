import { useEffect, useId, useSyncExternalStore } from 'react';

const viewers: string[] = [];
const waiting = new Set<() => void>();

/**
 * Every conversation has a viewer, and all hear of an open article: only that of the newest one shows it. One that
 * stands in for conversations shows it where there are none.
 */
export function useNewestViewer(isStandIn: boolean): boolean {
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
  return useSyncExternalStore(subscribe, () => viewers.at(-1) === id);
}

function subscribe(tell: () => void): () => void {
  waiting.add(tell);
  return () => void waiting.delete(tell);
}

function tellAll(): void {
  for (const tell of waiting) tell();
}
