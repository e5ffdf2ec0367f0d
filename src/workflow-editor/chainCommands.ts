import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { BLANK_TASK_BLOB } from './blankTaskBlob';
import { leadTo, linkThunks } from './linkCommands';
import { isAddress, recordCall } from './recordCall';
import type { EditedTask, EditedWorkflow } from './records';
import { tellCallback, type Callback } from './tellCallback';
import { workflowEditorActions } from './workflowEditorActions';

interface Chain {
  readonly workflow: EditedWorkflow;
  readonly tasks: readonly EditedTask[];
  /** The last task leads back to an earlier one. */
  readonly isRing: boolean;
}

const openedChain = new NewestLoad();

/** The tasks of a workflow, one after the other. */
export const chainThunks = {
  /** Rejects when it has failed; the reason also stands in the store, where the page finds it. */
  getTasks:
    (workflowId: number, onLoaded?: () => void): Command<Promise<'dropped' | void>> =>
    async (dispatch) => {
      dispatch(workflowEditorActions.getTasksStart());
      try {
        const chain = await openedChain.begin(dispatch(fetchChain(workflowId)));
        if (chain === 'dropped') return chain;
        dispatch(workflowEditorActions.getTasksSuccess(chain.workflow, chain.tasks));
        // Saving the order as it stands cuts the ring.
        if (chain.isRing) {
          dispatch(workflowEditorActions.rearrangeTasks(chain.tasks.map((_, place) => place)));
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
      const [first] = items ?? [];
      const last = items?.at(-1);
      if (!items || !workflow || !first || !last) return;
      dispatch(workflowEditorActions.startSavingTasks());
      const link = (...args: Parameters<typeof linkThunks.linkTaskToNext>) =>
        dispatch(linkThunks.linkTaskToNext(...args));
      let failure: unknown;
      try {
        await link(workflow, first.url);
        await link(last, null);
        const links = items.slice(1).map(({ url }, place) => link(items[place]!, url));
        await Promise.all(links);
      } catch (error) {
        failure = error;
        dispatch(tellFailure('console.workflow.order_failed', error));
      }
      // The page says itself when this fails.
      await dispatch(chainThunks.getTasks(workflow.id, failure ? undefined : onDone)).catch(
        passOver,
      );
    },

  /**
   * Ends as soon as the task is there and linked, at the head of the chain. It then goes to the end by itself.
   */
  addTask:
    (
      name: string,
      workflow: EditedWorkflow,
      callback?: Callback<[EditedTask]>,
    ): Command<Promise<EditedTask>> =>
    async (dispatch) => {
      dispatch(workflowEditorActions.addTaskStart());
      try {
        const work = dispatch(createFirstTask(name, workflow));
        const [task] = await tellCallback(work, callback);
        dispatch(workflowEditorActions.addTaskSuccess());
        void dispatch(moveNewTask(workflow));
        return task;
      } catch (error) {
        dispatch(workflowEditorActions.addTaskFailure(readFailure(error)));
        throw error;
      }
    },

  removeTask:
    (taskId: number, callback?: Callback): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { items, workflow } = getState().editor.tasks;
      const place = items?.findIndex(({ id }) => id === taskId) ?? -1;
      const task = items?.[place];
      if (!items || !task || !workflow) return;
      const unlink = async (): Promise<[]> => {
        const next = items[place + 1]?.url ?? null;
        await dispatch(linkThunks.linkTaskToNext(items[place - 1] ?? workflow, next));
        return dispatch(linkThunks.deleteConditionAndGroup(task));
      };
      dispatch(workflowEditorActions.removeTaskStart());
      try {
        await tellCallback(unlink(), callback);
        dispatch(workflowEditorActions.removeTaskSuccess());
      } catch (error) {
        dispatch(workflowEditorActions.removeTaskFailure(readFailure(error)));
        throw error;
      }
      void dispatch(chainThunks.getTasks(workflow.id)).catch(passOver);
    },
};

/** Follows the first conditions from the workflow on, to a task that leads nowhere or back. */
function fetchChain(workflowID: number): Command<Promise<Chain>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('workflow.workflows.instance', { workflowID });
    const answer = await APIcall.get<EditedWorkflow>({ url, token: true, preventShowError: true });
    const workflow = readRecord(answer);
    const tasks: EditedTask[] = [];
    let next = findNext(workflow);
    while (isAddress(next)) {
      const call = { ...recordCall(next), preventShowError: true };
      const task: EditedTask = readRecord(await APIcall.get<EditedTask>(call));
      if (tasks.some(({ id }) => id === task.id)) return { workflow, tasks, isRing: true };
      tasks.push(task);
      next = findNext(task);
    }
    return { workflow, tasks, isRing: false };
  };
}

function findNext({ post_condition_group: group }: EditedTask | EditedWorkflow) {
  return group?.condition_entry?.[0]?.success_workflow_task;
}

function createFirstTask(name: string, workflow: EditedWorkflow): Command<Promise<[EditedTask]>> {
  return async (dispatch, _getState, { APIcall }) => {
    const task = readRecord(
      await APIcall.post<EditedTask>({
        url: apiEndpoints.genPath('workflow.tasks'),
        data: { frontend_blob: BLANK_TASK_BLOB, name },
        token: true,
        preventShowError: true,
      }),
    );
    const formerFirst = findNext(workflow);
    if (isAddress(formerFirst)) {
      const [group] = await dispatch(linkThunks.createConditionGroup(formerFirst));
      await dispatch(linkThunks.setPostCondition(task, group));
    }
    const { post_condition_group: group } = workflow;
    if (group) {
      await dispatch(leadTo(group, task.url));
    } else {
      const [created] = await dispatch(linkThunks.createConditionGroup(task.url));
      await dispatch(linkThunks.setPostCondition(workflow, created));
    }
    return [task];
  };
}

function moveNewTask({ id }: EditedWorkflow): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      if ((await dispatch(chainThunks.getTasks(id))) === 'dropped') return;
    } catch (error) {
      passOver(error);
      return;
    }
    dispatch(chainThunks.newTaskArrangement());
    await dispatch(chainThunks.saveTasksRearrangement());
  };
}
