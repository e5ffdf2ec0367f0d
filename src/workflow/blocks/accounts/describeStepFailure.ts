import { describeFailure } from '#/backend/http/describeFailure';
import { formatMessage } from '#/i18n/formatMessage';
import { toWorkflowError } from '../../workflowErrors';

/** Why the work of a block failed. A server in trouble has no words for people. */
export function describeStepFailure(error: unknown): string {
  return Number(toWorkflowError(error).status) >= 500
    ? formatMessage({ id: 'ui.workflow.failed' })
    : describeFailure(error);
}
