import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useBackHook } from '#/workflow/blocks/WorkflowStep';
import { WORKFLOW_FORM } from '#/workflow/records';
import { workflowTaskThunks } from '#/workflow/workflowTaskCommands';

/** Whoever goes back finds here again what they have written. */
export function useKeepOnBack(): void {
  const dispatch = useAppDispatch();
  useBackHook(async (proceed) => {
    const save = dispatch((_dispatch, getState) =>
      workflowTaskThunks.saveAttributes(getFormValues(getState(), WORKFLOW_FORM)),
    );
    // What the server doesn't take holds nobody back.
    await dispatch(save).catch(passOver);
    await proceed();
  });
}
