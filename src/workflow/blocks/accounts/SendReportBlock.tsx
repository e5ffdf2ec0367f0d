import { errorsApiActions } from '#/backend/errorsApi/errorsApiActions';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch } from '#/core/store/hooks';
import { faqTeachThunks } from '#/faq-admin/teachCommands';
import { tellInToast } from '../../describeStepFailure';
import type { BlockProps } from '../createBlock';
import { useOnce } from '../useOnce';
import { useSubmitHook } from '../WorkflowStep';
import type { sendReportDefinition } from './accountDefinitions';

/** Reports an answer of the virtual agent with the press on Next, which leads on in any case. */
export function SendReportBlock({ checkFromKB }: BlockProps<typeof sendReportDefinition>) {
  const dispatch = useAppDispatch();
  const { taskId } = useLocation().query;
  const doOnce = useOnce();
  useSubmitHook(async (proceed) => {
    const report = async () => {
      await dispatch(faqTeachThunks.sendFAQReport(Number(taskId) || undefined, checkFromKB));
      dispatch(tellSuccess('ui.workflow.report_sent'));
    };
    await doOnce('report', report).catch((error: unknown) => {
      dispatch(tellInToast('ui.workflow.report_unsent', error));
      // Nothing of it may stand at the fields of the next task.
      dispatch(errorsApiActions.forceResetErrors());
    });
    await proceed();
  });
  return null;
}
