import { delay } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { addCreated } from '#/backend/http/partlyCreated';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { formatMessage } from '#/i18n/formatMessage';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { BLANK_TASK_BLOB } from './blankTaskBlob';
import { linkThunks } from './linkCommands';
import { isAddress, recordCall } from './recordCall';
import type { EditedTask, EditedWorkflow } from './records';
import { taskChanges } from './taskChanges';
import { tellCallback, type Callback } from './tellCallback';
import { workflowEditorActions } from './workflowEditorActions';

interface Chain {
  readonly workflow: EditedWorkflow;
  readonly tasks: readonly EditedTask[];
  /** The last task leads back to an earlier one. */
  readonly isRing?: boolean;
  /** The last task leads to this address, where there is none. */
  readonly deadEnd?: string;
}

const openedChain = new NewestLoad();

/** For a change that may never be answered, in milliseconds. */
const LONGEST_WAIT = 5000;

/** The tasks of a workflow, one after the other. */
export const chainThunks = {
  /** For a page that comes up. It waits for what is just being changed: an answer could be older than that. */
  openTasks:
    (workflowId: number): Command<Promise<'dropped' | void>> =>
    async (dispatch) => {
      await Promise.race([taskChanges.settle(), delay(LONGEST_WAIT)]);
      return dispatch(chainThunks.getTasks(workflowId));
    },

  /** Rejects when it has failed; the reason also stands in the store, where the page finds it. */
  getTasks:
    (workflowId: number, onLoaded?: () => void): Command<Promise<'dropped' | void>> =>
    async (dispatch) => {
      // It asks for the tasks that are there, which the start takes away.
      const load = dispatch(fetchChain(workflowId));
      dispatch(workflowEditorActions.getTasksStart());
      try {
        const chain = await openedChain.begin(load);
        if (chain === 'dropped') return chain;
        dispatch(workflowEditorActions.getTasksSuccess(chain.workflow, chain.tasks));
        // Saving the order as it stands cuts the ring.
        if (chain.isRing) {
          dispatch(workflowEditorActions.rearrangeTasks(chain.tasks.map((_, place) => place)));
        }
        // The tasks behind it are still there: people can put the address right.
        if (chain.deadEnd) {
          const title = formatMessage({ id: 'console.workflow.dead_end' });
          dispatch(toastActions.error({ title, message: chain.deadEnd }));
        }
      } catch (error) {
        dispatch(workflowEditorActions.getTasksFailure(readFailure(error)));
        throw error;
      }
      onLoaded?.();
      return undefined;
    },

  /** Puts the first task last, in the store alone. */
  newTaskArrangement: (): Command => (dispatch, getState) => {
    const [first, ...others] = getState().editor.tasks.items ?? [];
    if (first) dispatch(workflowEditorActions.saveTasks([...others, first]));
  },

  /**
   * Saves the order in which the tasks stand. Each step leaves a workflow that can be played, so what fails on the way
   * loses none of them and never leads in a ring. It tells of a failure itself.
   */
  saveTasksRearrangement:
    (onDone?: () => void): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { items, workflow } = getState().editor.tasks;
      if (!items || !workflow) return;
      dispatch(workflowEditorActions.startSavingTasks());
      try {
        await taskChanges.follow(dispatch(linkInOrder(workflow, items)));
      } catch (error) {
        dispatch(tellFailure('console.workflow.order_failed', error));
        await dispatch(reload(workflow.id));
        return;
      }
      await dispatch(reload(workflow.id, onDone));
    },

  /**
   * Ends as soon as the task is there and linked behind the last one. Whoever tries again hands over what the failed try
   * has `created`.
   */
  addTask:
    (
      name: string,
      workflow: EditedWorkflow,
      callback?: Callback<[EditedTask]>,
      created?: EditedTask,
    ): Command<Promise<EditedTask>> =>
    async (dispatch) => {
      dispatch(workflowEditorActions.addTaskStart());
      try {
        const work = taskChanges.follow(dispatch(createLastTask(name, workflow.id, created)));
        const [task] = await tellCallback(work, callback);
        dispatch(workflowEditorActions.addTaskSuccess());
        void dispatch(showAdded(task, workflow.id));
        return task;
      } catch (error) {
        dispatch(workflowEditorActions.addTaskFailure(readFailure(error)));
        // Nobody knows how far it has come.
        void dispatch(reload(workflow.id));
        throw error;
      }
    },

  removeTask:
    (taskId: number, callback?: Callback): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { items, workflow } = getState().editor.tasks;
      const task = items?.find(({ id }) => id === taskId);
      if (!workflow || !task) return;
      const unlink = async (): Promise<[]> => {
        // Its neighbours may be others by now, and linking the former ones would lose what a colleague has added.
        const chain = await dispatch(fetchChain(workflow.id));
        const place = chain.tasks.findIndex(({ id }) => id === taskId);
        // A try that broke off has taken it out already.
        if (place >= 0) {
          const next = chain.tasks[place + 1]?.url ?? null;
          await dispatch(linkThunks.linkTaskToNext(chain.tasks[place - 1] ?? chain.workflow, next));
        }
        return dispatch(linkThunks.deleteConditionAndGroup(chain.tasks[place] ?? task));
      };
      dispatch(workflowEditorActions.removeTaskStart());
      try {
        await tellCallback(taskChanges.follow(unlink()), callback);
        dispatch(workflowEditorActions.removeTaskSuccess());
      } catch (error) {
        dispatch(workflowEditorActions.removeTaskFailure(readFailure(error)));
        throw error;
      }
      const left = getState().editor.tasks.items?.filter(({ id }) => id !== taskId);
      if (left) dispatch(workflowEditorActions.saveTasks(left));
      void dispatch(reload(workflow.id));
    },
};

/**
 * Follows the first conditions from the workflow on, to a task that leads nowhere. The tasks that the page has already
 * are asked for all at once: one after the other, those of a long workflow take many seconds.
 */
function fetchChain(workflowID: number): Command<Promise<Chain>> {
  return async (dispatch, getState) => {
    const known = isOpen(getState(), workflowID) ? (getState().editor.tasks.items ?? []) : [];
    const [workflow, ...answers] = await Promise.all([
      dispatch(fetchWorkflow(workflowID)),
      ...known.map(({ url }) => dispatch(fetchTask(url))),
    ]);
    const fresh = new Map(answers.map((task, place) => [known[place]?.url, task]));
    const tasks: EditedTask[] = [];
    let next = findNext(workflow);
    while (isAddress(next)) {
      const task: EditedTask | undefined = fresh.get(next) ?? (await dispatch(fetchTask(next)));
      if (!task) return { workflow, tasks, deadEnd: next };
      if (tasks.some(({ id }) => id === task.id)) return { workflow, tasks, isRing: true };
      tasks.push(task);
      next = findNext(task);
    }
    return { workflow, tasks };
  };
}

function fetchWorkflow(workflowID: number): Command<Promise<EditedWorkflow>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('workflow.workflows.instance', { workflowID });
    return readRecord(
      await APIcall.get<EditedWorkflow>({ url, token: true, preventShowError: true }),
    );
  };
}

/** Nothing where nobody will ever answer: people type these addresses, and a slip must not close the whole workflow. */
function fetchTask(address: string): Command<Promise<EditedTask | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = recordCall(address);
    try {
      return readRecord(await APIcall.get<EditedTask>({ ...call, preventShowError: true }));
    } catch (error) {
      if (call.isExternalAPI || (isHttpFailure(error) && error.status === 404)) return undefined;
      throw error;
    }
  };
}

function findNext({ post_condition_group: group }: EditedTask | EditedWorkflow) {
  return group?.condition_entry?.[0]?.success_workflow_task;
}

function createLastTask(
  name: string,
  workflowId: number,
  created?: EditedTask,
): Command<Promise<[EditedTask]>> {
  return async (dispatch, _getState, { APIcall }) => {
    const begun = created?.name === name && (await dispatch(fetchTask(created.url)));
    const task =
      begun ||
      readRecord(
        await forChanges(APIcall).post<EditedTask>({
          url: apiEndpoints.genPath('workflow.tasks'),
          data: { frontend_blob: BLANK_TASK_BLOB, name },
          token: true,
          preventShowError: true,
        }),
      );
    try {
      await dispatch(putLast(task, workflowId));
    } catch (error) {
      throw addCreated(error, task);
    }
    return [task];
  };
}

/**
 * Two people may do this at the same moment, and the second link then takes the place of the first. So it looks again,
 * and whoever finds the own task left out goes behind the other's.
 */
function putLast(task: EditedTask, workflowId: number): Command<Promise<void>> {
  return async (dispatch) => {
    const { createConditionGroup, deleteConditionGroup, linkTaskToNext, setPostCondition } =
      linkThunks;
    // Made before, so that nothing comes between the look and the link.
    const [set, condition] = await dispatch(createConditionGroup(task.url));
    let isNeeded = false;
    for (let tries = 0; tries < 3; tries += 1) {
      const { workflow, tasks } = await dispatch(fetchChain(workflowId));
      if (tasks.some(({ id }) => id === task.id)) break;
      const last = tasks.at(-1) ?? workflow;
      if (!last.post_condition_group) isNeeded = true;
      await dispatch(
        last.post_condition_group ? linkTaskToNext(last, task.url) : setPostCondition(last, set),
      );
    }
    if (isNeeded) return;
    // The last task had conditions of its own.
    dispatch(deleteConditionGroup({ ...set, condition_entry: [condition] })).catch(passOver);
  };
}

/** Loads the tasks anew. Where a colleague's link has come late, and taken the new task's place, it goes to the end again. */
function showAdded(task: EditedTask, workflowId: number): Command<Promise<void>> {
  return async (dispatch, getState) => {
    await dispatch(reload(workflowId));
    const { items } = getState().editor.tasks;
    if (!isOpen(getState(), workflowId) || !items || items.some(({ id }) => id === task.id)) return;
    // Somebody may have deleted it already.
    if (!(await dispatch(fetchTask(task.url)).catch(passOver))) return;
    await taskChanges.follow(dispatch(putLast(task, workflowId))).catch(passOver);
    await dispatch(reload(workflowId));
  };
}

function linkInOrder(
  workflow: EditedWorkflow,
  tasks: readonly EditedTask[],
): Command<Promise<void>> {
  return async (dispatch) => {
    const { linkTaskToNext } = linkThunks;
    const [first] = tasks;
    const last = tasks.at(-1);
    if (!first || !last) return;
    await dispatch(linkTaskToNext(workflow, first.url));
    await dispatch(linkTaskToNext(last, null));
    const links = tasks.slice(0, -1).map((task, place) => ({ task, next: tasks[place + 1]!.url }));
    await Promise.all(links.map(({ task, next }) => dispatch(linkTaskToNext(task, next))));
  };
}

/** Shows what has changed, unless people look at another workflow by now. A failure stands on the page. */
function reload(workflowId: number, onLoaded?: () => void): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isOpen(getState(), workflowId)) return;
    await dispatch(chainThunks.getTasks(workflowId, onLoaded)).catch(passOver);
  };
}

function isOpen({ editor }: RootState, workflowId: number): boolean {
  return editor.tasks.workflow?.id === workflowId;
}
