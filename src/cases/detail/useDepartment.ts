import { useEffect } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import type { ServiceDepartment } from '#/service-desk/records';
import { caseActions } from '../caseActions';

/** The department of a case, with the types that it allows. The one that was asked for last stays in the store. */
export function useDepartment(id: number | null | undefined): ServiceDepartment | undefined {
  const dispatch = useAppDispatch();
  const held = useAppSelector(({ cases }) => cases.service_department);
  const isHeld = held?.id === id;
  useEffect(() => {
    if (id && !isHeld) void dispatch(loadDepartment(id));
  }, [dispatch, id, isHeld]);
  return isHeld ? held : undefined;
}

/** People hear of a failure from the client, and keep the type that there is. */
function loadDepartment(id: number): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(caseActions.loadServiceDepartmentStart());
    try {
      const department = await dispatch(deskLookupThunks.loadServiceDepartmentById(id));
      dispatch(caseActions.loadServiceDepartmentSuccess(department));
    } catch {
      dispatch(caseActions.loadServiceDepartmentFail());
    }
  };
}
