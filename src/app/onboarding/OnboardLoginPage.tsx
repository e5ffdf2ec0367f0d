import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { onboardThunks } from '#/workflow/onboardCommands';
import { WorkflowForm } from '#/workflow/runner/WorkflowForm';
import { getTaskValues, getTaskView, getWorkflowProgress } from '#/workflow/workflowSelectors';
import { OnboardFrame } from './OnboardFrame';

interface OnboardLoginPageProps {
  readonly params: { readonly workflowID: string; readonly ref?: string; readonly code?: string };
}

const CREDENTIALS = { email: '', password: '' };

/** Where the e-mail to a new colleague leads: whoever answers here is signed in, and begins. */
export function OnboardLoginPage({ params }: OnboardLoginPageProps) {
  const dispatch = useAppDispatch();
  const { workflowID, ref, code } = params;
  useEffect(() => {
    const invitation = { workflowID: Number(workflowID), ref, code };
    // Without the company there is nothing to show; the page says so by itself.
    dispatch(onboardThunks.openInvitation(invitation)).catch(passOver);
  }, [dispatch, workflowID, ref, code]);

  const task = useAppSelector(getTaskView);
  const answers = useAppSelector(getTaskValues);
  const progress = useAppSelector(getWorkflowProgress);
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  const onboardID = useAppSelector(({ workflowState }) => workflowState.sessionId.onboardID);
  const isSignIn = task.blocks.some(({ type }) => type === 'login');
  return (
    <OnboardFrame className="main-active workflow onboard">
      <WorkflowForm
        task={task}
        taskKey={`invitation/${onboardID}`}
        initialValues={isSignIn ? CREDENTIALS : answers}
        progress={progress}
        isLoading={isLoading}
        moves={{
          submit: (values) => {
            const { email = '', password = '' } = { ...values };
            const credentials = { email: String(email).trim(), password: String(password) };
            return dispatch(
              isSignIn
                ? onboardThunks.onboardAlternateLogin(credentials)
                : onboardThunks.onboardLogin(values ?? {}),
            );
          },
        }}
      />
    </OnboardFrame>
  );
}
