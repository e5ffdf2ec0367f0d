import { faqActions } from '#/faq-admin/faqActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { appUIActions } from '#/core/appUI/appUIActions';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { WORKFLOW_EIDS } from '#/workflow/records';
import { workflowStartThunks } from '#/workflow/workflowStartCommands';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { caseActions } from './caseActions';
import type { Task } from './records';

/** Lets somebody teach the virtual agent what a case or an article has shown. The workflow opens over the page. */
export const teachThunks = {
  /** The workflow reads in the address which case it is. */
  teachFromCase:
    (taskId: number): Command =>
    (dispatch) => {
      // That of the case before would narrow the search for answers.
      dispatch(faqActions.faqSelectDepartment());
      const query = readQueryText(appHistory.location.search);
      appHistory.push({ search: `?${writeQueryText({ ...query, taskId })}` });
      void dispatch(begin(WORKFLOW_EIDS.TEACH_TELLWYN));
    },

  checkKBAndTeachTellwyn:
    (KBid: string, KBTitle: string): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(caseActions.setKBwf(KBid, KBTitle));
      void dispatch(begin(WORKFLOW_EIDS.TEACH_TELLWYN));
    },

  /** Shows the case with the number first, wherever it is. */
  checkCaseAndTeachTellwyn:
    (refNum: string): Command<Promise<Task | undefined>> =>
    async (dispatch, getState, { APIcall }) => {
      const known = selectEntityList(getState(), 'tasks').find((task) => task.ref_num === refNum);
      if (known) {
        showCase(known);
        void dispatch(begin(WORKFLOW_EIDS.TEACH_TELLWYN));
        return known;
      }
      dispatch(caseActions.loadCaseFeedStart());
      if (getState().caseMgmt.defaultServiceTeam.id === undefined) {
        await dispatch(teamContextThunks.getDefaultAndMyTeams());
      }
      try {
        const answer = await APIcall.get<ListAnswer<Task>>({
          url: apiEndpoints.genPath('task.tasks'),
          query: {
            qvr_filters: `ref_num__EQ=${refNum}`,
            show_cancelled: true,
            show_discarded: true,
            show_purchase_reqs: true,
            show_related_tellwyn_responses: true,
            show_resolved: true,
          },
          token: true,
        });
        const { count, next, previous, results } = readList(answer);
        dispatch(caseActions.loadCaseFeedSuccess(count, results, { next, prev: previous }));
        const [found] = results;
        // A list of cases would open its first one, and name that in the address.
        if (found) showCase(found);
        else appHistory.push({ search: '?taskId=' });
        void dispatch(begin(WORKFLOW_EIDS.TEACH_TELLWYN));
        return found;
      } catch (error) {
        dispatch(caseActions.loadCaseFeedFailure(describeFailure(error)));
        throw error;
      }
    },

  /** Begins a new answer of the virtual agent. */
  createFAQ: (): Command => (dispatch) => {
    void dispatch(begin(WORKFLOW_EIDS.CREATE_FAQ));
  },
};

function showCase({ id }: Task): void {
  appHistory.push(`${appRoutes.genPath('app.casesFeed.detail', { caseID: id })}?taskId=${id}`);
}

/** Nobody waits for it: the workflow opens by itself, or the person is told why it doesn't. */
function begin(eid: string): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(workflowStateActions.loading());
    try {
      await dispatch(workflowStartThunks.createWorkflowRequestID(eid));
    } catch {
      dispatch(workflowStateActions.exitLoading());
      dispatch(appUIActions.closeWorkflowModal());
    }
  };
}
