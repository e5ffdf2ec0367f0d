import { useEffect, useEffectEvent, useRef } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { readRouteLocation } from '#/core/routes/routeLocation';
import { useHistory } from '#/core/routes/routerContext';
import { useIsBeside } from '#/ui/panels/useShownItem';
import { genCasePath } from '../taskPath';

/** Stands for a case that is being written. */
const NEW = 0;

/**
 * Which case stands beside the list: the one that the address names, or else the first, which the address then names.
 * Another case begins with what is known of it; who comes by Back finds what was open.
 */
export function useOpenCase(caseID: string | undefined, first: number | undefined) {
  const history = useHistory();
  const named = caseID === undefined ? undefined : Number(caseID) || NEW;
  const isBeside = useIsBeside();
  const shown = named ?? (isBeside ? first : undefined);
  const last = useRef<number | undefined>(undefined);

  // Only another case opens. One that can't be loaded leads back to the list, which would else open it again and again.
  const follow = useEffectEvent(() => {
    const wasOpen = last.current !== undefined;
    last.current = shown;
    if (!shown) return;
    const { pathname, query } = readRouteLocation(history.location);
    const isChosenHere = named !== undefined && wasOpen && history.action !== 'POP';
    const conversation = appRoutes.genPath('app.casesFeed.detail', { caseID: shown });
    if (named === undefined || (isChosenHere && pathname === conversation)) {
      history.replace(genCasePath(shown, query));
    }
  });
  useEffect(() => follow(), [shown]);
  return shown;
}
