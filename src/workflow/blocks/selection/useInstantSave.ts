import { useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { tellInForm } from '../../describeStepFailure';
import type { StepHook } from '../StepHooks';
import { useSubmitHook } from '../WorkflowStep';

/**
 * Saves a choice as soon as it is made, one after the other. What couldn't be saved is saved with the press on Next:
 *
 *     const save = useInstantSave((team: string) => dispatch(keepTeam(team)));
 *     <Team onChoose={save} />
 */
export function useInstantSave<Choice>(save: (choice: Choice) => Promise<unknown>) {
  const [unsaved, setUnsaved] = useState<{ readonly choice: Choice }>();
  const newest = useRef(unsaved);
  const running = useRef(Promise.resolve());

  const dispatch = useAppDispatch();
  const trySaving = async (choice: Choice) => {
    try {
      await save(choice);
      return true;
    } catch (error) {
      dispatch(tellInForm(error));
      return false;
    }
  };
  const saveAgain: StepHook = async (proceed) => {
    if (unsaved && !(await trySaving(unsaved.choice))) return;
    setUnsaved(undefined);
    await proceed();
  };
  useSubmitHook(unsaved && saveAgain);

  return (choice: Choice): void => {
    const mine = { choice };
    newest.current = mine;
    running.current = running.current.then(async () => {
      // Something else has been chosen by now.
      if (newest.current !== mine) return;
      setUnsaved((await trySaving(choice)) ? undefined : mine);
    });
  };
}
