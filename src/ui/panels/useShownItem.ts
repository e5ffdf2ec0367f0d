import { useState } from 'react';
import { useMediaQuery } from '../useMediaQuery';

/** From here on the columns of a page stand side by side. */
const BESIDE_THE_LIST = '(width >= 48rem)';

/**
 * What is shown beside a list: what the address names, else the first entry. That one stays when news brings another
 * to the top: somebody may be reading or writing there. Then the address has to name it (`isMoved`). On a phone
 * (`isBeside` is false) nothing stands beside the list.
 */
export function useShownItem<Id extends string | number>(named: Id | undefined, first?: Id) {
  const isBeside = useMediaQuery(BESIDE_THE_LIST);
  const [kept, setKept] = useState<Id>();
  const unnamed = isBeside ? (kept ?? first) : undefined;
  const next = named === undefined ? unnamed : undefined;
  if (next !== kept) setKept(next);
  return { isBeside, shown: named ?? unnamed, isMoved: next !== undefined && next !== first };
}
