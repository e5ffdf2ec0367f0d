import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import type { User } from '#/core/users/records';
import { getManagerId } from '#/people/getManagerId';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { countProgress } from './countProgress';
import { onboardProgressManagerViewActions } from './managerViewActions';
import { onboardProgressManagerViewThunks } from './managerViewCommands';
import { onboardActivityActions } from './onboardActivityActions';
import {
  archiveProgressSummary,
  escapeTerm,
  fetchActivities,
  fetchScheduledEntry,
  fetchSummaries,
  fetchTemplatesOf,
} from './progressRequests';
import {
  NEW_HIRE,
  PROGRESS_STATES,
  type ActivityProgress,
  type ActivityTemplate,
  type ProgressSummary,
} from './records';

/** A page of a console's list. */
export interface ListPage {
  readonly limit?: number;
  readonly offset?: number;
  readonly orderBy?: string;
}

/** What a toast says once all has gone well. */
export interface SuccessTexts {
  readonly header: string;
  readonly message: string;
}

const listLoads = new NewestLoad();
const detailLoads = new NewestLoad();

/** How far people are with their activities. */
export const performanceThunks = {
  /** Reminds a person's manager of what is late. The answer says in a sentence what was done. */
  escalateProgressByUser:
    (userID: number): Command<Promise<{ readonly result?: string }>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(onboardActivityActions.escalateProgressStart(userID));
      try {
        const url = apiEndpoints.genPath('qvrTodo.progress.escalate');
        const call = { url, data: { user_id: userID }, token: true };
        const answer = await forChanges(APIcall).post<{ readonly result?: string } | null>(call);
        const told = answer.body ?? {};
        dispatch(onboardActivityActions.escalateProgressSuccess(told));
        return told;
      } catch (error) {
        dispatch(onboardActivityActions.escalateProgressFail(error));
        throw error;
      }
    },

  /** A page of people; only those whose name fits while one is searched for. */
  loadPerformanceList:
    ({
      limit = 24,
      offset,
      orderBy,
      filterBy = NEW_HIRE,
    }: ListPage & { readonly filterBy?: string } = {}): Command<
      Promise<readonly ProgressSummary[] | 'dropped'>
    > =>
    async (dispatch, getState) => {
      dispatch(onboardActivityActions.loadPerformanceListStart());
      const term = escapeTerm(getState().onboardActivity.performance.searchTerm);
      if (term) dispatch(onboardActivityActions.setIsSearchingPerformanceTerm());
      const search = term && `&user.nickname__IC=${term}&ORuser.last_name__IC=${term}`;
      const query = {
        offset,
        limit,
        order_by: orderBy,
        qvr_filters: `type__EQ=${filterBy}${search}&status__!EQ=ARCHIVED`,
      };
      try {
        const page = await listLoads.begin(dispatch(fetchSummaries(query)));
        if (page === 'dropped') return page;
        dispatch(onboardActivityActions.loadPerformanceListSuccess(page.results, page.count));
        return page.results;
      } catch (error) {
        dispatch(onboardActivityActions.loadPerformanceListFail());
        throw error;
      }
    },

  archiveOnePerformanceSummary:
    (summaryID: number, { header: title, message }: SuccessTexts): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(onboardActivityActions.deletePerformanceStart(summaryID));
      try {
        await dispatch(archiveProgressSummary(summaryID));
      } catch (error) {
        dispatch(onboardActivityActions.deletePerformanceFail());
        throw error;
      }
      dispatch(onboardActivityActions.deletePerformanceSuccess(summaryID));
      dispatch(toastActions.success({ title, message }));
    },

  /** Everything about one person's activities of one role: their templates, and the people who have to do with them. */
  loadPerformanceDetailList:
    (userID: number, type?: string): Command<Promise<readonly ActivityProgress[] | 'dropped'>> =>
    async (dispatch) => {
      if (!type) throw new Error('error - No type has been passed');
      if (!userID) throw new Error('error - No userID has been passed');
      dispatch(onboardProgressManagerViewActions.selectUser(userID));
      dispatch(onboardActivityActions.loadPerformanceDetailStart());
      try {
        const detail = await detailLoads.begin(dispatch(fetchDetail(userID, type)));
        if (detail === 'dropped') return detail;
        const { activities, templates } = detail;
        dispatch(onboardActivityActions.loadTemplateActivityListSuccess(templates));
        dispatch(onboardActivityActions.loadPerformanceDetailSuccess(activities, userID));
        return activities;
      } catch (error) {
        dispatch(onboardActivityActions.loadPerformanceDetailFail());
        throw error;
      }
    },

  /** For whoever has shown them: other pages would take the templates for those of their own list. */
  closePerformanceDetail: (): Command => (dispatch) => {
    detailLoads.drop();
    dispatch(onboardActivityActions.loadPerformanceDetailFail());
    dispatch(onboardActivityActions.loadTemplateActivityListSuccess([]));
  },
};

interface Detail {
  readonly activities: readonly ActivityProgress[];
  readonly templates: readonly ActivityTemplate[];
}

function fetchDetail(userID: number, type: string): Command<Promise<Detail>> {
  return async (dispatch, getState) => {
    const activities = await dispatch(fetchActivities(userID, type));
    if (isSummaryOutdated(getState(), userID, activities)) {
      dispatch(onboardProgressManagerViewThunks.getOnboardProgressManagerView());
    }
    const templates = await dispatch(fetchTemplatesOf(activities));
    await dispatch(loadPeople(userID, type, activities));
    const scheduled = await dispatch(fetchScheduledEntry(userID, type));
    return { activities: [...activities, scheduled], templates };
  };
}

/** Activities were ticked off since the manager's list was loaded. */
function isSummaryOutdated(
  state: RootState,
  userID: number,
  activities: readonly ActivityProgress[],
): boolean {
  const { values } = state.onboardProgressManagerView.getOnboardProgressManagerView;
  const summary = values?.findLast(({ user }) => user === userID);
  if (!summary) return false;
  const { COMPLETE, SCHEDULED, WARNING } = PROGRESS_STATES;
  // The summary's own total leaves both of these out.
  const counted = activities.filter(({ state: one }) => one !== SCHEDULED && one !== WARNING);
  const { completed, total } = countProgress(summary);
  return (
    completed !== counted.filter(({ state: one }) => one === COMPLETE).length ||
    total !== counted.length
  );
}

/** The person, those for whom the activities are, and the person's manager. */
function loadPeople(
  userID: number,
  type: string,
  activities: readonly ActivityProgress[],
): Command<Promise<void>> {
  return async (dispatch) => {
    const managerId = getManagerId(await dispatch(loadPerson()));
    if (managerId) await dispatch(loadAgain(managerId, true)).catch(passOver);
  };

  function loadPerson(): Command<Promise<User | undefined>> {
    return async (dispatch) => {
      if (type === NEW_HIRE) return dispatch(loadAgain(userID));
      const ids = new Set([userID, ...activities.flatMap(({ requested_for: id }) => id ?? [])]);
      const found = await dispatch(userLoadThunks.getListUsersByID([...ids], false, true));
      return found.results.find(({ id }) => id === userID);
    };
  }
}

/** A person's record, also where it could not be loaded the last time. */
function loadAgain(userID: number, isExtra = false): Command<Promise<User>> {
  return (dispatch, getState) => {
    const hasFailed = Boolean(getState().containersStatus.users[userID]?.error);
    return dispatch(userLoadThunks.addUserEntity(userID, hasFailed, isExtra));
  };
}
