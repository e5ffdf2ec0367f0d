import { useState } from 'react';
import { formActions } from '#/core/forms/formActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import type { BlockProps } from '#/workflow/blocks/createBlock';
import { WORKFLOW_FORM } from '#/workflow/records';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { faqTeachThunks } from '../teachCommands';
import { getTeachScratch } from '../teachScratch';
import { findTaughtCase } from './findTaughtCase';
import type { editFaqDefinition } from './teachingDefinitions';
import { usePreparation } from './usePreparation';
import { useTeachSubject } from './useTeachSubject';

const CATEGORY_TEMPLATE = 'selectdepartmentcategory01';

/** Hands the question that was chosen to the workflow, with all its answers. */
export function OpenFaqBlock({ forceReBuild, forceReset }: BlockProps<typeof editFaqDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { taskId } = useTeachSubject();
  const { faq_responses: opened, synonym } = useAppSelector(getTeachScratch);
  const category = useAppSelector(({ workflowState }) =>
    workflowState.blob.blocks.find(
      ({ template }) => String(template).toLowerCase() === CATEGORY_TEMPLATE,
    ),
  );
  const [isIncomplete, setIncomplete] = useState(false);
  const retry = usePreparation(async () => {
    if (opened && !forceReBuild) {
      if (!forceReset) return;
      const reset = { new_entity: '', synonym: typeof synonym === 'object' ? {} : '' };
      await dispatch(workflowScratchThunks.updateTempDataBackEndScratch(reset));
      return;
    }
    const task = await dispatch(findTaughtCase(taskId));
    const scratch = await dispatch(faqTeachThunks.setFaqBEScratch(forceReBuild, task));
    if (scratch === 'dropped') return;
    if (category) {
      const found = dispatch((_dispatch, getState) => getTeachScratch(getState()).category_faq);
      dispatch(formActions.change(WORKFLOW_FORM, String(category.id), found));
    } else setIncomplete(!forceReBuild);
  });
  return (
    <BlockFrame>
      {isIncomplete && (
        <Message kind="error" header={formatMessage({ id: 'label.error' })}>
          No block has been find
        </Message>
      )}
      {retry && <TryAgainButton onTry={retry} />}
    </BlockFrame>
  );
}
