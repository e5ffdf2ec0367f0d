import type { UnknownAction } from '@reduxjs/toolkit';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { selectEntity } from '#/core/entities/entitySelectors';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { formatMessage } from '#/i18n/formatMessage';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { caseActions } from './caseActions';
import { caseFeedThunks } from './caseFeedCommands';
import { TASK_STATUSES, type Task, type TaskNote } from './records';
import {
  changeTask,
  createTask,
  patchTask,
  postToTask,
  requestChangeOwner,
  requestChangeStatus,
  requestChangeTeam,
} from './taskRequests';

/** What the form of a case saves with its button. What isn't given stays as it is. */
export interface CaseValues {
  readonly category?: string | null;
  /** Empty or "blank" for none. */
  readonly sub_status?: string | null;
  readonly title?: string;
}

export interface NewCase {
  readonly author?: number | '' | null;
  readonly category?: string | null;
  readonly location?: number | '' | null;
  readonly owner?: number | '' | null;
  readonly parent?: number | '' | null;
  readonly title?: string;
  readonly type?: string;
}

/** Changes cases on the server, then in the store. All of them reject with the failure, which the client has told. */
export const caseChangeThunks = {
  resolveTask: (taskId: number): Command<Promise<Task>> => {
    const start = caseActions.resolveTaskStart(taskId);
    return changeStatusAndKeep(taskId, TASK_STATUSES.RESOLVED, start);
  },
  reOpenTask: (taskId: number): Command<Promise<Task>> => {
    const start = caseActions.reOpenTaskStart(taskId);
    return changeStatusAndKeep(taskId, TASK_STATUSES.OPEN, start, 'show_resolved=true');
  },
  /** The task leaves the store. */
  discardTask: (taskId: number): Command<Promise<Task>> => {
    const start = caseActions.discardTaskStart(taskId);
    return changeStatusAndRemove(taskId, TASK_STATUSES.DISCARDED, start);
  },
  /** The task leaves the store. */
  cancelByAgentTask: (taskId: number): Command<Promise<Task>> =>
    changeStatusAndRemove(taskId, TASK_STATUSES.CANCELLED_BY_AGENT),

  /** Tells whether the case now belongs to another team than the list's; absent when it kept its team. */
  assignTo:
    (
      taskId: number,
      userId: number,
      teamId?: number | null,
    ): Command<Promise<{ readonly changedTeam?: boolean; readonly task: Task }>> =>
    async (dispatch, getState) => {
      if (!userId) throw new Error('No ownerId');
      dispatch(caseActions.assignToStart(taskId, userId));
      const target = teamId ?? findFirstTeam(getState(), userId);
      const owned = await dispatch(requestChangeOwner(taskId, userId));
      if (!target || target === owned.service_team?.id) {
        dispatch(caseActions.taskUpdate(owned));
        return { task: owned };
      }
      const task = await dispatch(requestChangeTeam(taskId, target));
      const changedTeam = target !== caseMgmtSelectors.selectSelectedServiceTeamId(getState());
      dispatch(caseActions.taskUpdate(task));
      return { changedTeam, task };
    },

  assignToMe:
    (taskId: number): Command<Promise<Task>> =>
    async (dispatch, getState) => {
      dispatch(caseActions.assignToMeStart(taskId));
      const task = await dispatch(requestChangeOwner(taskId, getCurrentUserId(getState())));
      dispatch(caseActions.taskUpdate(task));
      return task;
    },

  /** In its new team, the case belongs to nobody yet. */
  changeTeam:
    (taskId: number, teamId: number): Command<Promise<Task>> =>
    async (dispatch) => {
      if (!taskId || !teamId) throw new Error('No taskId or teamId');
      dispatch(caseActions.taskUpdateStart());
      try {
        await dispatch(requestChangeOwner(taskId, null));
        const task = await dispatch(requestChangeTeam(taskId, teamId));
        dispatch(caseActions.taskUpdate(task));
        return task;
      } catch (error) {
        dispatch(caseActions.taskUpdateFail(taskId, describeFailure(error)));
        throw error;
      }
    },

  /** Leaves the store to its caller. */
  changeType:
    (taskId: number, type: string): Command<Promise<Task>> =>
    async (dispatch, getState) => {
      if (!taskId) throw new Error('taskId must be provided');
      if (!type) throw new Error('type must be provided');
      const task = selectEntity(getState(), 'tasks', taskId);
      if (task?.sub_status) await dispatch(clearSubstate(taskId, {}));
      return dispatch(changeTask('task.tasks.instance.changeType', taskId, { type }));
    },

  /** Leaves the store to its caller. */
  changeAuthor:
    (taskId: number, author: number): Command<Promise<Task>> =>
    async (dispatch) => {
      if (!author) throw new Error('No authorId');
      const query = { show_purchase_reqs: true };
      return dispatch(changeTask('task.tasks.instance.changeAuthor', taskId, { author }, query));
    },

  changeLocation:
    (taskId: number, location: number): Command<Promise<Task>> =>
    async (dispatch) => {
      const task = await dispatch(patchTask(taskId, { location }));
      dispatch(caseActions.taskUpdate(task));
      return task;
    },

  saveCase:
    (
      taskId: number,
      { category, sub_status: substate, title }: CaseValues,
    ): Command<Promise<Task>> =>
    async (dispatch) => {
      const isNone = substate === '' || substate === 'blank';
      const data = { category, sub_status: isNone ? null : substate, title };
      try {
        const task = await dispatch(patchTask(taskId, data));
        dispatch(caseActions.taskUpdate(task));
        return task;
      } catch (error) {
        dispatch(caseActions.taskUpdateFail(taskId, describeFailure(error)));
        throw error;
      }
    },

  /** In the selected team. */
  createNewCase:
    (values: NewCase): Command<Promise<Task>> =>
    async (dispatch, getState) => {
      const teamId = caseMgmtSelectors.selectSelectedServiceTeamId(getState());
      const departmentId = caseMgmtSelectors.selectSelectedServiceDepartmentId(getState());
      if (!teamId || !departmentId) {
        throw new Error(formatMessage({ id: 'ui.cases.in_no_team' }));
      }
      const { author, category, location, owner, parent, title, type } = values;
      return dispatch(
        createAndKeep({
          author: author || null,
          category,
          location: location || null,
          owner: owner || null,
          parent: parent || null,
          service_department: departmentId,
          service_team: teamId,
          source: 'web',
          title,
          type,
        }),
      );
    },

  /** Gives back the stored note. */
  postCaseNote:
    (taskId: number, notes = ''): Command<Promise<TaskNote>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!taskId) throw new Error('No taskId');
      dispatch(caseActions.postCaseNoteStart(taskId));
      try {
        const author = getCurrentUserId(getState());
        const data = { author, notes, task: taskId };
        const url = apiEndpoints.genPath('task.taskNotes');
        const loadNotes = async (isQuiet?: boolean) =>
          (await dispatch(caseFeedThunks.loadTask(taskId, isQuiet))).task_notes;
        const note = await createOnce({
          url,
          data,
          create: async () => {
            const answer = await forChanges(APIcall).post<TaskNote>({ url, data, token: true });
            const find = async () =>
              (await loadNotes(true))?.findLast((one) => one.notes === notes);
            return readChanged(APIcall, answer, { find });
          },
          find: async (isOurs) => (await loadNotes())?.findLast(isOurs),
        });
        dispatch(caseActions.postCaseNoteSuccess(taskId, note));
        return note;
      } catch (error) {
        dispatch(caseActions.postCaseNoteFailure(taskId, describeFailure(error)));
        throw error;
      }
    },

  viewTask:
    (taskId: number): Command<Promise<void>> =>
    async () => {
      if (!taskId) throw new Error('No taskId');
      appHistory.push(appRoutes.genPath('app.casesFeed.detail', { caseID: taskId }));
    },

  /** Sends the task's card to the person who asked. */
  sendCard:
    (taskId: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(postToTask('task.tasks.instance.sendCard', taskId, {}));
    },
};

export function createAndKeep(data: object): Command<Promise<Task>> {
  return async (dispatch) => {
    dispatch(caseActions.createCaseStart());
    try {
      const task = await dispatch(createTask(data));
      dispatch(caseActions.createCaseSuccess(task));
      return task;
    } catch (error) {
      dispatch(caseActions.createCaseFail());
      throw error;
    }
  };
}

/** A substate belongs to one state, and goes first. When it can't, the state changes all the same. */
function changeStatus(taskId: number, status: string, qvrFilters?: string): Command<Promise<Task>> {
  return async (dispatch, getState) => {
    const task = selectEntity(getState(), 'tasks', taskId);
    if (task?.sub_status) {
      await dispatch(clearSubstate(taskId, { category: task.category, title: task.title }));
    }
    return dispatch(requestChangeStatus(taskId, status, qvrFilters));
  };
}

export function changeStatusAndKeep(
  taskId: number,
  status: string,
  start?: UnknownAction,
  qvrFilters?: string,
): Command<Promise<Task>> {
  return async (dispatch) => {
    if (!taskId) throw new Error('No taskId');
    if (start) dispatch(start);
    const task = await dispatch(changeStatus(taskId, status, qvrFilters));
    dispatch(caseActions.taskUpdate(task));
    return task;
  };
}

function changeStatusAndRemove(
  taskId: number,
  status: string,
  start?: UnknownAction,
): Command<Promise<Task>> {
  return async (dispatch) => {
    if (!taskId) throw new Error('No taskId');
    if (start) dispatch(start);
    const task = await dispatch(changeStatus(taskId, status));
    dispatch(caseActions.deleteCase(taskId));
    return task;
  };
}

function clearSubstate(taskId: number, values: CaseValues): Command<Promise<unknown>> {
  const save = caseChangeThunks.saveCase(taskId, { ...values, sub_status: null });
  return (dispatch) => dispatch(save).catch(passOver);
}

/** The first team of a person's record. */
function findFirstTeam(state: RootState, userId: number): number | undefined {
  return selectEntity(state, 'users', userId)?.service_departments?.[0]?.service_teams?.[0]?.id;
}
