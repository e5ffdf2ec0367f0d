import { useSyncExternalStore } from 'react';

const waiting = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** The day as a text that `Date` reads. Views that stay open overnight draw again on the next one. */
export function useToday(): string {
  return useSyncExternalStore(subscribe, () => new Date().toDateString());
}

function subscribe(tell: () => void): () => void {
  waiting.add(tell);
  timer ??= setTimeout(tellAll, getTimeUntilTomorrow());
  return () => {
    waiting.delete(tell);
    if (waiting.size > 0) return;
    clearTimeout(timer);
    timer = undefined;
  };
}

function tellAll(): void {
  timer = setTimeout(tellAll, getTimeUntilTomorrow());
  for (const tell of waiting) tell();
}

function getTimeUntilTomorrow(): number {
  return new Date().setHours(24, 0, 1, 0) - Date.now();
}
