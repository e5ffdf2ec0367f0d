import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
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

  /** Approves everything that the list asks for, also what it hasn't loaded. The store then knows no task any more. */
  approveAll:
    (): Command<Promise<unknown>> =>
    async (dispatch, getState, { APIcall }) => {
      const { otherQueryParameters, qvrFilter } = getQvrFilterFromApprovalFilter(getState());
      const { body } = await APIcall.post({
        url: apiEndpoints.genPath('task.tasks.approveAll'),
        query: { ...otherQueryParameters, qvr_filters: qvrFilter.asQueryString() },
        token: true,
      });
      dispatch(caseActions.resetTasks());
      return body;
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
      if (task) dispatch(caseActions.taskUpdate({ ...task, approval_details: details }));
      dispatch(caseActions.setApprovalTaskQuestionsSuccess());
      return questions;
    },
};
