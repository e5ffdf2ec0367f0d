import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch } from '#/core/store/hooks';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';

/** The list is that of the team which the address names, also after Back and Forward. An address without one changes nothing. */
export function useTeamOfAddress(onTeam: (team: string) => void): void {
  const dispatch = useAppDispatch();
  const { key, query } = useLocation();
  const isFirst = useRef(true);
  const follow = useEffectEvent(() => {
    const { team } = query;
    if (isFirst.current || team !== undefined) dispatch(caseMgmtActions.setLocationQuery(query));
    isFirst.current = false;
    if (team !== undefined) onTeam(String(team));
  });
  useEffect(() => follow(), [key]);
}
