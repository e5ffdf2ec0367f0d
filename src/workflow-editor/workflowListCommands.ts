import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { describeFailure, readFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { isPlain } from '#/core/forms/areValuesEqual';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { recordCall } from './recordCall';
import type { EditedWorkflow } from './records';
import { workflowListActions } from './workflowListActions';

type WorkflowValues = { readonly name: string };

/** Gets the failure, or nothing when it has worked. */
type Done = (failure?: unknown) => void;

const shownWorkflows = new NewestLoad();

/** The company's workflows. Whoever calls says why something has failed. */
export const workflowListThunks = {
  loadWorkflows: (): Command<Promise<'dropped' | void>> => async (dispatch, _getState, tools) => {
    dispatch(workflowListActions.loadWorkflowsStart());
    try {
      const answer = await shownWorkflows.begin(
        tools.APIcall.get<ListAnswer<EditedWorkflow>>({
          url: apiEndpoints.genPath('workflow.workflows'),
          query: { limit: 200 },
          token: true,
          preventShowError: true,
        }),
      );
      if (answer === 'dropped') return answer;
      dispatch(workflowListActions.loadWorkflowsSuccess(readList(answer).results));
      return undefined;
    } catch (error) {
      dispatch(workflowListActions.loadWorkflowsError(error));
      throw error;
    }
  },

  /** Opens the new workflow. */
  createNewWorkflow:
    (values: WorkflowValues, done?: Done): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(workflowListActions.createNewWorkflowStart());
      const call = {
        url: apiEndpoints.genPath('workflow.workflows'),
        token: true,
        preventShowError: true,
      };
      try {
        const { id } = await createOnce({
          url: call.url,
          data: values,
          knownIds: getState().editor.workflows.workflows.map((workflow) => workflow.id),
          create: async () =>
            readRecord(await forChanges(APIcall).post<EditedWorkflow>({ ...call, data: values })),
          find: async (isOurs) => {
            const { results } = await fetchList<EditedWorkflow>(forChanges(APIcall), {
              ...call,
              query: { limit: 200 },
            });
            return results.find(isOurs);
          },
        });
        dispatch(workflowListActions.createNewWorkflowSucess());
        done?.();
        dispatch(workflowListThunks.goToWorkflowPage(id));
      } catch (error) {
        done?.(error);
        dispatch(workflowListActions.createNewWorkflowError(findNameProblem(error)));
        throw error;
      }
    },

  editWorkFlow:
    (values: WorkflowValues, workflow: EditedWorkflow, done?: Done): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(workflowListActions.editWorkflowStart());
      try {
        const answer = await forChanges(APIcall).put<EditedWorkflow>({
          ...recordCall(workflow.url),
          data: values,
          preventShowError: true,
        });
        const place = { ...recordCall(workflow.url), known: () => workflow };
        const saved = await readChanged(APIcall, answer, place);
        dispatch(workflowListActions.editWorkflowSucess(saved));
        done?.();
      } catch (error) {
        done?.(error);
        dispatch(workflowListActions.editWorkflowError(findNameProblem(error)));
        throw error;
      }
    },

  goToWorkflowPage:
    (workflowID: number): Command =>
    () =>
      appHistory.push(appRoutes.genPath('editor.workflow', { workflowID })),

  removeNewWorkflowFromError: (): Command => (dispatch) => {
    dispatch(workflowListActions.removeFormError());
  },
};

/** What the server says about the name, else why it has failed at all. */
function findNameProblem(error: unknown): string {
  const answer = readFailure(error);
  const [problem] = isPlain(answer) && Array.isArray(answer.name) ? (answer.name as unknown[]) : [];
  return typeof problem === 'string' ? problem : describeFailure(error);
}
