import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { toastActions } from '#/backend/toasts/toastActions';
import { appUIActions } from '#/core/appUI/appUIActions';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import { tellInToast } from './describeStepFailure';
import type { WorkflowRequest } from './records';
import { workflowStateActions } from './workflowStateActions';

interface NewRequest {
  readonly assignedTo: number | null;
  readonly currentWorkflow: number | null;
  readonly owner: number | null;
  readonly requestedFor: number | null;
  readonly startingWorkflow: number | null;
  /** Only an onboarding says that there is none. */
  readonly otherInfo?: null;
}

/** The company doesn't have this workflow. */
class UnknownWorkflowError extends Error {
  constructor(eid: string) {
    super(`Workflow with EID ${eid} doesn't exist.`);
  }
}

/** By EID; a second press on the same button gets the request of the first. */
const runningStarts = new Map<string, Promise<number>>();

/** Everything that begins a workflow. It ends with the workflow on the screen. */
export const workflowStartThunks = {
  /** Workflows that the application knows have an EID; their ids differ from company to company. */
  mapEIDToID:
    (eid: string): Command<Promise<number>> =>
    async (dispatch, getState, { APIcall }) => {
      const known = getState().workflowState.eidToID[eid];
      if (known) return known;
      const answer = await fetchList<{ readonly id: number }>(APIcall, {
        url: apiEndpoints.genPath('workflow.workflows'),
        query: {
          qvr_filters: encodeURI(new FilterQueryBuilder().equalTo('eid', eid).asQueryString()),
        },
        token: true,
        preventShowError: true,
      });
      const [workflow] = answer.results;
      if (!workflow) throw new UnknownWorkflowError(eid);
      dispatch(workflowStateActions.addEIDToIDMapping(eid, workflow.id));
      return workflow.id;
    },

  addWorkflowRequest:
    (request: NewRequest): Command<Promise<WorkflowRequest>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { assignedTo, currentWorkflow, owner, requestedFor, startingWorkflow, otherInfo } =
        request;
      const answer = await forChanges(APIcall).post<WorkflowRequest>({
        url: apiEndpoints.genPath('workflow.workflowRequest'),
        data: {
          assigned_to: assignedTo,
          current_workflow: currentWorkflow,
          other_info: otherInfo,
          owner,
          requested_for: requestedFor,
          starting_workflow: startingWorkflow,
        },
        token: true,
        preventShowError: true,
      });
      return readRecord(answer);
    },

  /** Begins a workflow for the signed-in person and opens it. Gives the new request's id. */
  createWorkflowRequestID:
    (eid: string): Command<Promise<number>> =>
    (dispatch) => {
      dispatch(appUIActions.launchWorkflowStart());
      return dispatch(begin(eid, 'ui.workflow.unknown'));
    },

  /** As above, for buttons whose workflow a company may not have. */
  openInstalledWorkflow: (eid: string, failure: MessageId = 'ui.workflow.not_installed') =>
    begin(eid, failure),

  getWorkflowRequestByIdForCurrentUser:
    (workflowID: number): Command<Promise<ListAnswer<WorkflowRequest>>> =>
    async (_dispatch, getState, { APIcall }) => {
      const filter = new FilterQueryBuilder()
        .equalTo('starting_workflow', workflowID)
        .equalTo('requested_for', getCurrentUserId(getState()) ?? '');
      const answer = await fetchList<WorkflowRequest>(APIcall, {
        url: apiEndpoints.genPath('workflow.workflowRequest'),
        query: { qvr_filters: filter.asQueryString() },
        token: true,
      });
      return answer;
    },

  /** Begins the onboarding of somebody who works here already, unless they have begun it before. */
  launchExistingEmployeeWorkflow:
    (eid: string): Command<Promise<void>> =>
    async (dispatch) => {
      const workflowID = await dispatch(workflowStartThunks.mapEIDToID(eid));
      const { count } = await dispatch(
        workflowStartThunks.getWorkflowRequestByIdForCurrentUser(workflowID),
      );
      if (count > 0) return;
      dispatch(appUIActions.openWorkflowExistingEmployee());
      await dispatch(workflowStartThunks.createWorkflowRequestID(eid));
    },
};

function begin(eid: string, failure: MessageId): Command<Promise<number>> {
  return async (dispatch, getState) => {
    const running = runningStarts.get(eid);
    if (running) return running;
    const start = (async () => {
      const workflowID = await dispatch(workflowStartThunks.mapEIDToID(eid));
      const userID = getCurrentUserId(getState());
      const { id } = await dispatch(
        workflowStartThunks.addWorkflowRequest({
          assignedTo: userID,
          currentWorkflow: workflowID,
          owner: userID,
          requestedFor: userID,
          startingWorkflow: workflowID,
        }),
      );
      dispatch(appUIActions.openWorkflowModal(id));
      return id;
    })();
    runningStarts.set(eid, start);
    try {
      return await start;
    } catch (error) {
      if (error instanceof UnknownWorkflowError) {
        const message = formatMessage({ id: failure, values: { eid } });
        dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      } else {
        dispatch(tellInToast('ui.workflow.not_opened', error));
      }
      throw error;
    } finally {
      runningStarts.delete(eid);
    }
  };
}
