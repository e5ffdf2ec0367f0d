import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Dialog } from '#/ui/kit/Dialog';
import { tellInToast } from '../describeStepFailure';
import { askToLeave } from '../runner/askToLeave';
import { WorkflowRunner } from '../runner/WorkflowRunner';
import { useAddressedWorkflow } from './useAddressedWorkflow';
import { useOnboardingLaunch } from './useOnboardingLaunch';
import type { NamedWorkflow } from './WorkflowGate';
import styles from './WorkflowModal.module.css';

interface WorkflowModalProps {
  readonly named: NamedWorkflow | undefined;
  /** Whoever works here already begins their onboarding now. */
  readonly isOnboarding: boolean;
}

/** Runs a workflow over whatever page somebody is on. */
export function WorkflowModal({ named, isOnboarding }: WorkflowModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isOpen, requestID } = useAppSelector(({ appUI }) => appUI.workflowModal);
  const forget = useAddressedWorkflow(named);
  useOnboardingLaunch(isOnboarding);
  const close = () => {
    forget();
    dispatch(appUIActions.closeWorkflowModal());
  };
  // Before a task is there, and when there is none, nothing is left behind.
  const isEmpty = useAppSelector(({ workflowState }) => workflowState.overLoading);
  const handleEscape = async () => {
    if (isEmpty || (await askToLeave())) close();
  };
  return (
    <Dialog
      open={isOpen}
      onClose={() => void handleEscape()}
      aria-label={formatMessage({ id: 'ui.workflow.name' })}
      closeOnDimmerClick={false}
      closeButton={null}
      isBare
      className={styles.modal}
    >
      {isOpen && requestID !== null && (
        <WorkflowRunner
          key={requestID}
          requestID={requestID}
          onMove={({ current_workflowtask: task }) => !task && close()}
          onClose={close}
          onFailure={(error) => {
            close();
            dispatch(tellInToast('ui.workflow.not_opened', error));
          }}
        />
      )}
    </Dialog>
  );
}
