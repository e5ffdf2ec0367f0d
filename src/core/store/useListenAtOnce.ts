import { useLayoutEffect, useReducer } from 'react';

/**
 * For a control that shows what a store holds. React listens to a store only some time after people see the control,
 * unless something is to be drawn again: until then a typed letter would get lost, and "Save" ignore a press. Name as
 * `source` what the value belongs to, if that can change.
 */
export function useListenAtOnce(source?: unknown): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => redraw(), [source]);
}
