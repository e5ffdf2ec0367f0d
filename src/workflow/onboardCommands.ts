import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { readList } from '#/backend/http/readList';
import { sessionActions } from '#/backend/session/sessionActions';
import { signInThunks, type Credentials } from '#/backend/session/signInCommands';
import { appStorage } from '#/backend/storage/appStorage';
import { toastActions } from '#/backend/toasts/toastActions';
import type { FormValues } from '#/core/forms/formRecord';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { genLandingPath } from '#/core/routes/genLandingPath';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { formatMessage } from '#/i18n/formatMessage';
import { getManagerId } from '#/people/getManagerId';
import { tenantThunks } from '#/tenant/tenantCommands';
import { collectAnswers } from './blob/blockValues';
import { trimAnswers } from './blob/trimAnswers';
import { tellInToast } from './describeStepFailure';
import type { OnboardActivity, WorkflowRequest } from './records';
import { NoAccessError, toWorkflowError } from './workflowErrors';
import { workflowStartThunks } from './workflowStartCommands';
import { workflowStateActions } from './workflowStateActions';

/** What the address of an invitation holds. Without `ref` and `code` it invites everybody who has an account. */
export interface Invitation {
  readonly workflowID: number;
  readonly ref?: string;
  readonly code?: string;
}

interface MethodAnswer {
  readonly return_value?: unknown;
}

/** How a new colleague comes from an e-mail to the first steps. */
export const onboardThunks = {
  /** Shows the first page of an invitation. Who has been through it already lands in the application. */
  openInvitation:
    (invitation: Invitation): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { ref, code, workflowID } = invitation;
      if (!ref && !code && appStorage.has('SESSION')) {
        await dispatch(tenantThunks.getTenant());
        if (await dispatch(hasArchivedRequests(workflowID))) {
          appHistory.replace(genLandingPath(getState()));
          return;
        }
      }
      try {
        await dispatch(loadActivity(invitation));
      } catch (error) {
        const { status } = toWorkflowError(error);
        const message = formatMessage({ id: 'ui.workflow.invitation_over' });
        const isOver = status !== '' && status < 500;
        dispatch(
          isOver
            ? toastActions.error({ message })
            : tellInToast('ui.workflow.invitation_failed', error),
        );
        appHistory.push(appRoutes.genPath('login'));
      }
    },

  /** Whoever answers the invitation's page is signed in by it, and begins. */
  onboardLogin: (values: FormValues) =>
    beginOnboarding(async (dispatch, getState, { APIcall }) => {
      const { blob, payload, sessionId } = getState().workflowState;
      const { code, onboardID, ref, workflowID } = sessionId;
      const isPlain = !ref && !code;
      const { body } = await APIcall.post<{ methods?: unknown }>({
        url: apiEndpoints.genPath('workflow.onboard.setEntry', { onboardID: onboardID ?? '' }),
        query: { code, ref },
        data: {
          methods: isPlain ? payload.methods : { 0: { name: 'login', return_value: '' } },
          ...collectAnswers(blob.blocks, trimAnswers(blob.blocks, values)),
        },
        token: false,
        preventShowError: true,
        preventKickOut: true,
      });
      dispatch(sessionActions.setToken(readToken(body.methods)));
      const user = await dispatch(signInThunks.whoami());
      dispatch(signInThunks.setSessionUser(user));
      const request = await dispatch(
        isPlain ? createRequestFor(user, workflowID) : findActiveRequest(user.id, workflowID),
      );
      return request.current_workflowtask ? request : dispatch(moveOn(request.id));
    }),

  /** The same for somebody who has an account. The workflow begins with a sign-in, which is behind them. */
  onboardAlternateLogin: (credentials: Credentials) =>
    beginOnboarding(async (dispatch, getState) => {
      const user = await dispatch(signInThunks.userLogin(credentials));
      const { workflowID } = getState().workflowState.sessionId;
      const request = await dispatch(createRequestFor(user, workflowID));
      const first = await dispatch(moveOn(request.id));
      return dispatch(moveOn(first.id));
    }),

  /** Takes the signed-in person to where they are in a workflow. */
  redirectToOnboardWorkflow:
    (workflowID: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      try {
        const userID = getCurrentUserId(getState());
        dispatch(showStep(await dispatch(findActiveRequest(userID, workflowID))));
      } catch {
        appHistory.replace(appRoutes.genPath('logout'));
      }
    },
};

/** Runs a sign-in, and goes to its first step. What went wrong stands on the page. Tells whether it went well. */
function beginOnboarding(signIn: Command<Promise<WorkflowRequest>>): Command<Promise<boolean>> {
  return async (dispatch) => {
    dispatch(workflowStateActions.loading());
    try {
      dispatch(showStep(await dispatch(signIn)));
      return true;
    } catch (error) {
      const failure = toWorkflowError(error);
      if (failure.status === 403) appHistory.replace(appRoutes.genPath('logout'));
      dispatch(workflowStateActions.setBlockErrors(failure));
      return false;
    }
  };
}

function showStep(request: WorkflowRequest): Command {
  return (_dispatch, getState) => {
    const { id: requestID, current_workflow: workflowID, current_workflowtask: task } = request;
    appHistory.replace(
      task && workflowID
        ? appRoutes.genPath('onboardStep', { requestID, taskID: task.id, workflowID })
        : genLandingPath(getState()),
    );
  };
}

function loadActivity({ workflowID, ref, code }: Invitation): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(workflowStateActions.overLoading());
    const { body } = await APIcall.get<OnboardActivity | null>({
      url: apiEndpoints.genPath('workflow.onboardWorkflows.instance.getNext', { workflowID }),
      query: { code, ref },
      token: false,
      preventShowError: true,
      preventKickOut: true,
    });
    if (!body) throw new NoAccessError();
    const { id } = body;
    dispatch(workflowStateActions.loginDone(body, workflowID, id, ref ?? null, code ?? null));
  };
}

/** A failure counts as no: then the invitation's page decides. */
function hasArchivedRequests(workflowID: number): Command<Promise<boolean>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const filter = new FilterQueryBuilder()
      .equalTo('starting_workflow.id', workflowID)
      .equalTo('state', 'ARCHIVED');
    try {
      const answer = await APIcall.get<ListAnswer<WorkflowRequest>>({
        url: apiEndpoints.genPath('workflow.workflowRequest'),
        query: { qvr_filters: filter.asQueryString() },
        token: true,
        preventShowError: true,
        preventKickOut: true,
      });
      return readList(answer).results.length > 0;
    } catch {
      return false;
    }
  };
}

/** "Token" and the key, in the first answer of the list. */
function readToken(methods: unknown): string {
  const [first] = Object.values((methods ?? {}) as Readonly<Record<string, MethodAnswer>>);
  const token = typeof first?.return_value === 'string' && first.return_value.split(' ')[1];
  if (!token) throw new NoAccessError();
  return token;
}

function createRequestFor(
  user: User,
  workflowID: number | null,
): Command<Promise<WorkflowRequest>> {
  const { id } = user;
  return workflowStartThunks.addWorkflowRequest({
    assignedTo: id,
    currentWorkflow: workflowID,
    owner: getManagerId(user) ?? id,
    requestedFor: id,
    startingWorkflow: workflowID,
    otherInfo: null,
  });
}

function findActiveRequest(
  userID: number | null,
  workflowID: number | null,
): Command<Promise<WorkflowRequest>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const filter = new FilterQueryBuilder()
      .equalTo('starting_workflow', workflowID ?? '')
      .equalTo('state', 'ACTIVE')
      .equalTo('requested_for', userID ?? '')
      .equalTo('assigned_to', userID ?? '');
    const answer = await fetchList<WorkflowRequest>(APIcall, {
      url: apiEndpoints.genPath('workflow.workflowRequest'),
      query: { qvr_filters: encodeURI(filter.asQueryString()) },
      token: true,
      preventShowError: true,
    });
    const [request] = answer.results;
    if (!request) throw new NoAccessError();
    return request;
  };
}

function moveOn(workflowRequestID: number): Command<Promise<WorkflowRequest>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('workflow.workflowRequest.instance.setNextTask', {
      workflowRequestID,
    });
    const answer = await APIcall.post<WorkflowRequest>({
      url,
      token: true,
      preventShowError: true,
    });
    const getEntry = 'workflow.workflowRequest.instance.getEntry';
    const place = { url: apiEndpoints.genPath(getEntry, { workflowRequestID }) };
    return readRecord({ body: await readChanged(APIcall, answer, place) });
  };
}
