import { describeFailure, findReason } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import type { WorkflowError } from './records';
import { toWorkflowError } from './workflowErrors';
import { workflowStateActions } from './workflowStateActions';

/** Why something failed. A server in trouble has no words for people, and some refusals have none at all. */
export function describeStepFailure(
  error: unknown,
  otherwise: MessageId = 'ui.workflow.failed',
): string {
  return describeWorkflowError(toWorkflowError(error), otherwise);
}

/** The same for what the slice keeps of it. */
export function describeWorkflowError(
  { messages, status }: WorkflowError,
  otherwise: MessageId = 'ui.workflow.failed',
): string {
  // Without an answer there is nothing but the failure itself. A bug has no words for people either.
  const failure: unknown = Array.isArray(messages) ? messages[0] : messages;
  if (status === '' && !(failure instanceof TypeError)) return describeFailure(failure);
  const reason = status !== '' && status < 500 ? findReason(messages) : undefined;
  return reason ?? formatMessage({ id: otherwise });
}

/** Says above the buttons of the task what has failed. */
export const tellInForm = (error: unknown) =>
  workflowStateActions.setBlockErrors(toWorkflowError(error));

/** For what fails where nobody would see that: under a dialog, or with its task gone. */
export function tellInToast(title: MessageId, error: unknown): Command {
  return (dispatch) => {
    // Once is enough.
    dispatch(workflowStateActions.setBlockErrors());
    const message = describeStepFailure(error, 'ui.failure.later');
    dispatch(toastActions.error({ title: formatMessage({ id: title }), message }));
  };
}
