import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiCallOptions, ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { Card } from '#/feed/records';
import { TASK_TYPES, type Task } from '../records';
import { postToTask } from '../taskRequests';
import { myRequestsActions } from './myRequestsActions';
import { REQUEST_APPROVAL_STATES, type ApprovalInfo } from './records';

const { PENDING_MANAGER_APPROVAL, PENDING_TEAM_APPROVAL, WORKING } = REQUEST_APPROVAL_STATES;

type Quietness = Pick<ApiCallOptions, 'preventKickOut' | 'preventShowError'>;

/** For another look at what people have before them: who is refused it stays, and hears nothing of it. */
export const LOOKING_AGAIN: Quietness = { preventKickOut: 403, preventShowError: 403 };

const listLoads = new NewestLoad();
const detailLoads = new NewestLoad();

/** What somebody has asked for. People hear of failures from the client, except where a page tells them itself. */
export const myRequestsThunks = {
  /** Never rejects; tells whether it went well. */
  getRequests:
    (options: Quietness = {}): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      const userId = getCurrentUserId(getState()) ?? '';
      const terms = new FilterQueryBuilder()
        .equalTo('author_id', userId)
        .equalTo('type', TASK_TYPES.AUTOMATION)
        .or()
        .equalTo('author_id', userId)
        .equalTo('type', TASK_TYPES.SNOW_SERVICE_REQUEST);
      dispatch(myRequestsActions.getRequestsStart());
      try {
        const answer = await listLoads.begin(
          APIcall.get<ListAnswer<Task>>({
            url: apiEndpoints.genPath('task.tasks'),
            query: { qvr_filters: terms.asQueryString(), order_by: '-sys_date_created' },
            token: true,
            ...options,
          }),
        );
        if (answer === 'dropped') return true;
        dispatch(myRequestsActions.getRequestsSuccess(readList(answer).results));
        return true;
      } catch {
        dispatch(myRequestsActions.getRequestsError());
        return false;
      }
    },

  /** A request with its approvals and its card. */
  getRequestDetailinfo:
    (taskPK: number, options: Quietness = {}): Command<Promise<Task | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const load = async () => {
        const url = apiEndpoints.genPath('task.tasks.instance', { taskPK });
        const request = readRecord(await APIcall.get<Task>({ url, token: true, ...options }));
        const { getApprovalInfo, getRequestCard } = myRequestsThunks;
        const approvalInfo = await dispatch(getApprovalInfo(taskPK, options));
        const card = await dispatch(getRequestCard(request.card_id, options));
        return { request, approvalInfo, card };
      };
      dispatch(myRequestsActions.getRequestDetailStart());
      try {
        const answer = await detailLoads.begin(load());
        if (answer === 'dropped') return answer;
        const { request, approvalInfo, card } = answer;
        dispatch(myRequestsActions.getRequestDetailSuccess(request, approvalInfo, card));
        return request;
      } catch (error) {
        dispatch(myRequestsActions.getRequestDetailError());
        throw error;
      }
    },

  /** Without a list of who approves, the server is still finding that out. */
  getApprovalInfo:
    (taskPK: number, options: Quietness = {}): Command<Promise<ApprovalInfo>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.tasks.instance.approvalInfo', { taskPK });
      const { body } = await APIcall.post<ApprovalInfo>({ url, token: true, ...options });
      const isPending =
        body.status === PENDING_TEAM_APPROVAL || body.status === PENDING_MANAGER_APPROVAL;
      return isPending && body.approval_type?.length === 0
        ? { approval_type: [], status: WORKING }
        : body;
    },

  getRequestCard:
    (cardId: number | null | undefined, options: Quietness = {}): Command<Promise<Card | null>> =>
    async (_dispatch, _getState, { APIcall }) => {
      if (!cardId) return null;
      const answer = await fetchList<Card>(APIcall, {
        url: apiEndpoints.genPath('qvrCards.cards'),
        query: { qvr_filters: `id__EQ=${cardId}` },
        token: true,
        ...options,
      });
      return answer.results[0] ?? null;
    },

  /** Reminds those who have to approve. */
  nudgeRequest:
    (before: Card): Command<Promise<Card>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(myRequestsActions.nudgeRequestStart());
      try {
        const { id: cardID } = before;
        const answer = await forChanges(APIcall).post<Card>({
          url: apiEndpoints.genPath('qvrCards.nudgeCard', { cardID }),
          query: { qvr_filters: `id__EQ=${cardID}` },
          token: true,
        });
        const card = await readChanged(APIcall, answer, {
          url: apiEndpoints.genPath('qvrCards.cards.instance', { cardID }),
          known: () => before,
        });
        dispatch(myRequestsActions.nudgeRequestSuccess(card));
        return card;
      } catch (error) {
        dispatch(myRequestsActions.nudgeRequestError());
        throw error;
      }
    },

  /** Takes a request back, and reads how it stands then. */
  cancelRequest:
    (taskId: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(postToTask('task.tasks.instance.cancelRequest', taskId, {}));
      const path = appRoutes.genPath('app.requests.detail', { requestID: taskId });
      // Somebody may look at another request by now, which would be lost.
      const isShown = matchPath(appHistory.location.pathname, path) !== null;
      // Both tell people themselves where they fail. The request is taken back all the same.
      await Promise.allSettled([
        dispatch(myRequestsThunks.getRequests(LOOKING_AGAIN)),
        isShown && dispatch(myRequestsThunks.getRequestDetailinfo(taskId, LOOKING_AGAIN)),
      ]);
    },
};
