import { describeFailure } from '#/backend/http/describeFailure';
import { tellOddAnswer } from '#/backend/toasts/tellOddAnswer';
import type { Command } from '#/core/store/command';
import { caseActions } from './caseActions';

/**
 * Runs a command for a task, which shows itself as busy meanwhile and takes no second one:
 * `const task = await dispatch(guardTask(id, caseThunks.resolveTask(id)));`. Nothing comes back when it failed, which
 * people have heard from the client, or when the task was busy.
 */
export function guardTask<Result>(
  taskId: number,
  command: Command<Promise<Result>>,
): Command<Promise<Result | undefined>> {
  return async (dispatch, getState) => {
    if (getState().cases.cardsState[taskId]?.isDoingAction) return undefined;
    return dispatch(runForTask(taskId, command));
  };
}

/** The same for what somebody has chosen in a dialog: it isn't refused because something else is still being done. */
export function runForTask<Result>(
  taskId: number,
  command: Command<Promise<Result>>,
): Command<Promise<Result | undefined>> {
  return async (dispatch) => {
    dispatch(caseActions.actionStart(taskId));
    try {
      const result = await dispatch(command);
      dispatch(caseActions.actionEnd(taskId));
      return result;
    } catch (error) {
      dispatch(caseActions.actionEnd(taskId, describeFailure(error)));
      dispatch(tellOddAnswer(error));
      return undefined;
    }
  };
}
