/*
 * Hangs the creation of an employee on the submit hook and keeps the last failure in local state
 * to draw it. The order is create, tell of the success, proceed; a failure ends the run before the
 * last two.
 */
import { useState } from 'react';
import { errorsApiActions } from '#/backend/errorsApi/errorsApiActions';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { describeStepFailure } from '../../describeStepFailure';
import { BlockFrame } from '../BlockFrame';
import { useOnce } from '../useOnce';
import { useBackHook, useSubmitHook } from '../WorkflowStep';
import { createEmployee } from './createEmployee';

/** Creates the employee with the press on Next. It shows only what went wrong with that. */
export function CreateEmployeeBlock() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<string>();
  const doOnce = useOnce();
  // The message of an earlier try goes first, so that it doesn't stand there during a new one.
  useSubmitHook(async (proceed) => {
    setFailure(undefined);
    const create = async () => {
      await dispatch(createEmployee());
      dispatch(tellSuccess('ui.workflow.employee_created'));
    };
    try {
      await doOnce('create', create);
    } catch (error) {
      setFailure(describeStepFailure(error));
      // Returning without `proceed` keeps the person on this task, where Next can be pressed
      // again.
      return;
    }
    await proceed();
  });
  // Clears the stored errors before going back, so that they don't follow into the earlier task.
  useBackHook((proceed) => {
    dispatch(errorsApiActions.forceResetErrors());
    return proceed();
  });
  return (
    <BlockFrame>
      {failure && (
        <Message kind="error" header={formatMessage({ id: 'label.error' })}>
          {failure}
        </Message>
      )}
    </BlockFrame>
  );
}
