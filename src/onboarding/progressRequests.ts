import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import {
  PROGRESS_STATES,
  type ActivityProgress,
  type ActivityTemplate,
  type ProgressSummary,
} from './records';

/** The filter language knows no other way to write an "&" that people type. */
export function escapeTerm(term: string): string {
  return term.replaceAll('&', '%26');
}

/** A page of summaries, and the people they are about. */
export function fetchSummaries(
  query: Query,
): Command<Promise<ListAnswer<ProgressSummary> & { readonly people: readonly User[] }>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTodo.progressSummary');
    const call = { url, query, token: true, preventShowError: true };
    const page = await fetchList<ProgressSummary>(APIcall, call);
    const ids = page.results.map(({ user }) => user);
    const found = await dispatch(userLoadThunks.getListUsersByID(ids, false, true));
    return { ...page, people: found.results };
  };
}

/** What somebody has to do in one role. */
export function fetchActivities(
  userID: number,
  type: string,
): Command<Promise<readonly ActivityProgress[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { results } = await fetchList<ActivityProgress>(APIcall, {
      url: apiEndpoints.genPath('qvrTodo.progress'),
      query: {
        qvr_filters: `user__EQ=${userID}&todo.activity_recipient__EQ=${type}`,
        limit: 500,
      },
      token: true,
      preventShowError: true,
    });
    return results;
  };
}

/** What these activities say. */
export function fetchTemplatesOf(
  activities: readonly ActivityProgress[],
): Command<Promise<readonly ActivityTemplate[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const templates = await fetchWholeList<ActivityTemplate>(APIcall, {
      url: apiEndpoints.genPath('qvrTodo.template'),
      query: { qvr_filters: `id__IN=${activities.map(({ todo }) => todo).join(',')}` },
      token: true,
      preventShowError: true,
    });
    return templates === 'dropped' ? [] : templates;
  };
}

/** How many activities are still to come, as an entry of its own. Somebody without a summary has none. */
export function fetchScheduledEntry(
  userID: number,
  type: string,
): Command<Promise<ActivityProgress>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { results } = await fetchList<ProgressSummary>(APIcall, {
      url: apiEndpoints.genPath('qvrTodo.progressSummary'),
      query: { qvr_filters: `user__EQ=${userID}&type__EQ=${type}` },
      token: true,
      preventShowError: true,
    });
    const count = results[0]?.scheduled_state_count ?? 0;
    return { count, id: 'scheduled', state: PROGRESS_STATES.SCHEDULED };
  };
}

/** Lists of progress no longer show it. */
export function archiveProgressSummary(progressSummaryID: number): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const path = 'qvrTodo.progressSummary.instance.changeStatus';
    const url = apiEndpoints.genPath(path, { progressSummaryID });
    await forChanges(APIcall).post({ url, data: { status: 'ARCHIVED' }, token: true });
  };
}
