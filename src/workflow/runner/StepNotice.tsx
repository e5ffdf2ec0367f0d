import { describeFailure } from '#/backend/http/describeFailure';
import { isPlain } from '#/core/forms/areValuesEqual';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import type { WorkflowBlock } from '../records';
import styles from './WorkflowForm.module.css';

interface StepNoticeProps {
  readonly blocks: readonly WorkflowBlock[];
  /** Names of the fields that show their own errors. */
  readonly claims: readonly string[];
  readonly isHidden: boolean;
}

/** Why the last step failed, less what stands at a field already. */
export function StepNotice({ blocks, claims, isHidden }: StepNoticeProps) {
  const { formatMessage } = useIntl();
  const errors = useAppSelector(({ workflowState }) => workflowState.errors);
  const shown = blocks
    .filter(({ id }) => claims.includes(String(id)))
    .flatMap(({ id, attributeLabel }) => [String(id), attributeLabel]);
  const reason = isHidden ? undefined : findReason(errors, shown);
  return reason === undefined ? null : (
    <Message kind="error" className={styles.notice}>
      {reason || formatMessage({ id: 'ui.workflow.failed' })}
    </Message>
  );
}

/** Empty when the server was in trouble: its words are for those who run it. */
function findReason(
  { messages, status }: Readonly<Record<string, unknown>>,
  shown: readonly unknown[],
): string | undefined {
  if (messages === undefined || status === undefined) return undefined;
  if (Number(status) >= 500) return '';
  const refusals =
    isPlain(messages) && Array.isArray(messages.errors) ? messages.errors : undefined;
  // Without an answer there is nothing but the failure itself.
  if (!refusals) return describeFailure(Array.isArray(messages) ? messages[0] : messages);
  const others = refusals.filter(
    (refusal) => !isPlain(refusal) || !shown.includes(refusal.parameterName),
  );
  return others.length > 0 ? describeFailure({ errors: others }) : undefined;
}
