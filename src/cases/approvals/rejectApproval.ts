import { DIALOG_OK_INDEX, nativeDialogs } from '#/backend/shells/nativeDialogs';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { approvalThunks } from '../approvalCommands';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import { caseLookupThunks } from '../caseLookupCommands';
import { guardTask } from '../guardTask';
import { TASK_STATUSES, TASK_TYPES, type Task } from '../records';
import { postToTask } from '../taskRequests';

/**
 * Rejects an approval; where the company wants a reason, the person is asked for one first. Gives the words for somebody
 * whose answer rejects nothing. They are empty after a rejection, a change of mind, and a failure that the client has told.
 */
export function rejectApprovalWithReason({
  id,
  type,
}: Pick<Task, 'id' | 'type'>): Command<Promise<string>> {
  return async (dispatch) => {
    const isExternal = type === TASK_TYPES.EXTERNAL_APPROVALS;
    const isReasonNeeded = !isExternal && (await dispatch(readIsReasonNeeded()));
    const reason = isReasonNeeded ? await askForReason() : null;
    if (reason === undefined) return '';
    if (reason?.trim() === '') {
      dispatch(caseActions.actionEnd(id));
      return formatMessage({ id: 'message.denied_rejection_approval_reason' });
    }
    return (await dispatch(guardTask(id, reject(id, reason)))) ?? '';
  };
}

/** The setting is read once a visit. */
function readIsReasonNeeded(): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { isRejectionReasonConfigEnabled: isEnabled, isRejectionReasonConfigSet: isKnown } =
      getState().cases;
    if (isKnown) return isEnabled ?? false;
    return dispatch(caseLookupThunks.getApprovalRejectionReasonConfig());
  };
}

/** Nothing comes from somebody who has changed their mind. */
function askForReason(): Promise<string | undefined> {
  return new Promise((resolve) => {
    const text = formatMessage({ id: 'message.reject_approval_reason' });
    nativeDialogs.prompt(text, {
      title: formatMessage({ id: 'message.approval_rejection_request_title' }),
      content: text,
      buttons: [formatMessage({ id: 'label.cancel' }), formatMessage({ id: 'label.accept' })],
      callback: ({ buttonIndex, input1 }) =>
        resolve(buttonIndex === DIALOG_OK_INDEX ? (input1 ?? '') : undefined),
    });
  });
}

function reject(taskId: number, reason: string | null): Command<Promise<string>> {
  return async (dispatch) => {
    if (reason !== null) {
      // Somebody else may have decided while this person was writing. The reason would then tell the requester a lie.
      const task = await dispatch(caseFeedThunks.loadTask(taskId));
      if (task.status !== TASK_STATUSES.PENDING_APPROVAL) {
        dispatch(caseActions.taskUpdate(task));
        return formatMessage({ id: 'ui.cases.decided_already' });
      }
      const lead = formatMessage({ id: 'label.reject_approval_reason' });
      const data = { reason: `${lead} ${reason}` };
      await dispatch(postToTask('task.tasks.instance.rejectReason', taskId, data));
    }
    await dispatch(approvalThunks.rejectTask(taskId));
    return '';
  };
}
