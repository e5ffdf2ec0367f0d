import { useEffect, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import { CaseFilters } from '../filter/CaseFilters';
import { SERVICE_TEAM_ROLES } from '../records';
import { keepTeam } from '../taskPath';

const RECOUNT_MS = 500;

interface CasesFilterProps {
  readonly shownCount: number;
  /** The first cases are on their way. */
  readonly isWaiting: boolean;
  /** A new case is being written. */
  readonly isWriting: boolean;
}

/** The filter above the list, while there is a team. */
export function CasesFilter({ shownCount, isWaiting, isWriting }: CasesFilterProps) {
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const teamId = useAppSelector(caseMgmtSelectors.selectSelectedServiceTeamId);
  const hasTeam = useAppSelector(
    (state) => caseMgmtSelectors.selectSelectedServiceTeam(state) != null,
  );
  const mayCreate = useAppSelector(selectCanCreateCase);
  const isLoading = useAppSelector(({ cases }) => cases.isListLoading);
  const count = useCount(shownCount, isWaiting);
  if (teamId === null) return null;
  return (
    <CaseFilters
      teamId={teamId}
      count={hasTeam ? count : 0}
      isNewCaseDisabled={isLoading || isWriting || !mayCreate || !hasTeam}
      onChange={(selections) => dispatch(caseActions.updateCasesFilter(selections))}
      onNewCase={(from, locationID) => {
        const path = appRoutes.genPath('app.casesFeed.detail.info', { caseID: 'new' });
        const place = locationID === null ? {} : { locationID: String(locationID) };
        history.push(keepTeam(path, location.query, { from: String(from), ...place }));
      }}
    />
  );
}

function selectCanCreateCase(state: RootState): boolean {
  const groups: readonly string[] = getCurrentUser(state)?.groups ?? [];
  return Object.values(SERVICE_TEAM_ROLES).some((role) => groups.includes(role));
}

/** A whole list counts itself, and so knows of every case that comes or goes. Else the server tells the number. */
function useCount(shownCount: number, isWaiting: boolean): number {
  const isLoading = useAppSelector(({ cases }) => cases.isListLoading) || isWaiting;
  const isLoaded = useAppSelector(({ cases }) => cases.loaded);
  const isWhole = useAppSelector(({ cases }) => !cases.pagination.next);
  const told = useToldCount(shownCount, isLoading || isWhole);
  const known = isWhole ? shownCount : told;
  // Where no list came, the case beside it isn't one.
  const current = isLoaded ? known : 0;
  const [last, setLast] = useState(0);
  if (!isLoading && last !== current) setLast(current);
  return last;
}

/** What came with the last page, asked for anew a moment after a case has come or gone. */
function useToldCount(shownCount: number, isIdle: boolean): number {
  const dispatch = useAppDispatch();
  const page = useAppSelector(({ cases }) => cases.pagination);
  const count = useAppSelector(({ cases }) => cases.count);
  const [told, setTold] = useState({ page, count, shownCount });
  if (told.page !== page) setTold({ page, count, shownCount });
  const isOutdated = !isIdle && told.page === page && told.shownCount !== shownCount;
  useEffect(() => {
    if (!isOutdated) return undefined;
    let isWanted = true;
    const ask = async () => {
      const newCount = await dispatch(caseFeedThunks.countCases());
      if (isWanted) setTold({ page, count: newCount, shownCount });
    };
    // Without an answer the old number stays, until the next change.
    const timer = setTimeout(() => void ask().catch(passOver), RECOUNT_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [dispatch, isOutdated, page, shownCount]);
  return told.count;
}
