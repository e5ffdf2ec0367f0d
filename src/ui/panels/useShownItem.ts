import { useState } from 'react';
import { useMediaQuery } from '../useMediaQuery';

/** Whether the window is wide enough for the columns of a page to stand side by side. */
export function useIsBeside(): boolean {
  return useMediaQuery('(width >= 48rem)');
}

/**
 * What is shown beside a list: what the address names, else the first entry. That one stays when news brings another
 * to the top: somebody may be reading or writing there. Then the address has to name it (`isMoved`). Another `list`, as
 * that of another team, begins with its own first entry. On a phone (`isBeside` is false) nothing stands beside the list.
 */
export function useShownItem<Id extends string | number>(
  named: Id | undefined,
  first?: Id,
  list?: string,
) {
  const isBeside = useIsBeside();
  const [last, setLast] = useState<{ readonly id?: Id; readonly list?: string }>({ list });
  const kept = last.list === list ? last.id : undefined;
  const unnamed = isBeside ? (kept ?? first) : undefined;
  const next = named === undefined ? unnamed : undefined;
  if (next !== last.id || list !== last.list) setLast({ id: next, list });
  return { isBeside, shown: named ?? unnamed, isMoved: next !== undefined && next !== first };
}
