import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { caseActions } from './caseActions';
import { caseChangeThunks, createAndKeep } from './caseChangeCommands';
import { HIGH_LEVEL_TASK_TYPES, type Task, type TaskCondition } from './records';
import { changeTask, postToTask } from './taskRequests';

/** What an answer of the virtual agent proposes to make of a case. */
export interface CaseProposal {
  readonly proposed_task_type?: string;
  /** For a case that isn't a subtask. */
  readonly proposed_parent_task_type?: string;
  readonly proposed_service_department?: { readonly id?: number; readonly name?: string };
  readonly proposed_service_team?: { readonly id?: number };
  readonly proposed_service_category?: { readonly eid?: string };
}

/** The agent's message with the proposal. */
export interface ProposingMessage {
  readonly channel?: string;
  readonly metadata?: {
    readonly user_input?: { readonly api_action_button?: CaseProposal } | null;
  } | null;
}

/** Does with cases what the virtual agent proposes, and notes that it was asked. */
export const proposalThunks = {
  /** Makes a subtask of the task, or one beside it when it is a subtask itself. */
  createNewCaseFromTellwynSearch:
    (
      task: Task,
      response: ProposingMessage,
      copyConversation = false,
      title = '',
    ): Command<Promise<Task>> =>
    async (dispatch, getState) => {
      const proposal = readProposal(response);
      return dispatch(
        createAndKeep({
          author: task.author,
          category: proposal.proposed_service_category?.eid ?? task.category,
          ...(copyConversation && {
            copy_reference_conv_chan_msgs: true,
            reference_conv_chan_eid: response.channel,
          }),
          location: task.location,
          owner: getCurrentUserId(getState()),
          parent: task.parent ?? task.id,
          service_department:
            proposal.proposed_service_department?.id ?? task.service_department?.id,
          service_team: proposal.proposed_service_team?.id ?? task.service_team?.id,
          source: 'web',
          title,
          type: proposal.proposed_task_type,
        }),
      );
    },

  /** Gives the task the proposed type and department. A purchase request keeps its own. */
  updateCaseFromTellwynSearch:
    (task: Task, response: ProposingMessage, copyConversation = false): Command<Promise<Task>> =>
    async (dispatch) => {
      dispatch(caseActions.updateCaseFromTellwynStart());
      try {
        const isPurchase = task.type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
        const result = isPurchase ? task : await dispatch(applyProposal(task, response));
        if (copyConversation) {
          const data = { channel_eid: response.channel };
          const query = isPurchase ? { show_purchase_reqs: true } : undefined;
          // Some servers confirm without a word, and the case that it has become can't be read.
          const id = (result as Partial<Task>).id ?? task.id;
          await dispatch(postToTask('task.tasks.instance.relatedResponses', id, data, query));
          await dispatch(postToTask('task.tasks.instance.messageCopy', id, data, query));
        }
        dispatch(caseActions.updateCaseFromTellwynSuccess());
        return result;
      } catch (error) {
        dispatch(caseActions.updateCaseFromTellwynFail());
        throw error;
      }
    },

  /** Notes that the virtual agent was asked before something was done. The next full read of the task tells. */
  updateTellwynSearchCondition:
    (taskPK: number, conditions: readonly TaskCondition[]): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.condition', { taskPK });
      await Promise.all(
        conditions.map((condition) =>
          forChanges(APIcall).patch({ url, data: { ...condition }, token: true }),
        ),
      );
    },
};

export function readProposal({ metadata }: ProposingMessage): CaseProposal {
  return metadata?.user_input?.api_action_button ?? {};
}

function applyProposal(task: Task, response: ProposingMessage): Command<Promise<Task>> {
  const proposal = readProposal(response);
  const ownType = task.parent ? undefined : proposal.proposed_parent_task_type;
  const type = ownType ?? proposal.proposed_task_type;
  const departmentId = proposal.proposed_service_department?.id;
  if (!departmentId && type) return caseChangeThunks.changeType(task.id, type);
  const data = { service_department: departmentId, type };
  return changeTask('task.tasks.instance.tellwynProposal', task.id, data);
}
