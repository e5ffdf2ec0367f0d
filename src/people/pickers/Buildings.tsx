/*
 * Asks for buildings a page at a time and lists those found in the store, so ones that are already
 * there show at once. The first load runs on mount; reaching ListEdge asks for the next page as
 * long as there is one. A failed first load is shown in place of the list if that is empty, while
 * a failed later one is told to ListEdge.
 */
import { createSelector } from '@reduxjs/toolkit';
import { useCallback, useEffect, useState } from 'react';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { ListItem } from '#/ui/lists/ListItem';
import { ListEdge } from '../directory/ListEdge';
import { ListFailure } from '../directory/ListFailure';
import { LoadingPeople } from '../directory/LoadingPeople';
import { locationHierarchyThunks } from '../hierarchy/hierarchyCommands';
import type { HierarchyNode } from '../hierarchy/records';
import { RowList } from './RowList';

interface BuildingsProps {
  readonly chosenID: number | null | undefined;
  /** The building that is chosen already, beside which there can be no other. */
  readonly takenID: number | null | undefined;
  readonly onChoose: (building: HierarchyNode) => void;
}

const BUILDING = 'building';

/**
 * The filter makes a new array on each run; createSelector keeps the last one until the list of
 * locations changes, which spares needless rendering.
 */
const selectBuildings = createSelector(
  [(state: RootState) => selectEntityList(state, 'locations')],
  (locations) => locations.filter(({ location_type_name: type }) => type === BUILDING),
);

/** Buildings to choose one from. They load page by page. */
export function Buildings({ chosenID, takenID, onChoose }: BuildingsProps) {
  const dispatch = useAppDispatch();
  const buildings = useAppSelector(selectBuildings);
  const { next, isLoading } = useAppSelector(
    ({ hierarchySelect }) => hierarchySelect.leaftNodesPagination,
  );
  const [hasFailed, setFailed] = useState(false);
  const load = useCallback(
    (initial: boolean) =>
      dispatch(locationHierarchyThunks.getLeafNodes({ initial, locationType: BUILDING })),
    [dispatch],
  );
  // Returns nothing, so that it can serve as an effect as well as for retrying. Success alone
  // clears hasFailed, so with an empty list the failure stays in view during a retry.
  const loadFirst = useCallback(() => {
    load(true).then(
      () => setFailed(false),
      () => setFailed(true),
    );
  }, [load]);
  useEffect(loadFirst, [loadFirst]);

  if (buildings.length === 0 && hasFailed) return <ListFailure onRetry={loadFirst} />;
  if (buildings.length === 0 && isLoading) return <LoadingPeople />;
  // takenID outranks chosenID for the selected row, and disables every row. The key gives each
  // further page a ListEdge of its own, with fresh state.
  return (
    <>
      <RowList>
        {buildings.map((building) => (
          <ListItem
            key={building.id}
            name={building.name}
            description={describeSurroundings(building)}
            disabled={Boolean(takenID)}
            isGreyedOut={Boolean(takenID)}
            isSelected={building.id === (takenID || chosenID)}
            onClick={() => onChoose(building)}
          />
        ))}
      </RowList>
      {next && (
        <ListEdge
          key={next}
          isReady={!isLoading}
          onReach={(tellOutcome) => void load(false).catch(tellOutcome)}
        />
      )}
    </>
  );
}

/** "Berlin, Brandenburg" */
export function describeSurroundings({ ancestry }: HierarchyNode): string {
  // Missing parts are left out along with their comma: a state alone gives "Brandenburg", no
  // ancestry gives an empty text.
  return [ancestry?.city, ancestry?.state].filter(Boolean).join(', ');
}
