import { Mutex } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { isPlain } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { tellInForm } from './describeStepFailure';
import { openedRequest } from './openedRequest';
import type { WorkflowRequest } from './records';
import type { WorkflowState } from './workflowState';
import { workflowStateActions } from './workflowStateActions';

type Saved = Promise<WorkflowRequest | 'dropped'>;

/**
 * What a request hands on from task to task. With `reload` the request's task is shown anew as well. The form says what
 * could not be saved.
 */
export const workflowScratchThunks = {
  /** Replaces all of it. */
  saveToFrontEndScratch: (scratch: UnknownRecord, reload = false) =>
    saveScratch(FRONT_END, () => scratch, reload),
  /** Sets some of its keys. */
  updateFrontEndScratch: (fields: UnknownRecord, reload = false) =>
    saveScratch(FRONT_END, ({ frontendScratch }) => ({ ...frontendScratch, ...fields }), reload),

  saveToBackEndScratch: (scratch: UnknownRecord, reload = false) =>
    saveScratch(BACK_END, () => scratch, reload),
  /** Sets keys of the one record that is the client's to write. */
  updateTempDataBackEndScratch: (fields: UnknownRecord, reload = false) =>
    saveScratch(
      BACK_END,
      ({ backendScratch: { [TEMP_DATA]: known } }) => ({
        [TEMP_DATA]: { ...(isPlain(known) && known), ...fields },
      }),
      reload,
    ),

  /**
   * Changes the person whom the workflow is about; does nothing for a workflow about nobody. A function gets the record
   * as it is now, for who adds to it.
   */
  updateRequestedForUser:
    (
      fields: UnknownRecord | ((known: User) => UnknownRecord),
    ): Command<Promise<User | undefined>> =>
    async (dispatch, getState, { APIcall }) => {
      const userID = getState().workflowState.sessionId.userRequestedFor;
      if (!userID) return undefined;
      dispatch(workflowStateActions.loading());
      const url = apiEndpoints.genPath('qvrUser.users.instance', { userID });
      try {
        const { body: known } = await APIcall.get<User & { readonly secondary_email?: string }>({
          url,
          ...TOLD_IN_FORM,
        });
        const { email, first_name, last_name, secondary_email } = known;
        const data = {
          email,
          first_name,
          last_name,
          ...(secondary_email && { secondary_email }),
          ...(typeof fields === 'function' ? fields(known) : fields),
        };
        const answer = await APIcall.patch<User>({ url, data, ...TOLD_IN_FORM });
        const user = await readChanged(APIcall, answer, { known: () => known });
        dispatch(workflowStateActions.updateRequestedForUserSuccess(user));
        return user;
      } catch (error) {
        dispatch(tellInForm(error));
        throw error;
      }
    },

  /** Puts a text at the field of a block. */
  setBlockError:
    ({ id, msg }: { readonly id: number | string; readonly msg: string }): Command =>
    (dispatch, getState) => {
      const { errors } = getState().workflowState;
      dispatch(workflowStateActions.setBlockErrors({ ...errors, [id]: msg }));
    },

  /** Sends a one-time code, and remembers the way for sending it again. The caller tells of a failure. */
  sendOTP:
    (method?: string): Command<Saved> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrUser.users.sendOtp');
      await dispatch(runOTP(APIcall.post({ url, data: { method }, ...TOLD_IN_FORM })));
      try {
        return await dispatch(workflowScratchThunks.saveToFrontEndScratch({ method }));
      } catch (error) {
        dispatch(workflowStateActions.setBlockErrors());
        throw error;
      }
    },
  validateOTP:
    (code: string): Command<Promise<void>> =>
    (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrUser.users.verifyOtp');
      return dispatch(runOTP(APIcall.post({ url, data: { code }, ...TOLD_IN_FORM })));
    },
};

const TEMP_DATA = 'scratch.temp_data';

/** Nobody is led away from their answers either. */
const TOLD_IN_FORM = { token: true, preventShowError: true, preventKickOut: 403 } as const;

/** Of two saves at once the second is built on what the first has left. */
const FRONT_END = {
  field: 'frontend_scratch',
  saves: new Mutex(),
  start: workflowStateActions.saveScratchStart,
  succeed: workflowStateActions.saveScratchSuccess,
  fail: workflowStateActions.saveScratchFail,
} as const;

const BACK_END = {
  field: 'backend_scratch',
  saves: new Mutex(),
  start: workflowStateActions.saveBEScratchStart,
  succeed: workflowStateActions.saveBEScratchSuccess,
  fail: workflowStateActions.saveBEScratchFail,
} as const;

function saveScratch(
  { field, saves, start, succeed, fail }: typeof FRONT_END | typeof BACK_END,
  build: (state: WorkflowState) => UnknownRecord,
  reload: boolean,
): Command<Saved> {
  return async (dispatch, getState, { APIcall }) => {
    const requestID = getState().workflowState.sessionId.workflowRequestID;
    dispatch(start());
    if (!requestID) {
      dispatch(workflowStateActions.saveScratchFail('No workflow request id'));
      // Nobody may go on as if it had been kept.
      return new Promise(() => undefined);
    }
    await saves.acquire();
    try {
      const { workflowState } = getState();
      if (workflowState.sessionId.workflowRequestID !== requestID) return 'dropped';
      dispatch(start());
      const url = apiEndpoints.genPath('workflow.workflowRequest.instance', {
        workflowRequestID: requestID,
      });
      const data = { [field]: build(workflowState) };
      const answer = await openedRequest.add(
        APIcall.put<WorkflowRequest>({ url, data, ...TOLD_IN_FORM }),
      );
      if (answer === 'dropped') return answer;
      const saved = await readChanged(APIcall, answer);
      dispatch(succeed(saved[field] ?? {}));
      if (reload && saved.id !== undefined)
        dispatch(workflowStateActions.resumeWorkflowSuccess(saved));
      return saved;
    } catch (error) {
      dispatch(fail(error));
      dispatch(tellInForm(error));
      throw error;
    } finally {
      saves.release();
    }
  };
}

function runOTP(call: Promise<HttpResponse>): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(workflowStateActions.otpStart());
    try {
      dispatch(workflowStateActions.otpSuccess((await call).body));
    } catch (error) {
      dispatch(workflowStateActions.otpError(error));
      throw error;
    }
  };
}
