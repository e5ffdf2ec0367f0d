import { HelloBoundary } from '#/app/hello/HelloBoundary';
import { helloActions } from '#/app/hello/helloCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { genLandingPath } from '#/core/routes/genLandingPath';
import { useHistory } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import type { WorkflowRequest } from '#/workflow/records';
import { WorkflowRunner } from '#/workflow/runner/WorkflowRunner';
import { OnboardFrame } from './OnboardFrame';

interface OnboardStepPageProps {
  readonly params: { readonly requestID: string };
}

/** The steps of a new colleague, one after the other, before the application opens. */
export function OnboardStepPage({ params }: OnboardStepPageProps) {
  const history = useHistory();
  const hasUser = useAppSelector(getCurrentUser) !== undefined;
  const landingPath = useAppSelector(genLandingPath);
  const requestID = Number(params.requestID);
  const handleMove = ({
    current_workflow: workflowID,
    current_workflowtask: task,
  }: WorkflowRequest) =>
    history.replace(
      task && workflowID
        ? appRoutes.genPath('onboardStep', { requestID, taskID: task.id, workflowID })
        : landingPath,
    );
  return (
    <HelloBoundary hello={helloActions.onboardHello}>
      <OnboardFrame className="main-active workflow onboard-workflow">
        {hasUser && (
          <WorkflowRunner
            key={requestID}
            requestID={requestID}
            onMove={handleMove}
            onClose={() => history.push(appRoutes.genPath('app'))}
          />
        )}
      </OnboardFrame>
    </HelloBoundary>
  );
}
