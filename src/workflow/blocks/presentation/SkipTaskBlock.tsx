/*
 * Takes part in a workflow step without drawing anything: it listens to the step's Skip and
 * submit, and remembers in between whether Skip was pressed. With forceReset it first overwrites
 * the entry tempDataName in the backend scratch, and reports itself busy until that has ended.
 */
import { useEffect, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { workflowStateActions } from '../../workflowStateActions';
import type { BlockProps } from '../createBlock';
import { useBusyBlock, useHold, useSkipHook, useSubmitHook } from '../WorkflowStep';
import type { skipTaskDefinition } from './presentationDefinitions';

/** Lets the workflow know whether somebody skipped: Skip only marks, and Next says it. */
export function SkipTaskBlock({
  id,
  forceReset,
  inValidValue,
  tempDataName,
  validValue,
}: BlockProps<typeof skipTaskDefinition>) {
  const dispatch = useAppDispatch();
  const { onChange } = useStoreField(id).input;
  const [isSkipped, setSkipped] = useState(false);
  // Starts as true when a reset is due, so the block is busy from its first render and not only
  // after the effect has run.
  const [isResetting, setResetting] = useState(forceReset);
  useBusyBlock(isResetting);
  useHold(isSkipped ? 'skipped' : undefined);

  useEffect(() => {
    if (!forceReset) return;
    const reset = { [tempDataName]: inValidValue };
    dispatch(workflowScratchThunks.updateTempDataBackEndScratch(reset)).then(
      () => setResetting(false),
      () => {
        // Nobody has pressed anything yet.
        dispatch(workflowStateActions.setBlockErrors());
        // A failed reset ends the busy state, too, or the block would stay busy for good.
        setResetting(false);
      },
    );
  }, [dispatch, forceReset, tempDataName, inValidValue]);

  useSkipHook(() => {
    setSkipped(true);
    onChange(validValue);
  });
  // The answer goes under the block's own id. With the default values that is 'skip' after a press
  // on Skip and 'noskip' without one.
  useSubmitHook((proceed) => proceed({ [id]: isSkipped ? validValue : inValidValue }));
  return null;
}
