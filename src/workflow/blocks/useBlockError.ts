import { useEffect, useId } from 'react';
import { getFormErrors } from '#/core/forms/formSelectors';
import type { RootState } from '#/core/store/rootState';
import { useAppSelector } from '#/core/store/hooks';
import { WORKFLOW_FORM, type WorkflowBlock } from '../records';
import { useBlock } from './BlockContext';
import { useWorkflowStep } from './WorkflowStep';

/**
 * What is wrong with the block's answer: what the server said of its field, else what a command left for it, else the
 * form's own check once the field was left. The block shows it at its field: `<FormField name={id} formError={error} />`.
 */
export function useBlockError(): string | undefined {
  const block = useBlock();
  const { claimErrors } = useWorkflowStep();
  const owner = useId();
  const name = String(block.id);
  useEffect(() => {
    claimErrors(owner, name);
    return () => claimErrors(owner, undefined);
  }, [claimErrors, owner, name]);
  return useAppSelector((state) => findBlockError(state, block));
}

function findBlockError(state: RootState, { id, attributeLabel }: WorkflowBlock) {
  const name = String(id);
  const refused = state.errorsApi.errors.find(
    // The server names a field by the label of its attribute.
    ({ parameterName }) =>
      parameterName !== undefined && [name, attributeLabel].includes(parameterName),
  );
  const { blurField, errors } = state.workflowState;
  const checked = blurField === name ? getFormErrors(state, WORKFLOW_FORM)[name] : undefined;
  return [refused?.message, errors[name], checked].find(
    (message): message is string => typeof message === 'string' && message !== '',
  );
}
