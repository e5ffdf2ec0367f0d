import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRows } from '#/backend/http/readRows';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { HierarchyNode } from '#/people/hierarchy/records';
import type { TaskCategory } from '#/service-desk/records';
import { getConfigByKey } from '#/tenant/getConfigByKey';
import { isConfigOn } from '#/tenant/isConfigOn';
import { caseActions } from './caseActions';
import type { DepartmentSummary, FoundTeam, LocationUser } from './records';

interface SummaryRequest {
  readonly limit?: number;
  readonly offset?: number;
  /** Adds to the departments that are there. */
  readonly concate?: boolean;
  readonly resetTeamList?: boolean;
  readonly searchTerm?: string;
}

const summaryLoads = new NewestLoad();
const foundTeams = new NewestLoad();
const userLocationLoads = new NewestLoad();

/** What the form of a case offers to choose from. */
export const caseLookupThunks = {
  /** With an eid that one category, else those of a department and a team. */
  loadTaskCategories:
    (
      name?: string,
      eid?: string | null,
      departmentId?: number | string | null,
      teamId?: number | null,
    ): Command<Promise<readonly TaskCategory[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const terms = new FilterQueryBuilder();
      if (eid) terms.equalTo('eid', eid);
      else {
        if (departmentId && !Number.isNaN(Number(departmentId))) {
          terms.equalTo('service_department', departmentId);
        }
        if (name) terms.contains('name', name);
        if (teamId) terms.in('teams', [teamId]);
      }
      dispatch(caseActions.loadTaskCategoriesStart());
      try {
        const answer = await fetchList<TaskCategory>(APIcall, {
          url: apiEndpoints.genPath('task.categories'),
          query: terms.getQuerySize() > 0 ? { qvr_filters: terms.asQueryString() } : undefined,
          token: true,
        });
        const { results } = answer;
        dispatch(caseActions.loadTaskCategoriesSuccess(results));
        return results;
      } catch (error) {
        dispatch(caseActions.loadTaskCategoriesFail(describeFailure(error)));
        throw error;
      }
    },

  /** A location, or without an id the topmost one. */
  getLocation:
    (locationID?: number | null): Command<Promise<Partial<HierarchyNode>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      if (locationID) {
        const url = apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID });
        return (await forExtras(APIcall).get<HierarchyNode>({ url, token: true })).body;
      }
      const answer = await fetchList<HierarchyNode>(APIcall, {
        url: apiEndpoints.genPath('qvrPlaces.locations'),
        query: { qvr_filters: new FilterQueryBuilder().isNull('parent').asQueryString() },
        token: true,
      });
      return answer.results[0] ?? {};
    },

  /** Who looks after a place. */
  getUserLocations:
    (locationId?: number | null): Command<Promise<readonly LocationUser[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseActions.loadUserLocationStart());
      try {
        const answer = await userLocationLoads.begin(
          APIcall.get<ListAnswer<LocationUser>>({
            url: apiEndpoints.genPath('qvrCaseMgmt.locationUser'),
            query: { qvr_filters: locationId ? `location__EQ=${locationId}` : null },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(caseActions.loadUserLocationSuccess(results));
        return results;
      } catch (error) {
        dispatch(caseActions.loadUserLocationFail(error));
        throw error;
      }
    },

  /** Departments with their teams: `cases.teamSelect.summaryList`. */
  loadDepartmentSummary:
    ({
      limit,
      offset = 0,
      concate,
      resetTeamList,
      searchTerm,
    }: SummaryRequest): Command<Promise<readonly DepartmentSummary[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseActions.loadCaseSummaryStart());
      const terms = new FilterQueryBuilder();
      if (searchTerm) terms.contains('service_teams.name', searchTerm);
      try {
        const answer = await summaryLoads.begin(
          APIcall.get<ListAnswer<DepartmentSummary>>({
            url: apiEndpoints.genPath('qvrCaseMgmt.summary'),
            query: {
              internal: true,
              offset: offset || null,
              limit,
              // The server reads this filter encoded twice.
              qvr_filters: terms.asEncodedQueryString() || null,
            },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { next, results: teams } = readList(answer);
        dispatch(caseActions.loadCaseSummarySuccess({ concate, next, resetTeamList, teams }));
        return teams;
      } catch (error) {
        dispatch(caseActions.loadCaseSummaryFail());
        throw error;
      }
    },

  /** Finds teams for `cases.teamSelect.searchTerm`. */
  searchServiceTeam:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(caseActions.loadTeamsListStart());
      try {
        const answer = await foundTeams.begin(
          APIcall.get<readonly FoundTeam[]>({
            url: apiEndpoints.genPath('qvrSearch.typeAhead', { model: 'case_mgmt.ServiceTeam' }),
            query: { q: getState().cases.teamSelect.searchTerm },
            token: true,
          }),
        );
        if (answer !== 'dropped') dispatch(caseActions.loadTeamsListSuccess(readRows(answer)));
      } catch (error) {
        dispatch(caseActions.loadTeamsListFail());
        throw error;
      }
    },

  /**
   * Whether a rejection needs a reason. What can't be read counts as no, but is kept only where the server has answered:
   * a lost connection says nothing about the company.
   */
  getApprovalRejectionReasonConfig: (): Command<Promise<boolean>> => async (dispatch) => {
    try {
      const { value } = await dispatch(
        getConfigByKey({ key: 'var.enable_approval_reject_reason' }),
      );
      dispatch(caseActions.setRejectionReasonConfig(isConfigOn(value)));
      return isConfigOn(value);
    } catch (error) {
      const isAnswered = !isHttpFailure(error) || (error.status ?? 500) < 500;
      if (isAnswered) dispatch(caseActions.setRejectionReasonConfig(false));
      return false;
    }
  },
};
