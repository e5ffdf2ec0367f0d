import { useEffect, useId, useState } from 'react';
import type { ApiFieldError } from '#/backend/errorsApi/records';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { getFormErrors, getFormValue } from '#/core/forms/formSelectors';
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
  const refusal = useAppSelector((state) => findRefusal(state, block));
  const own = useAppSelector((state) => findOwnError(state, name));
  return useStanding(refusal, name) ?? own;
}

/** What was refused counts until the answer changes. What was refused before the field came was about another one. */
function useStanding(refusal: ApiFieldError | undefined, name: string): string | undefined {
  const answer = useAppSelector((state) => getFormValue(state, WORKFLOW_FORM, name));
  const [former] = useState(refusal);
  const [refused, setRefused] = useState({ refusal, answer });
  if (refused.refusal !== refusal) setRefused({ refusal, answer });
  const isCorrected = refused.refusal === refusal && !areValuesEqual(refused.answer, answer);
  return isCorrected || refusal === former ? undefined : toWords(refusal?.message);
}

function findRefusal({ errorsApi }: RootState, { id, attributeLabel }: WorkflowBlock) {
  return errorsApi.errors.find(
    // The server names a field by the label of its attribute.
    ({ parameterName }) =>
      parameterName !== undefined && [String(id), attributeLabel].includes(parameterName),
  );
}

function findOwnError(state: RootState, name: string): string | undefined {
  const { blurField, errors } = state.workflowState;
  const checked = blurField === name ? getFormErrors(state, WORKFLOW_FORM)[name] : undefined;
  return toWords(errors[name]) ?? toWords(checked);
}

function toWords(message: unknown): string | undefined {
  return typeof message === 'string' && message !== '' ? message : undefined;
}
