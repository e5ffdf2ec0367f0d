import { useEffect } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { HierarchyNode } from '#/people/hierarchy/records';
import { caseActions } from '../caseActions';
import { caseLookupThunks } from '../caseLookupCommands';

/** The place for which a new case is made. */
export function useLocationRecord(id: number | undefined): Partial<HierarchyNode> | undefined {
  const dispatch = useAppDispatch();
  const held = useAppSelector(({ cases }) => cases.taskLocation.location);
  const isHeld = held.id === id;
  useEffect(() => {
    if (id && !isHeld) void dispatch(loadLocation(id));
  }, [dispatch, id, isHeld]);
  return isHeld ? held : undefined;
}

/** People hear of a failure from the client. */
function loadLocation(id: number): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(caseActions.loadTaskLocationStart());
    try {
      const location = await dispatch(caseLookupThunks.getLocation(id));
      dispatch(caseActions.loadTaskLocationSuccess(location));
    } catch (error) {
      dispatch(caseActions.loadTaskLocationFail(error));
    }
  };
}
