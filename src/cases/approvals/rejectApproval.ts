import { DIALOG_OK_INDEX, nativeDialogs } from '#/backend/shells/nativeDialogs';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { formatMessage } from '#/i18n/formatMessage';
import { approvalThunks } from '../approvalCommands';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import { caseLookupThunks } from '../caseLookupCommands';
import { guardTask } from '../guardTask';
import { TASK_STATUSES, TASK_TYPES, type Task } from '../records';
import { postToTask } from '../taskRequests';

interface Attempt {
  readonly reason: string;
  /** The requester has read the reason already. */
  readonly isTold: boolean;
  readonly hasSessionEnded: () => boolean;
}

/** Rejections that have failed, by their approvals: nobody writes a reason again, or reads it twice. */
const failed = new Map<number, Attempt>();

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
    if (isReasonNeeded === undefined) return '';
    const earlier = findAttempt(id);
    const reason = !isReasonNeeded
      ? null
      : earlier?.isTold
        ? earlier.reason
        : await askForReason(earlier?.reason);
    if (reason === undefined) return '';
    if (reason?.trim() === '') {
      dispatch(caseActions.actionEnd(id));
      return formatMessage({ id: 'message.denied_rejection_approval_reason' });
    }
    return (await dispatch(guardTask(id, reject(id, reason)))) ?? '';
  };
}

function findAttempt(taskId: number): Attempt | undefined {
  const attempt = failed.get(taskId);
  return attempt?.hasSessionEnded() ? undefined : attempt;
}

/** The setting is read once a visit. Nothing comes where the server can't say it now, which the client tells. */
function readIsReasonNeeded(): Command<Promise<boolean | undefined>> {
  return async (dispatch, getState) => {
    if (!getState().cases.isRejectionReasonConfigSet) {
      await dispatch(caseLookupThunks.getApprovalRejectionReasonConfig());
    }
    return getState().cases.isRejectionReasonConfigEnabled;
  };
}

/** Nothing comes from somebody who has changed their mind. */
function askForReason(defaultText = ''): Promise<string | undefined> {
  return new Promise((resolve) => {
    const text = formatMessage({ id: 'message.reject_approval_reason' });
    nativeDialogs.prompt(text, {
      title: formatMessage({ id: 'message.approval_rejection_request_title' }),
      content: text,
      defaultText,
      buttons: [formatMessage({ id: 'label.cancel' }), formatMessage({ id: 'label.accept' })],
      callback: ({ buttonIndex, input1 }) =>
        resolve(buttonIndex === DIALOG_OK_INDEX ? (input1 ?? '') : undefined),
    });
  });
}

function reject(taskId: number, reason: string | null): Command<Promise<string>> {
  return async (dispatch) => {
    if (reason !== null) {
      const earlier = findAttempt(taskId);
      const attempt = earlier?.isTold
        ? earlier
        : { reason, isTold: false, hasSessionEnded: watchSession() };
      failed.set(taskId, attempt);
      // Somebody else may have decided while this person was writing. The reason would then tell the requester a lie.
      const task = await dispatch(caseFeedThunks.loadTask(taskId));
      if (task.status !== TASK_STATUSES.PENDING_APPROVAL) {
        failed.delete(taskId);
        dispatch(caseActions.taskUpdate(task));
        return formatMessage({ id: 'ui.cases.decided_already' });
      }
      if (!attempt.isTold) await dispatch(tellReason(taskId, attempt));
    }
    await dispatch(approvalThunks.rejectTask(taskId));
    failed.delete(taskId);
    return '';
  };
}

function tellReason(taskId: number, attempt: Attempt): Command<Promise<void>> {
  return async (dispatch) => {
    const lead = formatMessage({ id: 'label.reject_approval_reason' });
    const data = { reason: `${lead} ${attempt.reason}` };
    await dispatch(postToTask('task.tasks.instance.rejectReason', taskId, data));
    failed.set(taskId, { ...attempt, isTold: true });
  };
}
