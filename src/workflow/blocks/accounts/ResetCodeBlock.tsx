/*
 * Takes a one-time code, checks its length in the form, and has it validated when Next is pressed.
 * Validation and sending again share one message, which is shown at the field and cleared when
 * either starts. The way the code is sent is read from the workflow's scratch data, not chosen
 * here.
 */
import { useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { trimText } from '#/core/forms/trimText';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { describeStepFailure } from '../../describeStepFailure';
import { toWorkflowError } from '../../workflowErrors';
import { workflowThunks } from '../../workflowCommands';
import { BlockFrame } from '../BlockFrame';
import { useOnce } from '../useOnce';
import { useSubmitHook } from '../WorkflowStep';
import styles from './accounts.module.css';

const FIELD = 'code';
/**
 * Both the check and its message use this number, so they can't drift apart.
 */
const LENGTH = 8;

/** The one-time code that was sent in the task before. Nobody goes on without it. */
export function ResetCodeBlock() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const method = useAppSelector(({ workflowState }) => workflowState.frontendScratch.method);
  const { value: code, onChange } = useStoreField(FIELD).input;
  // With this, the length error can show once the field has been left with something in it, before
  // Next is pressed.
  const wasLeft = useAppSelector(({ workflowState }) => workflowState.blurField === FIELD);
  const [message, setMessage] = useState<string>();
  const [isSending, setSending] = useState(false);
  const doOnce = useOnce();

  // Seven characters or a value that isn't a text are refused; exactly eight pass, whatever
  // characters they are.
  useFieldCheck(
    FIELD,
    (typed) =>
      (typeof typed !== 'string' || typed.length !== LENGTH) &&
      formatMessage({ id: 'ui.workflow.code_length' }, { length: LENGTH }),
  );
  useSubmitHook(async (proceed) => {
    setMessage(undefined);
    try {
      // It is worth nothing a second time.
      await doOnce(code, () => dispatch(workflowThunks.validateOTP(String(code))));
    } catch (error) {
      const { status } = toWorkflowError(error);
      // A status such as 400 blames the code. With 500 or above, or an empty status, the code may
      // well be right, so the failure itself is described.
      const isRefused = status !== '' && status < 500;
      setMessage(
        isRefused ? formatMessage({ id: 'label.wrong_code_sent' }) : describeStepFailure(error),
      );
      // Without `proceed` the task stays, and the code can be corrected.
      return;
    }
    await proceed();
  });

  const sendAgain = async () => {
    // The typed code is emptied before the request, so it is gone even if sending fails.
    onChange('');
    setMessage(undefined);
    setSending(true);
    try {
      await dispatch(workflowThunks.sendOTP(typeof method === 'string' ? method : undefined));
      dispatch(tellSuccess('message.new_code_been_sent'));
    } catch (error) {
      setMessage(describeStepFailure(error));
    }
    // Reached after success and failure alike, since the catch above doesn't throw again.
    setSending(false);
  };
  return (
    <BlockFrame className={styles.fields}>
      <FormField
        name={FIELD}
        label={formatMessage({ id: 'ui.reset_password.code' })}
        autoComplete="one-time-code"
        autoCapitalize="none"
        normalize={trimText}
        formError={message}
        showErrorsWithoutSubmitting={wasLeft && Boolean(code)}
        removeErrorHandler={() => setMessage(undefined)}
      />
      <Button text className={styles.again} loading={isSending} onClick={() => void sendAgain()}>
        {formatMessage({ id: 'label.send_again' })}
      </Button>
    </BlockFrame>
  );
}
