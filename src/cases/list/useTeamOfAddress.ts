import { useEffect, useEffectEvent, useRef } from 'react';
import { readRouteLocation } from '#/core/routes/routeLocation';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { keepTeam } from '../taskPath';

interface TeamOfAddress {
  /** As the address names the team whose list is shown; nothing where there is nothing to choose. */
  readonly selectInForce: (state: RootState) => string | undefined;
  /** The person has no other. */
  readonly isOnly?: boolean;
  /** Chooses the team that an address has brought. */
  readonly onTeam: (team: string) => void;
}

/** The list is always that of the team which the address names, also after a reload, Back and Forward. */
export function useTeamOfAddress({ selectInForce, isOnly = false, onTeam }: TeamOfAddress): void {
  const dispatch = useAppDispatch();
  const drawn = useAppSelector(selectInForce);
  const { history, location } = useRouter();
  const { team } = location.query;
  const isFirst = useRef(true);
  const follow = useEffectEvent(() => {
    if (isFirst.current || team !== undefined) {
      dispatch(caseMgmtActions.setLocationQuery(location.query));
    }
    isFirst.current = false;
    if (team !== undefined) onTeam(String(team));
  });
  useEffect(() => follow(), [location.key]);

  // The other way round: a team that was chosen elsewhere, or by itself.
  const lastInForce = useRef(drawn);
  const nameTeam = useEffectEvent(() => {
    // The address may have changed it since the last drawing, and would be changed back, and so on without end.
    const inForce = dispatch((_, getState) => selectInForce(getState()));
    const isNew = lastInForce.current !== inForce;
    lastInForce.current = inForce;
    const isNamed = team !== undefined && !isNew && !isOnly;
    if (inForce === undefined || inForce === team || isNamed) return;
    // The list may have changed the address just now.
    const { pathname, query } = readRouteLocation(history.location);
    history.replace(keepTeam(pathname, { team: inForce }, query));
  });
  const isNameless = team === undefined;
  const otherTeam = isOnly ? team : undefined;
  useEffect(() => nameTeam(), [drawn, isNameless, isOnly, otherTeam]);
}
