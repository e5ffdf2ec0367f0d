import { useEffect } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { Loader } from '#/ui/kit/Loader';
import { onboardThunks } from '#/workflow/onboardCommands';
import { OnboardFrame } from './OnboardFrame';

interface OnboardRedirectPageProps {
  readonly params: { readonly workflowID: string };
}

/** Leads on to the step that somebody has come to. */
export function OnboardRedirectPage({ params }: OnboardRedirectPageProps) {
  const dispatch = useAppDispatch();
  const workflowID = Number(params.workflowID);
  useEffect(() => {
    void dispatch(onboardThunks.redirectToOnboardWorkflow(workflowID));
  }, [dispatch, workflowID]);
  return (
    <OnboardFrame className="onboard-workflow">
      <Loader size="large" />
    </OnboardFrame>
  );
}
