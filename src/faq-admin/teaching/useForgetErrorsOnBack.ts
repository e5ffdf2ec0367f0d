import { errorsApiActions } from '#/backend/errorsApi/errorsApiActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useBackHook } from '#/workflow/blocks/WorkflowStep';

/** No old refusal may follow anybody to the step before. */
export function useForgetErrorsOnBack(): void {
  const dispatch = useAppDispatch();
  useBackHook((proceed) => {
    dispatch(errorsApiActions.forceResetErrors());
    return proceed();
  });
}
