import { isPlain } from '#/core/forms/areValuesEqual';
import { useAppSelector } from '#/core/store/hooks';
import { Message } from '#/ui/kit/Message';
import { describeWorkflowError } from '../describeStepFailure';
import type { WorkflowBlock, WorkflowError } from '../records';
import styles from './WorkflowForm.module.css';

interface StepNoticeProps {
  readonly blocks: readonly WorkflowBlock[];
  /** Names of the fields that show their own errors. */
  readonly claims: readonly string[];
  readonly isHidden: boolean;
}

/** Why the last step failed, less what stands at a field already. */
export function StepNotice({ blocks, claims, isHidden }: StepNoticeProps) {
  const errors = useAppSelector(({ workflowState }) => workflowState.errors);
  const shown = blocks
    .filter(({ id }) => claims.includes(String(id)))
    .flatMap(({ id, attributeLabel }) => [String(id), attributeLabel]);
  const reason = isHidden ? undefined : findReason(errors, shown);
  return reason === undefined ? null : (
    <Message kind="error" className={styles.notice}>
      {reason}
    </Message>
  );
}

function findReason(
  errors: Readonly<Record<string, unknown>>,
  shown: readonly unknown[],
): string | undefined {
  const { messages, status } = errors as Partial<WorkflowError>;
  if (messages === undefined || status === undefined) return undefined;
  const refusals =
    isPlain(messages) && Array.isArray(messages.errors) ? messages.errors : undefined;
  if (!refusals) return describeWorkflowError({ messages, status });
  const others = refusals.filter(
    (refusal) => !isPlain(refusal) || !shown.includes(refusal.parameterName),
  );
  return others.length > 0
    ? describeWorkflowError({ messages: { errors: others }, status })
    : undefined;
}
