/*
 * Wraps the commands that change a case with what follows for the person: a message, a refreshed
 * list, or leaving the page. Most entries run through act, which turns the result into true or
 * false and does the follow-up after a success. Inside it, guardTask or runForTask ties the
 * command to its case, and thenStore or thenLeave adds a step between the result and the
 * follow-up. Posting a note and creating a case have results of their own and do without act. The
 * list is reloaded in the background, so callers don't wait for it.
 */
import type { History } from 'history';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { matchPath } from '#/core/routes/matchPath';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { MessageId } from '#/i18n/messageIds';
import { caseActions } from '../caseActions';
import { caseChangeThunks, type CaseValues, type NewCase } from '../caseChangeCommands';
import { caseFeedThunks } from '../caseFeedCommands';
import { guardTask, runForTask } from '../guardTask';
import { leaveTask } from '../leaveTask';
import type { Task } from '../records';
import { selectFilteredCaseIds } from '../taskSelectors';

/**
 * What people do with an open case. They hear how it ended, as does the caller, and the list beside it follows. Buttons
 * refuse a second press meanwhile; what was chosen in a dialog is done in any case.
 */
export const caseDetailThunks = {
  save: (taskId: number, values: CaseValues): Command<Promise<boolean>> =>
    act(guardTask(taskId, caseChangeThunks.saveCase(taskId, values)), {
      done: 'label.case_updated',
      after: goOnWithList,
    }),
  resolve: (taskId: number): Command<Promise<boolean>> =>
    act(guardTask(taskId, caseChangeThunks.resolveTask(taskId)), { after: goOnWithList }),
  reOpen: (taskId: number): Command<Promise<boolean>> =>
    act(guardTask(taskId, caseChangeThunks.reOpenTask(taskId)), { after: lookThroughList }),

  // No list follow-up here: the page is left as part of the command.
  discard: (taskId: number, history: History): Command<Promise<boolean>> =>
    act(guardTask(taskId, thenLeave(taskId, history, caseChangeThunks.discardTask(taskId)))),
  cancel: (taskId: number, history: History): Command<Promise<boolean>> =>
    act(guardTask(taskId, thenLeave(taskId, history, caseChangeThunks.cancelByAgentTask(taskId)))),

  assign: (taskId: number, userId: number, teamId: number | null): Command<Promise<boolean>> =>
    act(runForTask(taskId, caseChangeThunks.assignTo(taskId, userId, teamId)), {
      done: 'label.case_reassigned',
    }),
  changeTeam: (taskId: number, teamId: number): Command<Promise<boolean>> =>
    act(runForTask(taskId, caseChangeThunks.changeTeam(taskId, teamId)), {
      done: 'label.case_assign_new_team',
    }),
  changeLocation: (taskId: number, locationId: number): Command<Promise<boolean>> =>
    act(runForTask(taskId, caseChangeThunks.changeLocation(taskId, locationId))),
  // The changed case goes into the store first and the list is read again after that, so the open
  // page doesn't depend on the list being reloaded.
  changeAuthor: (taskId: number, userId: number): Command<Promise<boolean>> =>
    act(runForTask(taskId, thenStore(caseChangeThunks.changeAuthor(taskId, userId))), {
      after: lookThroughList,
    }),
  changeType: (taskId: number, type: string): Command<Promise<boolean>> =>
    act(runForTask(taskId, thenStore(caseChangeThunks.changeType(taskId, type))), {
      done: 'label.case_type_changed',
      after: lookThroughList,
    }),

  /** Gives back whether the note is stored. */
  postNote:
    (taskId: number, text: string): Command<Promise<boolean>> =>
    async (dispatch) => {
      // Undefined means that the note wasn't posted. The caller gets false then and can keep the
      // text that was typed.
      const note = await dispatch(guardTask(taskId, caseChangeThunks.postCaseNote(taskId, text)));
      if (note) dispatch(tellSuccess());
      return note !== undefined;
    },

  /** The new case; nothing when there is none. */
  create:
    (values: NewCase): Command<Promise<Task | undefined>> =>
    async (dispatch) => {
      // There is no task id yet, so nothing guards this one against a second call, and failures
      // are caught here.
      try {
        const task = await dispatch(caseChangeThunks.createNewCase(values));
        dispatch(tellSuccess('label.case_created'));
        dispatch(lookThroughList);
        return task;
      } catch (error) {
        // What the server refuses, people hear from the client.
        if (!isHttpFailure(error)) dispatch(tellFailure('label.error', error));
        // Whatever went wrong, the caller has one check to make: no task, no new case.
        return undefined;
      }
    },
};

function act(
  command: Command<Promise<unknown>>,
  { done, after }: { readonly done?: MessageId; readonly after?: Command } = {},
): Command<Promise<boolean>> {
  return async (dispatch) => {
    // An empty result counts as not done: no message, no reload, and false for the caller. An
    // error that the command throws isn't caught here and passes on to the caller.
    if (!(await dispatch(command))) return false;
    if (done) dispatch(tellSuccess(done));
    if (after) dispatch(after);
    return true;
  };
}

function thenStore(command: Command<Promise<Task>>): Command<Promise<Task>> {
  return async (dispatch) => {
    const task = await dispatch(command);
    // Reached only when the command has succeeded; a rejection leaves the store as it is.
    dispatch(caseActions.taskUpdate(task));
    return task;
  };
}

/** Still busy while it leaves, the page doesn't look for the case again. */
function thenLeave(
  taskId: number,
  history: History,
  command: Command<Promise<Task>>,
): Command<Promise<Task>> {
  return async (dispatch) => {
    const task = await dispatch(command);
    // Comes after the await, so a command that fails keeps the person on the page of the case.
    leaveTask(taskId, history);
    return task;
  };
}

const PAGE_SIZE = 10;
const MOST_RELOADED = 200;

/** What has left the list makes room for the next ones. */
const goOnWithList: Command = (dispatch) => {
  // Not awaited, so act reports success without waiting for the list. The catch keeps a failed
  // reload from becoming an unhandled rejection.
  if (isListShown()) void dispatch(caseFeedThunks.loadCaseFeed()).catch(passOver);
};

/** Brings what the change has brought into the list, under the same eyes. */
const lookThroughList: Command = (dispatch, getState) => {
  const count = selectFilteredCaseIds(getState()).length;
  // One more than is listed, rounded up to full pages, leaves room for a case that the change has
  // brought in: 23 cases ask for 30, 30 ask for 40, none ask for 10. From 200 on the cap holds, so
  // 250 listed cases ask for 200.
  const limit = Math.min(MOST_RELOADED, Math.ceil((count + 1) / PAGE_SIZE) * PAGE_SIZE);
  if (isListShown()) {
    void dispatch(caseFeedThunks.loadCaseFeed('again', limit)).catch(passOver);
  }
};

function isListShown(): boolean {
  // Reads the address when called, which is after the command has ended. Whoever has gone
  // elsewhere meanwhile causes no reload.
  return matchPath(appHistory.location.pathname, appRoutes.genPath('app.casesFeed')) !== null;
}
