import { errorsApiActions } from '#/backend/errorsApi/errorsApiActions';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useStoreField } from '#/core/forms/useStoreField';
import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { faqTeachThunks } from '#/faq-admin/teachCommands';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { tellInForm } from '../../describeStepFailure';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useOnce } from '../useOnce';
import { useBackHook, useHold, useSkipHook, useSubmitHook } from '../WorkflowStep';
import { findTaughtCase } from './findTaughtCase';
import type { createFaqDefinition, reviewFaqDefinition } from './teachingDefinitions';
import { usePreparation } from './usePreparation';
import { useTeachSubject } from './useTeachSubject';

/** Saves all that was written, with the press on Next. */
export function SaveFaqBlock({ fromEntity, updateFAQ }: BlockProps<typeof createFaqDefinition>) {
  const dispatch = useAppDispatch();
  const doOnce = useOnce();
  useSubmitHook(async (proceed) => {
    const save = async () => {
      await dispatch(faqTeachThunks.createNewFaqFromBEScratch(updateFAQ, fromEntity));
      dispatch(tellSuccess(updateFAQ ? 'console.teach.updated' : 'console.teach.created'));
    };
    try {
      await doOnce('save', save);
    } catch (error) {
      dispatch(tellInForm(error));
      throw error;
    }
    await proceed();
  });
  useForgetErrorsOnBack();
  return <BlockFrame />;
}

/** Saves the question that is edited at once, and asks whether there is more to change. */
export function ReviewFaqBlock({ id }: BlockProps<typeof reviewFaqDefinition>) {
  const dispatch = useAppDispatch();
  const { taskId } = useTeachSubject();
  const { onChange } = useStoreField(`${id}-2`).input;
  const [isSkipped, setSkipped] = useState(false);
  useHold(isSkipped ? 'skipped' : undefined);
  const retry = usePreparation(async () => {
    const task = await dispatch(findTaughtCase(taskId));
    const scratch = await dispatch(faqTeachThunks.setFaqBEScratch(true, task));
    if (scratch !== 'dropped') await dispatch(faqTeachThunks.createNewFaqFromBEScratch(true));
  });
  useSkipHook(() => {
    setSkipped(true);
    onChange('edit');
  });
  useSubmitHook((proceed) => proceed({ [id]: isSkipped ? 'edit' : 'noedit' }));
  return <BlockFrame>{retry && <TryAgainButton onTry={retry} />}</BlockFrame>;
}

/** No old refusal may follow anybody to the step before. */
export function useForgetErrorsOnBack(): void {
  const dispatch = useAppDispatch();
  useBackHook((proceed) => {
    dispatch(errorsApiActions.forceResetErrors());
    return proceed();
  });
}
