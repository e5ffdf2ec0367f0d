/*
 * Sends decisions on approvals, and corrected answers, to the server and brings the store in line
 * afterwards. A single decision is a status change made by changeStatusAndKeep. Approving all and
 * changing answers each mark their start and end in `cases`, which the views use to block further
 * presses. They fail differently: approveAll resolves to false, while updateApprovalTaskQuestions
 * throws.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { caseActions } from './caseActions';
import { changeStatusAndKeep } from './caseChangeCommands';
import { TASK_STATUSES, type ApprovalDetails, type Task } from './records';
import { getQvrFilterFromApprovalFilter } from './taskFilters';
import { postToTask } from './taskRequests';

type Questions = NonNullable<ApprovalDetails['approval_questions']>;

/** Decides on approvals. */
export const approvalThunks = {
  approveTask: (taskId: number): Command<Promise<Task>> =>
    changeStatusAndKeep(taskId, TASK_STATUSES.APPROVED),
  rejectTask: (taskId: number): Command<Promise<Task>> =>
    changeStatusAndKeep(taskId, TASK_STATUSES.REJECTED),

  /**
   * Approves what somebody has before them, and nothing that has joined the list unseen. The store then knows no task any
   * more. How it ended stands in `cases`.
   */
  approveAll:
    (taskIds: readonly number[]): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      // A second press while the first request runs sends nothing and reports false, just as a
      // failure does.
      if (getState().cases.approveAllLoading) return false;
      const { otherQueryParameters, qvrFilter } = getQvrFilterFromApprovalFilter(getState());
      // The ids are added to the filter in force. With 4 and 9 on screen, an approval 12 that has
      // joined since is not among those named.
      const filter = qvrFilter.in('id', taskIds).asQueryString();
      dispatch(caseActions.approveAllStart());
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('task.tasks.approveAll'),
          query: { ...otherQueryParameters, qvr_filters: filter },
          token: true,
          preventShowError: true,
        });
      } catch (error) {
        // The reason goes into the store instead of being thrown, and the tasks are not reset.
        dispatch(caseActions.approveAllEnd(describeFailure(error)));
        return false;
      }
      dispatch(caseActions.approveAllEnd());
      dispatch(caseActions.resetTasks());
      return true;
    },

  /** Puts corrected answers in the place of all that stand there. */
  updateApprovalTaskQuestions:
    ({
      taskId,
      questions,
    }: {
      readonly taskId: number;
      readonly questions: Questions;
    }): Command<Promise<Questions>> =>
    async (dispatch, getState) => {
      const before = selectEntity(getState(), 'tasks', taskId);
      // The other approval details are sent along with the new questions. If the store doesn't
      // know the task, the questions are all there is to send.
      const details = { ...before?.approval_details, approval_questions: questions };
      dispatch(caseActions.setApprovalTaskQuestionsStart());
      try {
        await dispatch(postToTask('task.tasks.instance.setApprovalQuestions', taskId, details));
      } catch (error) {
        dispatch(caseActions.setApprovalTaskQuestionsFail());
        throw error;
      }
      // Something else may have changed meanwhile.
      const task = selectEntity(getState(), 'tasks', taskId) ?? before;
      // The task is read afresh after the request, so that changes to its other fields in the
      // meantime aren't overwritten by the older copy. If neither copy exists, there is nothing to
      // update.
      if (task) dispatch(caseActions.taskUpdate({ ...task, approval_details: details }));
      dispatch(caseActions.setApprovalTaskQuestionsSuccess());
      return questions;
    },
};
