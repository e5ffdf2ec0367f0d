import { useEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getExistingEmployeeWorkflowEID } from '../existingEmployee';
import { workflowStartThunks } from '../workflowStartCommands';

/** Begins the onboarding of somebody who works here already. A failure doesn't disturb them: they haven't asked for it. */
export function useOnboardingLaunch(isWanted: boolean): void {
  const dispatch = useAppDispatch();
  const eid = useAppSelector(getExistingEmployeeWorkflowEID);
  const hasBegun = useRef(false);
  useEffect(() => {
    if (!isWanted || !eid || hasBegun.current) return;
    hasBegun.current = true;
    dispatch(workflowStartThunks.launchExistingEmployeeWorkflow(eid)).catch((error: unknown) =>
      console.warn('The onboarding workflow did not start.', error),
    );
  }, [dispatch, isWanted, eid]);
}
