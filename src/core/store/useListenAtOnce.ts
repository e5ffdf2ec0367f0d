import { useLayoutEffect, useReducer } from 'react';

/**
 * For a control that shows what a store holds. React begins to listen to a store only after people see the control, and on
 * a busy machine well after: a letter typed until then is replaced by the next one, and "Save" ignores a press. It listens
 * at once where something is to be drawn again. Name as `source` what the value belongs to, if that can change.
 */
export function useListenAtOnce(source?: unknown): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => redraw(), [source]);
}
