import { useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useStoreField } from '#/core/forms/useStoreField';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import { joinNames } from '#/i18n/joinNames';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { useHold, useSkipHook, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import { readLines } from './answers/groupAnswers';
import { findTaughtCase } from './findTaughtCase';
import { findLineFile, readLineValue } from './lines/lineValue';
import type { createFaqDefinition, reviewFaqDefinition } from './teachingDefinitions';
import { usePreparation } from './usePreparation';
import { useSaveOnNext } from './useSaveOnNext';
import { useTeachSubject } from './useTeachSubject';

/** Saves all that was written, with the press on Next. */
export function SaveFaqBlock({ fromEntity, updateFAQ }: BlockProps<typeof createFaqDefinition>) {
  const dispatch = useAppDispatch();
  useSaveOnNext(async () => {
    dispatch(requireFiles);
    await dispatch(faqTeachThunks.createNewFaqFromBEScratch(updateFAQ, fromEntity));
    dispatch(tellSuccess(updateFAQ ? 'console.teach.updated' : 'console.teach.created'));
  });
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

/** Picked files don't outlive the page: without them, people would hear half an answer. */
const requireFiles: Command = (_dispatch, getState) => {
  const lines = readLines(getTeachScratch(getState()).faq_response);
  const { imageNewFaq } = getState().adminFaqs;
  const missing = lines.flatMap((line) => {
    const file = findLineFile(readLineValue(line), imageNewFaq);
    return file?.isMissing ? file.name : [];
  });
  if (missing.length === 0) return;
  const values = { names: joinNames(missing) };
  throw new Error(formatMessage({ id: 'console.teach.files_gone', values }));
};
