import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { faqTeachThunks } from '#/faq-admin/teachCommands';
import { getTeachScratch } from '#/faq-admin/teachScratch';
import { selectIsTenantMultiLanguageSupported } from '#/i18n/intlSelectors';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { workflowStateActions } from '../../workflowStateActions';
import type { BlockProps } from '../createBlock';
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
