/*
 * Asks whether somebody is a manager and carries the answer over to the workflow's scratch when
 * the step is submitted. On the way in, an earlier answer from the scratch fills the form field.
 * When read-only, the block shows what the scratch holds and saves nothing.
 */
import { useEffect, useEffectEvent } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import type { StepHook } from '../StepHooks';
import { useBlockError } from '../useBlockError';
import { useSubmitHook } from '../WorkflowStep';
import { YesNoField } from '../YesNoField';
import type { checkboxDefinition } from './inputDefinitions';

/** Whether a new colleague leads others, which the workflow keeps for the task that creates the account. */
export function ManagerCheckBlock({
  id,
  labelText,
  inputRequired,
  readOnly,
}: BlockProps<typeof checkboxDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const error = useBlockError();
  // Anything but a stored true, including no answer at all, counts as no.
  const isManager = useAppSelector(
    ({ workflowState }) => workflowState.frontendScratch.is_manager === true,
  );
  const { value, onChange } = useStoreField(id).input;
  // Reads the scratch once, when the block appears. If it ran on later changes, it could overwrite
  // what the person has chosen since. A stored false isn't filled in, so the question then stays
  // as the form has it.
  const fill = useEffectEvent(() => {
    if (!readOnly && isManager) onChange(true);
  });
  useEffect(() => fill(), []);

  // The answer is saved before the step proceeds, and a failed save keeps proceed from being
  // called. A field left unanswered is saved as false.
  const save: StepHook = async (proceed) => {
    await dispatch(workflowScratchThunks.updateFrontEndScratch({ is_manager: value === true }));
    await proceed();
  };
  // The hook has to be called on every drawing, so a read-only block passes undefined instead of
  // leaving the call out.
  useSubmitHook(readOnly ? undefined : save);

  return (
    <BlockFrame>
      {readOnly ? (
        <FixedAnswer
          label={formatMessage({ id: 'label.manager' })}
          text={formatMessage({ id: isManager ? 'message.yes' : 'message.no' })}
        />
      ) : (
        <YesNoField name={id} label={labelText} required={inputRequired} formError={error} />
      )}
    </BlockFrame>
  );
}
