import { useId, useLayoutEffect, useRef } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { tellInForm } from '../../describeStepFailure';
import { useWorkflowStep } from '../WorkflowStep';

/**
 * Saves a choice as soon as it is made, one after the other. What couldn't be saved is saved with the press on Next:
 *
 *     const save = useInstantSave((team: string) => dispatch(keepTeam(team)));
 *     <Team onChoose={save} />
 */
export function useInstantSave<Choice>(save: (choice: Choice) => Promise<unknown>) {
  const { unsaved } = useWorkflowStep().hooks;
  const owner = useId();
  useLayoutEffect(() => () => void unsaved.delete(owner), [unsaved, owner]);
  const newest = useRef<{ readonly choice: Choice }>(undefined);
  const running = useRef(Promise.resolve());

  const dispatch = useAppDispatch();
  const trySaving = async (choice: Choice): Promise<boolean> => {
    try {
      await save(choice);
      unsaved.delete(owner);
      return true;
    } catch (error) {
      dispatch(tellInForm(error));
      unsaved.set(owner, () => trySaving(choice));
      return false;
    }
  };

  return (choice: Choice): void => {
    const mine = { choice };
    newest.current = mine;
    unsaved.delete(owner);
    running.current = running.current.then(async () => {
      // Something else has been chosen by now.
      if (newest.current === mine) await trySaving(choice);
    });
  };
}
