import { platformDetect } from '#/backend/shells/platformDetect';
import { appRoutes } from '#/core/routes/appRoutes';
import { useSubmitHook } from '../WorkflowStep';

/** Lets Next leave the workflow. Nothing of the task is saved. */
export function ExitWorkflowBlock() {
  useSubmitHook(() => {
    const isInShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
    window.location.assign(isInShell ? 'index.html' : appRoutes.genPath('app.toDo'));
  });
  return null;
}
