import { platformDetect } from '#/backend/shells/platformDetect';
import { formActions } from '#/core/forms/formActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { WORKFLOW_FORM } from '../../records';
import { useSubmitHook } from '../WorkflowStep';

/** Lets Next leave the workflow. Nothing of the task is saved. */
export function ExitWorkflowBlock() {
  const dispatch = useAppDispatch();
  useSubmitHook(() => {
    // Otherwise the browser would ask about what was typed.
    dispatch(formActions.destroy(WORKFLOW_FORM));
    const isInShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
    window.location.assign(isInShell ? 'index.html' : appRoutes.genPath('app.toDo'));
  });
  return null;
}
