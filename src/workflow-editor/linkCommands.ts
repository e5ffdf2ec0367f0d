import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { createUuid } from '#/core/utilities/createUuid';
import { recordCall } from './recordCall';
import type { ConditionSet, EditedTask, EditedWorkflow, WorkflowCondition } from './records';
import { tellCallback, type Callback } from './tellCallback';

/** What another task can follow. */
type Link = EditedTask | EditedWorkflow;

/**
 * How tasks follow each other: a workflow, and each of its tasks, has a set of conditions, and the first of them names
 * the next task. These commands tell nobody of a failure: whoever changes the chain does.
 */
export const linkThunks = {
  /** A set with one condition, which leads to a task. */
  createConditionGroup:
    (
      successTaskUrl: string,
      callback?: Callback<[ConditionSet, WorkflowCondition]>,
    ): Command<Promise<[ConditionSet, WorkflowCondition]>> =>
    (dispatch) => {
      const create = async (): Promise<[ConditionSet, WorkflowCondition]> => {
        const set = await dispatch(createSet());
        return [set, await dispatch(addLink(set, successTaskUrl))];
      };
      return tellCallback(create(), callback);
    },

  /** With all that people have written into it. */
  deleteConditionGroup:
    (
      { url, condition_entry: conditions = [] }: ConditionSet,
      callback?: Callback,
    ): Command<Promise<[]>> =>
    (dispatch) => {
      const remove = async (): Promise<[]> => {
        await Promise.all(conditions.map((condition) => dispatch(removeRecord(condition.url))));
        await dispatch(removeRecord(url));
        return [];
      };
      return tellCallback(remove(), callback);
    },

  /** Lets a task follow, or nothing. */
  linkTaskToNext:
    (record: Link, nextUrl: string | null, callback?: Callback): Command<Promise<[]>> =>
    (dispatch) =>
      tellCallback(dispatch(link(record, nextUrl)), callback),

  setPostCondition:
    (record: Link, group: ConditionSet | null, callback?: Callback): Command<Promise<[]>> =>
    (_dispatch, _getState, { APIcall }) => {
      const attach = async (): Promise<[]> => {
        const data = { post_condition: group?.url ?? null };
        await forChanges(APIcall).patch({
          ...recordCall(record.url),
          data,
          preventShowError: true,
        });
        return [];
      };
      return tellCallback(attach(), callback);
    },

  /** Deletes a task and what followed it. */
  deleteConditionAndGroup:
    (task: EditedTask, callback?: Callback): Command<Promise<[]>> =>
    (dispatch) => {
      const remove = async (): Promise<[]> => {
        await dispatch(removeRecord(task.url));
        const { post_condition_group: group } = task;
        return group ? dispatch(linkThunks.deleteConditionGroup(group)) : [];
      };
      return tellCallback(remove(), callback);
    },
};

function link(record: Link, nextUrl: string | null): Command<Promise<[]>> {
  return async (dispatch) => {
    const { post_condition_group: group } = record;
    if (group && nextUrl) {
      await dispatch(leadTo(group, nextUrl));
    } else if (group) {
      await dispatch(linkThunks.setPostCondition(record, null));
      await dispatch(linkThunks.deleteConditionGroup(group));
    } else if (nextUrl) {
      const [created] = await dispatch(linkThunks.createConditionGroup(nextUrl));
      await dispatch(linkThunks.setPostCondition(record, created));
    }
    return [];
  };
}

/** The first condition of a set decides; a set may have none yet. */
function leadTo(set: ConditionSet, taskUrl: string): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const [first] = set.condition_entry ?? [];
    if (!first) {
      await dispatch(addLink(set, taskUrl));
      return;
    }
    const data = { success_workflow_task: taskUrl };
    await forChanges(APIcall).patch({ ...recordCall(first.url), data, preventShowError: true });
  };
}

export function createSet(): Command<Promise<ConditionSet>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await forChanges(APIcall).post<ConditionSet>({
      url: apiEndpoints.genPath('workflow.conditionSets'),
      data: { name: `Condition Group ${createUuid()}` },
      token: true,
      preventShowError: true,
    });
    return readRecord(answer, 'url');
  };
}

function addLink(set: ConditionSet, taskUrl: string): Command<Promise<WorkflowCondition>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await forChanges(APIcall).post<WorkflowCondition>({
      url: apiEndpoints.genPath('workflow.conditions'),
      data: {
        description: `Condition ${createUuid()}`,
        success_workflow_task: taskUrl,
        workflow_condition_set: set.url,
      },
      token: true,
      preventShowError: true,
    });
    return readRecord(answer, 'url');
  };
}

/** What is gone already, perhaps since a try that broke off, counts as done. */
export function removeRecord(url: string): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    try {
      await forChanges(APIcall).del({ ...recordCall(url), preventShowError: true });
    } catch (error) {
      if (!isHttpFailure(error) || error.status !== 404) throw error;
    }
  };
}
