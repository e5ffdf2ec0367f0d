import { useAppDispatch } from '#/core/store/hooks';
import { useOnce } from '#/workflow/blocks/useOnce';
import { useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { tellInForm } from '#/workflow/describeStepFailure';
import { useForgetErrorsOnBack } from './useForgetErrorsOnBack';

/** Saves what was taught with the press on Next, once. Where that fails, the task stays and says why. */
export function useSaveOnNext(save: () => Promise<unknown>): void {
  const dispatch = useAppDispatch();
  const doOnce = useOnce();
  useSubmitHook(async (proceed) => {
    try {
      await doOnce('save', save);
    } catch (error) {
      dispatch(tellInForm(error));
      throw error;
    }
    await proceed();
  });
  useForgetErrorsOnBack();
}
