import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { selectIsTenantMultiLanguageSupported } from '#/i18n/intlSelectors';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import type { existingEmployeeDefinition } from './teachingDefinitions';
import { usePreparation } from './usePreparation';
import { useTeachSubject } from './useTeachSubject';

/** Takes question and answer from the article that the address names. */
export function ArticleAnswerBlock() {
  const dispatch = useAppDispatch();
  const { title } = useTeachSubject();
  const isTaken = useAppSelector((state) => 'faq_response' in getTeachScratch(state));
  const retry = usePreparation(async () => {
    if (!title || isTaken) return;
    await dispatch(faqTeachThunks.setValueFAQFromKB(title));
    dispatch(workflowStateActions.updateAttributesFromBEScratch());
  });
  return retry && <TryAgainButton onTry={retry} />;
}

/** Tells the workflow of somebody who works here already what it has to ask. */
export function ExistingEmployeeBlock({
  forceReBuild,
}: BlockProps<typeof existingEmployeeDefinition>) {
  const dispatch = useAppDispatch();
  const hasLanguages = useAppSelector(selectIsTenantMultiLanguageSupported);
  const isKnown = useAppSelector((state) => 'isMultiLanguageTenant' in getTeachScratch(state));
  const retry = usePreparation(async () => {
    if (isKnown && !forceReBuild) return;
    const data = { isMultiLanguageTenant: `${hasLanguages}`, skipTutorial: 'false' };
    await dispatch(workflowScratchThunks.saveToBackEndScratch({ 'scratch.temp_data': data }));
  });
  return retry && <TryAgainButton onTry={retry} />;
}
