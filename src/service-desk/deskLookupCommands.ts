import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import type { Query } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { caseMgmtActions } from './caseMgmtActions';
import { deskLoads } from './deskLoads';
import type {
  ServiceDepartment,
  ServiceTeam,
  TaskCategory,
  TaskClassification,
  TaskStatusRecord,
  TaskSubStatus,
  TaskTypeRecord,
} from './records';

/** Somebody may go on to another team before the substates of the first have come. */
const substateLoads = new NewestLoad();

/** A page of what the cases of a department can be about. */
export interface CategoryPage {
  readonly departmentID?: number | string | null;
  readonly searchTerm?: string;
  /** Chosen already: it stays on offer. */
  readonly defaultValueEid?: string;
  readonly limit?: number;
  readonly offset?: number;
  /** A leading "-" turns the order round. */
  readonly orderBy?: string;
  /** For pages that tell of a failure themselves. */
  readonly preventShowError?: boolean;
}

/** What cases can be, and which departments and teams there are. */
export const deskLookupThunks = {
  loadTaskStatuses: (): Command<Promise<Whole<TaskStatusRecord>>> => async (dispatch) => {
    dispatch(caseMgmtActions.loadTaskStatusesStart());
    try {
      const statuses = await dispatch(fetchChoices<TaskStatusRecord>('task.taskStatus'));
      if (statuses !== 'dropped') dispatch(caseMgmtActions.loadTaskStatusesSuccess(statuses));
      return statuses;
    } catch (error) {
      dispatch(caseMgmtActions.loadTaskStatusesFail());
      throw error;
    }
  },

  loadTaskTypes: (): Command<Promise<Whole<TaskTypeRecord>>> => async (dispatch) => {
    dispatch(caseMgmtActions.loadTaskTypesStart());
    try {
      const types = await dispatch(fetchChoices<TaskTypeRecord>('task.taskTypes'));
      if (types !== 'dropped') dispatch(caseMgmtActions.loadTaskTypesSuccess(types));
      return types;
    } catch (error) {
      dispatch(caseMgmtActions.loadTaskTypesFail());
      throw error;
    }
  },

  /** The department has to be among those that are loaded. */
  loadTaskClassification:
    (departmentID: number): Command<Promise<Whole<TaskClassification>>> =>
    async (dispatch, getState) => {
      const { list } = getState().caseMgmt.serviceDepartment;
      const department = list.find(({ id }) => id === departmentID);
      if (!department) throw new Error('No department Selected');
      const terms = new FilterQueryBuilder();
      terms.equalTo('service_department', department.service_department ?? '');
      const found = await dispatch(
        fetchChoices<TaskClassification>('task.taskClassification', {
          limit: 350,
          qvr_filters: terms.asQueryString(),
        }),
      );
      if (found !== 'dropped') dispatch(caseMgmtActions.loadTaskClassifications(found));
      return found;
    },

  /** The substates that the cases of a team can have now. */
  findSubstates: (teamEid: string): Command<Promise<Found<TaskSubStatus>>> => {
    const terms = new FilterQueryBuilder()
      .equalTo('active', 'True')
      .equalTo('service_team', teamEid);
    return fetchPage('task.taskSubStatus', { qvr_filters: terms.asQueryString(), limit: 1000 });
  },

  /** The same for the team of the list, which keeps them. */
  loadSubstatesBySelectedTeam:
    (
      teamEid: string,
    ): Command<
      Promise<{ readonly count: number; readonly results: readonly TaskSubStatus[] } | 'dropped'>
    > =>
    async (dispatch) => {
      dispatch(caseMgmtActions.loadSubstatesStart());
      try {
        const answer = await substateLoads.begin(dispatch(deskLookupThunks.findSubstates(teamEid)));
        if (answer === 'dropped') return answer;
        const { count, results } = answer;
        const dictionary = Object.fromEntries(results.map((substate) => [substate.eid, substate]));
        dispatch(caseMgmtActions.loadSubstatesSuccess({ count, dictionary, list: results }));
        return { count, results };
      } catch (error) {
        dispatch(caseMgmtActions.loadSubstatesFail());
        throw error;
      }
    },

  loadServiceDepartmentById:
    (serviceDepartmentID: number): Command<Promise<ServiceDepartment>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance', {
        serviceDepartmentID,
      });
      return readRecord(await APIcall.get<ServiceDepartment>({ url, token: true }));
    },

  /** For pickers: the department that is chosen already stays on offer, whatever is searched. */
  loadServiceDepartments:
    (searchText = '', chosenEid = ''): Command<Promise<readonly ServiceDepartment[] | 'dropped'>> =>
    async (dispatch) => {
      const terms = new FilterQueryBuilder();
      if (searchText) terms.contains('name', searchText);
      const load = fetchWithChosen<ServiceDepartment>(
        'qvrCaseMgmt.serviceDepartment',
        terms,
        chosenEid,
      );
      dispatch(caseMgmtActions.loadServiceDepartmentStart());
      try {
        const answer = await deskLoads.departments.begin(dispatch(load));
        if (answer === 'dropped') return answer;
        dispatch(caseMgmtActions.loadServiceDepartmentSuccess(answer.results, answer.count));
        return answer.results;
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceDepartmentFail());
        throw error;
      }
    },

  /** For pickers, as `loadServiceDepartments`. */
  loadServiceTeamByDepartment:
    (
      departmentID: number,
      searchText = '',
      chosenEid = '',
    ): Command<Promise<readonly ServiceTeam[] | 'dropped'>> =>
    async (dispatch) => {
      if (!departmentID) throw new Error('No Service Department is selected');
      const terms = new FilterQueryBuilder().equalTo('service_department', departmentID);
      if (searchText) terms.contains('name', searchText);
      const load = fetchWithChosen<ServiceTeam>('qvrCaseMgmt.serviceTeam', terms, chosenEid);
      dispatch(caseMgmtActions.LoadDepartmentTeamListStart());
      try {
        const answer = await deskLoads.departmentTeams.begin(dispatch(load));
        if (answer === 'dropped') return answer;
        dispatch(caseMgmtActions.LoadDepartmentTeamListSuccess(answer.results, answer.count));
        return answer.results;
      } catch (error) {
        dispatch(caseMgmtActions.LoadDepartmentTeamListFail());
        throw error;
      }
    },

  loadTaskCategories:
    ({
      departmentID,
      searchTerm,
      defaultValueEid = '',
      limit = 24,
      offset,
      orderBy,
      preventShowError,
    }: CategoryPage = {}): Command<Promise<readonly TaskCategory[] | 'dropped'>> =>
    async (dispatch) => {
      const terms = new FilterQueryBuilder();
      if (departmentID) terms.equalTo('service_department', departmentID);
      if (searchTerm) terms.contains('name', searchTerm);
      const load = fetchWithChosen<TaskCategory>(
        'task.categories',
        terms,
        defaultValueEid,
        { limit, offset, order_by: orderBy },
        preventShowError,
      );
      dispatch(caseMgmtActions.loadTaskCategoriesStart());
      try {
        const answer = await deskLoads.categories.begin(dispatch(load));
        if (answer === 'dropped') return answer;
        dispatch(caseMgmtActions.loadTaskCategoriesSuccess(answer.results, answer.count));
        return answer.results;
      } catch (error) {
        dispatch(caseMgmtActions.loadTaskCategoriesFail());
        throw error;
      }
    },
};

type TreeEndpoint = 'qvrCaseMgmt.serviceDepartment' | 'qvrCaseMgmt.serviceTeam' | 'task.categories';
type ChoiceEndpoint = 'task.taskClassification' | 'task.taskStatus' | 'task.taskTypes';

type Whole<Row> = readonly Row[] | 'dropped';

interface Found<Row> {
  readonly count: number;
  readonly results: readonly Row[];
}

function fetchPage<Row>(
  endpoint: TreeEndpoint | 'task.taskSubStatus',
  query?: Query,
  preventShowError?: boolean,
): Command<Promise<Found<Row>>> {
  const url = apiEndpoints.genPath(endpoint);
  return (_dispatch, _getState, { APIcall }) =>
    fetchList<Row>(APIcall, { url, query, token: true, preventShowError });
}

function fetchChoices<Row>(endpoint: ChoiceEndpoint, query?: Query): Command<Promise<Whole<Row>>> {
  return (_dispatch, _getState, { APIcall }) =>
    fetchWholeList<Row>(APIcall, { url: apiEndpoints.genPath(endpoint), query, token: true });
}

function fetchWithChosen<Row extends { readonly id: number }>(
  endpoint: TreeEndpoint,
  terms: FilterQueryBuilder,
  chosenEid: string,
  page: Query = {},
  preventShowError?: boolean,
): Command<Promise<Found<Row>>> {
  return async (dispatch) => {
    const chosen = chosenEid
      ? await dispatch(fetchPage<Row>(endpoint, { qvr_filters: `eid__EQ=${chosenEid}` }))
      : undefined;
    const { count, results } = await dispatch(
      fetchPage<Row>(
        endpoint,
        { ...page, qvr_filters: terms.asQueryString() || null },
        preventShowError,
      ),
    );
    const missing = chosen?.results
      .slice(0, 1)
      .filter(({ id }) => results.every((row) => row.id !== id));
    return { count, results: [...results, ...(missing ?? [])] };
  };
}
