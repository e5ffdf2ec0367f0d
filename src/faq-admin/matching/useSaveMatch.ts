import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIsShown } from '#/ui/useIsShown';
import { matchingWizardThunks } from '../matchingWizardCommands';

/** Saves what is chosen in the wizard as the match of this question. */
export function useSaveMatch(faqEid: string, onSaved: () => void) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(({ matchingWizard }) => matchingWizard.matchedFaqEid === faqEid);
  const [isBusy, setBusy] = useState(false);
  const [failure, setFailure] = useState<string>();
  const isShown = useIsShown();

  const loadMatch = () => dispatch(matchingWizardThunks.getArchetypeConditions(faqEid));
  const save = async () => {
    if (isBusy) return;
    setBusy(true);
    setFailure(undefined);
    try {
      // Without the eid of the match that there is, the question would get a second one.
      if (!isKnown && (await loadMatch()) === 'dropped') return;
      if (!isShown.current) return;
      await dispatch(matchingWizardThunks.saveMatch());
      // Another question is open, whose match this load would replace.
      if (!isShown.current) return;
      if ((await loadMatch()) === 'dropped' || !isShown.current) return;
      dispatch(tellSuccess('console.matching.match_saved'));
      onSaved();
    } catch (error) {
      setFailure(describeFailure(error));
    } finally {
      setBusy(false);
    }
  };
  return { save, isBusy, failure, forgetFailure: () => setFailure(undefined) };
}
