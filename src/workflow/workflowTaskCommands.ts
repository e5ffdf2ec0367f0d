import { delay } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient, HttpResponse } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { joinRunning, waitUntilDone } from '#/core/store/runningWork';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { collectAnswers } from './blob/blockValues';
import { trimAnswers } from './blob/trimAnswers';
import { NO_ACCESS_BLOB } from './noAccessBlob';
import { openedRequest } from './openedRequest';
import type { WorkflowRequest } from './records';
import { unsureRequests } from './unsureRequests';
import { NoAccessError, toWorkflowError, UnreadableAnswerError } from './workflowErrors';
import { workflowStateActions } from './workflowStateActions';

interface OpenedRequest {
  readonly request: WorkflowRequest;
  readonly user: User | null;
}

/** Without an id they are about the request that is open. */
export const workflowTaskThunks = {
  /**
   * Opens a request and shows its current task. "refused": it is over, gone or somebody else's, and the screen says so.
   * Rejects when there is nothing to show at all.
   */
  resumeWorkflow:
    (requestID: number): Command<Promise<'shown' | 'refused' | 'dropped'>> =>
    async (dispatch) => {
      dispatch(workflowStateActions.overLoading());
      try {
        if ((await openedRequest.begin(waitForMove(requestID))) === 'dropped') return 'dropped';
        const opened = await openedRequest.add(dispatch(openRequest(requestID)));
        if (opened === 'dropped') return opened;
        lastHeard = Date.now();
        if (opened.request.state !== 'ARCHIVED' && opened.request.current_workflowtask) {
          dispatch(workflowStateActions.resumeWorkflowSuccess(opened.request, opened.user));
          return 'shown';
        }
      } catch (error) {
        if (![403, 404, 500].includes(Number(toWorkflowError(error).status))) throw error;
      }
      dispatch(workflowStateActions.resumeWorkflowFail(NO_ACCESS_BLOB));
      return 'refused';
    },

  moveNextWorkflowTask: (requestID?: number) => move('setNextTask', requestID),
  movePrevWorkflowTask: (requestID?: number) => move('setPrevTask', requestID),

  /** Saves nothing of the task and moves on. */
  skipCurrentTask:
    (requestID?: number): Command<Promise<WorkflowRequest | 'dropped'>> =>
    async (dispatch) => {
      const saved = await dispatch(sendEntry(undefined, requestID));
      return saved === 'dropped' ? saved : dispatch(move('setNextTask', requestID));
    },

  /** Saves what was entered into the attributes of the task. What the server refuses appears at the fields. */
  saveAttributes:
    (values: FormValues, requestID?: number): Command<Promise<'saved' | 'dropped'>> =>
    (dispatch, getState) => {
      // The blocks as the server sent them: the translated ones have other defaults.
      const { blocks } = getState().workflowState.blob;
      const answers = { current_workflowtask: collectAnswers(blocks, values) };
      return dispatch(sendEntry(answers, requestID));
    },

  /** Saves the answers of a task and moves on. Without any it only moves on. */
  submitTask: (requestID: number, values: FormValues | null) =>
    takeStep(requestID, async (dispatch, getState) => {
      if (!values || Object.keys(values).length === 0) {
        return dispatch(workflowTaskThunks.skipCurrentTask(requestID));
      }
      const answers = trimAnswers(getState().workflowState.blob.blocks, values);
      const saved = await dispatch(workflowTaskThunks.saveAttributes(answers, requestID));
      return saved === 'dropped' ? saved : dispatch(move('setNextTask', requestID));
    }),
  /** For work that is done and can't be taken back: moves on with its answer, or without where that can't be saved. */
  finishTask:
    (values: FormValues): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const id = getState().workflowState.sessionId.workflowRequestID;
      if (!id) return;
      const { skipTask, submitTask } = workflowTaskThunks;
      await dispatch(submitTask(id, values))
        .catch(() => dispatch(skipTask(id)))
        .catch(passOver);
    },
  catchUp,
  skipTask: (requestID: number) =>
    takeStep(requestID, (dispatch) => dispatch(workflowTaskThunks.skipCurrentTask(requestID))),
  goBack: (requestID: number) =>
    takeStep(requestID, (dispatch) => dispatch(move('setPrevTask', requestID))),
};

type Moved = Promise<WorkflowRequest | 'dropped'>;

/** Long enough to go on in another window, or on the phone. */
const LONG = 10_000;
let lastHeard = 0;

function takeStep(requestID: number, step: Command<Moved>): Command<Moved> {
  return async (dispatch) => (await dispatch(catchUp(requestID))) ?? dispatch(step);
}

/**
 * Where the request has moved meanwhile, shows its task and gives the request. The server takes answers for whatever task
 * is its turn: those of the one before would go into the fields of that, and pass over it.
 */
function catchUp(requestID: number): Command<Promise<WorkflowRequest | 'dropped' | undefined>> {
  return async (dispatch, getState) => {
    const isUnsure = unsureRequests.has(requestID) || Date.now() - lastHeard > LONG;
    // Without a task there is nothing to answer.
    const hasTask = getState().workflowState.sessionId.workflowTaskID !== null;
    return isUnsure && hasTask ? dispatch(findOtherMove(requestID)) : undefined;
  };
}

function findOtherMove(
  requestID: number,
): Command<Promise<WorkflowRequest | 'dropped' | undefined>> {
  return async (dispatch, getState) => {
    const request = await dispatch(callRequest('getEntry', requestID));
    if (request === 'dropped') return request;
    unsureRequests.delete(requestID);
    const shown = getState().workflowState.sessionId.workflowTaskID;
    if (request.current_workflowtask?.id === shown) {
      dispatch(workflowStateActions.exitLoading());
      return undefined;
    }
    dispatch(workflowStateActions.resumeWorkflowSuccess(request));
    return request;
  };
}

/** The form itself says what went wrong, at a field or above its buttons. Nobody is led away from their answers. */
const STAYING = { token: true, preventShowError: true, preventKickOut: 403 } as const;

/** Long enough for a slow server. Without an answer by then, the next step asks where the request stands. */
const PATIENCE = 20_000;

/** Whoever has left in the middle of a move and comes back would be shown the task before it. */
async function waitForMove(requestID: number): Promise<void> {
  await Promise.race([waitUntilDone(nameMove(requestID)), delay(PATIENCE)]);
}

/** One at a time: each would pass over a task. */
function nameMove(requestID: number | null): string {
  return `move of workflow request ${requestID}`;
}

/** Reads the request, and has the server begin it, or its next workflow, where it stands between two. */
function openRequest(requestID: number): Command<Promise<OpenedRequest | 'dropped'>> {
  return async (_dispatch, getState, { APIcall }) => {
    const first = await APIcall.get<WorkflowRequest>({
      url: apiEndpoints.genPath('workflow.workflowRequest.instance', {
        workflowRequestID: requestID,
      }),
      ...STAYING,
    });
    const body = readRequest(first);
    const isOwn = body.assigned_to === getCurrentUserId(getState());
    if (!isOwn || body.state === 'ARCHIVED') throw new NoAccessError();

    const entry = await openedRequest.add(
      APIcall.get<WorkflowRequest>({
        url: genRequestPath('getEntry', requestID),
        ...STAYING,
      }).catch((error: unknown) => {
        throw toWorkflowError(error).status === '' ? new NoAccessError() : error;
      }),
    );
    // Whoever has opened it again meanwhile begins it.
    if (entry === 'dropped') return entry;
    let request = readRequest(entry);
    if (isBetweenTasks(request)) {
      const begin = () => postMove(APIcall, 'setNextTask', requestID);
      request = await joinRunning(nameMove(requestID), begin);
    }
    if (!request.requested_for) return { request, user: null };
    const url = apiEndpoints.genPath('qvrUser.users.instance', { userID: request.requested_for });
    return { request, user: (await APIcall.get<User>({ url, ...STAYING })).body };
  };
}

/** It has never run, or it has been handed to a workflow that hasn't begun. */
function isBetweenTasks({ other_info: info, current_workflow: current }: WorkflowRequest): boolean {
  const history = info?.history;
  if (!history) return true;
  const last = history.at(-1)?.[0] ?? history.at(-2)?.[0];
  return Boolean(last) && last !== current;
}

function move(step: 'setNextTask' | 'setPrevTask', requestID?: number): Command<Moved> {
  return async (dispatch, getState) => {
    const id = requestID ?? getState().workflowState.sessionId.workflowRequestID;
    if (id) unsureRequests.add(id);
    try {
      const request = await dispatch(callRequest(step, id));
      if (request === 'dropped') return request;
      unsureRequests.delete(request.id);
      dispatch(workflowStateActions.resumeWorkflowSuccess(request));
      return request;
    } catch (error) {
      const { status } = toWorkflowError(error);
      // Refused: it stands where it stood.
      if (id && status !== '' && status < 500) unsureRequests.delete(id);
      throw error;
    } finally {
      if (id) unsureRequests.tellWindows(id);
    }
  };
}

function sendEntry(
  data: object | undefined,
  requestID?: number,
): Command<Promise<'saved' | 'dropped'>> {
  return async (dispatch, getState) => {
    const id = requestID ?? getState().workflowState.sessionId.workflowRequestID;
    const answer = await dispatch(callRequest('setEntry', id, data));
    return answer === 'dropped' ? answer : 'saved';
  };
}

type RequestStep = 'getEntry' | 'setEntry' | 'setNextTask' | 'setPrevTask';

/** One call about the open request. */
function callRequest(step: RequestStep, requestID: number | null, data?: object): Command<Moved> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(workflowStateActions.loading());
    const tellEnd = () => {
      if (step === 'setEntry') dispatch(workflowStateActions.setEntrySuccess());
    };
    try {
      const url = genRequestPath(step, requestID);
      const ask = async () => {
        if (step === 'getEntry') return readRequest(await APIcall.get({ url, ...STAYING }));
        if (step !== 'setEntry') return postMove(APIcall, step, requestID);
        return (await APIcall.post<WorkflowRequest>({ url, data, ...STAYING })).body;
      };
      const isMove = step === 'setNextTask' || step === 'setPrevTask';
      const request = await openedRequest.add(
        isMove ? joinRunning(nameMove(requestID), ask) : ask(),
      );
      if (request === 'dropped') return request;
      lastHeard = Date.now();
      tellEnd();
      return request;
    } catch (error) {
      tellEnd();
      dispatch(workflowStateActions.setBlockErrors(toWorkflowError(error)));
      throw error;
    }
  };
}

/** Some servers move on without a word. */
async function postMove(
  APIcall: ApiClient,
  step: 'setNextTask' | 'setPrevTask',
  requestID: number | null,
): Promise<WorkflowRequest> {
  const url = genRequestPath(step, requestID);
  const answer = await APIcall.post<WorkflowRequest>({ url, ...STAYING });
  const place = { url: genRequestPath('getEntry', requestID) };
  return readRequest({ body: await readChanged(APIcall, answer, place) });
}

function readRequest({ body }: Pick<HttpResponse<WorkflowRequest>, 'body'>): WorkflowRequest {
  if (typeof (body as Partial<WorkflowRequest> | null)?.id !== 'number') {
    throw new UnreadableAnswerError();
  }
  return body;
}

function genRequestPath(step: RequestStep, requestID: number | null): string {
  if (!requestID) throw new Error('No workflow request id');
  return apiEndpoints.genPath(`workflow.workflowRequest.instance.${step}`, {
    workflowRequestID: requestID,
  });
}
