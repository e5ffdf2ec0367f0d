import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient, HttpResponse, ListAnswer } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { caseMgmtActions } from './caseMgmtActions';
import { createDeskRecord } from './createDeskRecord';
import { deskLoads } from './deskLoads';
import { toDepartmentValues, type DepartmentValues } from './departmentValues';
import { fetchDeskPage, type DeskPage } from './fetchDeskPage';
import { loadPeople } from './loadPeople';
import {
  readContactId,
  type DepartmentClassification,
  type ServiceDepartment,
  type ServiceDepartmentRoute,
  type TaskCategory,
  type TeamClassification,
} from './records';

/** What the form of a category holds. */
export type CategoryValues = {
  readonly display_name: string;
  readonly classification: number;
  readonly response_sla: number;
  readonly resolve_sla: number;
  readonly teams: readonly number[];
};

interface EditedDepartment {
  readonly serviceDepartmentID: number;
  readonly serviceDepartmentRouteID?: number;
  /** Where the loaded list may be older. */
  readonly contactBefore?: number;
}

/**
 * The departments of the service desk, and what their cases can be about. Loads and saves tell nobody of a failure: the
 * page does, where the list or the form stands. That a deletion has failed is told by the client.
 */
export const departmentThunks = {
  /** All routes, however many pages they take. */
  loadServiceDepartmentRouteList:
    (): Command<Promise<readonly ServiceDepartmentRoute[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.loadServiceDepartmentRouteListStart());
      try {
        const routes = await fetchWholeList<ServiceDepartmentRoute>(forChanges(APIcall), {
          url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartmentRoute'),
          token: true,
          preventShowError: true,
        });
        if (routes === 'dropped') return routes;
        dispatch(caseMgmtActions.loadServiceDepartmentRouteListSuccess(routes));
        return routes;
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceDepartmentRouteListFail());
        throw error;
      }
    },

  /**
   * The kinds of teams, of all departments. Raises the busy mark of the departments and leaves it to
   * `loadServiceDepartmenList` to lower it: run the two together.
   */
  loadTeamClassificationList:
    (page: DeskPage = {}): Command<Promise<ListAnswer<TeamClassification>>> =>
    async (dispatch) => {
      dispatch(caseMgmtActions.loadServiceDepartmentStart());
      try {
        const answer = await dispatch(
          fetchDeskPage<TeamClassification>('qvrCaseMgmt.serviceTeamClassification', page),
        );
        dispatch(caseMgmtActions.loadTeamClassification({ ...answer }, 'all'));
        return answer;
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceDepartmentFail());
        throw error;
      }
    },

  /** Without a search, and without the people. */
  loadServiceDepartmenList: (
    page: DeskPage = {},
  ): Command<Promise<ListAnswer<ServiceDepartment> | 'dropped'>> =>
    fillDepartments((dispatch) =>
      dispatch(fetchDeskPage<ServiceDepartment>('qvrCaseMgmt.serviceDepartment', page)),
    ),

  /** The kinds of departments that the platform knows, in the place of the company's departments. */
  loadQvrServiceDepartmentList: (): Command<
    Promise<ListAnswer<DepartmentClassification> | 'dropped'>
  > =>
    fillDepartments(
      async (_dispatch, _getState, { APIcall }) =>
        await fetchList<DepartmentClassification>(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrCaseMgmt.qvrServiceDepartment'),
          token: true,
        }),
    ),

  /** A page of what `serviceDepartment.searchTerm` finds, with the people to ask about each. */
  loadServiceDepartmentList:
    (page: DeskPage = {}): Command<Promise<ListAnswer<ServiceDepartment> | 'dropped'>> =>
    (dispatch) =>
      dispatch(
        fillDepartments(async (_dispatch, getState) => {
          const filter = `display_name__IC=${getState().caseMgmt.serviceDepartment.searchTerm}`;
          const found = await dispatch(
            fetchDeskPage<ServiceDepartment>('qvrCaseMgmt.serviceDepartment', page, filter),
          );
          const contacts = found.results.map(readContactId).filter((id) => id !== undefined);
          await dispatch(loadPeople(contacts));
          return found;
        }),
      ),

  /** The one department then is the whole list. Brings the kinds of teams that it can have, too. */
  loadOneServiceDepartment: (
    serviceDepartmentID: number,
  ): Command<Promise<ServiceDepartment | 'dropped'>> => {
    const load = fillDepartments(async (dispatch, getState, { APIcall }) => {
      const department = await readDepartment(APIcall, serviceDepartmentID);
      const { service_department: kind = '' } = department;
      if (!getState().caseMgmt.teamClassification[kind]) {
        const filter = `service_department__EQ=${kind}`;
        const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeamClassification');
        const answer = await fetchList<TeamClassification>(APIcall, {
          url,
          query: { qvr_filters: filter },
          token: true,
          preventShowError: true,
        });
        dispatch(caseMgmtActions.loadTeamClassification({ ...answer }, kind));
      }
      return { count: 1, next: null, previous: null, results: [department] };
    });
    return async (dispatch) => {
      const answer = await dispatch(load);
      return answer === 'dropped' ? answer : answer.results[0]!;
    };
  },

  /** The kinds of departments that the platform knows. With an eid, it gives that one. */
  getServiceDepartmentClassification:
    (eid?: string): Command<Promise<DepartmentClassification | undefined | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.loadDepartmentClassificationStart());
      try {
        const kinds = await fetchWholeList<DepartmentClassification>(APIcall, {
          url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartmentClassification'),
          query: { qvr_filters: eid && `eid__EQ=${eid}` },
          token: true,
          preventShowError: true,
        });
        if (kinds === 'dropped') return kinds;
        dispatch(caseMgmtActions.loadDepartmentClassificationSuccess(kinds));
        return eid ? kinds[0] : undefined;
      } catch (error) {
        dispatch(caseMgmtActions.loadDepartmentClassificationError(error));
        throw error;
      }
    },

  /** When it fails half-way, `readCreated` finds the department in the failure: complete it with `editDepartment`. */
  createNewDepartment:
    (values: DepartmentValues): Command<Promise<void>> =>
    async (dispatch, getState) => {
      let created: ServiceDepartment | undefined;
      dispatch(caseMgmtActions.loadServiceDepartmentStart());
      try {
        created = await dispatch(
          // What nobody has chosen, the server may choose.
          createDeskRecord<ServiceDepartment>('qvrCaseMgmt.serviceDepartment', values, [
            'default_task_type',
            'loc_display_preference',
            'technical_contact',
          ]),
        );
        await dispatch(saveRoute(values, created.id));
        const department = await dispatch(
          changeGroup('addUserToGroup', created.id, Number(values.technical_contact)),
        );
        const contact = readContactId(department);
        await dispatch(loadPeople(contact ? [contact] : []));
        const { count } = getState().caseMgmt.serviceDepartment;
        dispatch(caseMgmtActions.addServiceDepartmentSuccess(department, count + 1));
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceDepartmentFail());
        throw addCreated(error, created);
      }
    },

  /** Without the id of its route, the department gets one. */
  editDepartment:
    (
      values: DepartmentValues,
      { serviceDepartmentID, serviceDepartmentRouteID, contactBefore }: EditedDepartment,
    ): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { list } = getState().caseMgmt.serviceDepartment;
      const before =
        contactBefore ?? readContactId(list.find(({ id }) => id === serviceDepartmentID));
      const next = Number(values.technical_contact);
      dispatch(caseMgmtActions.loadServiceDepartmentStart());
      try {
        const answer = await forChanges(APIcall).patch<ServiceDepartment>({
          url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance', {
            serviceDepartmentID,
          }),
          data: values,
          token: true,
          preventShowError: true,
        });
        const saved = await dispatch(readDepartmentAfter(answer, serviceDepartmentID));
        await dispatch(saveRoute(values, serviceDepartmentID, serviceDepartmentRouteID));
        // The answer may name the new contact already. Then the one before would keep the rights.
        const named = readContactId(saved);
        const leaving = new Set([named, before === next ? undefined : before]);
        for (const user of leaving) {
          if (user) await dispatch(changeGroup('removeUserFromGroup', serviceDepartmentID, user));
        }
        const department = await dispatch(changeGroup('addUserToGroup', serviceDepartmentID, next));
        await dispatch(loadPeople([next]));
        dispatch(caseMgmtActions.editServiceDepartmentSuccess(department, department.id));
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceDepartmentFail());
        throw error;
      }
    },

  /** A department as it is now, with its route, for those who edit it. The lists stay as they are. */
  loadDepartmentForEdit:
    (
      serviceDepartmentID: number,
    ): Command<
      Promise<{ readonly department: ServiceDepartment; readonly route?: ServiceDepartmentRoute }>
    > =>
    async (dispatch, _getState, { APIcall }) => {
      const [department, route] = await Promise.all([
        readDepartment(forChanges(APIcall), serviceDepartmentID),
        dispatch(findRoute(serviceDepartmentID)),
      ]);
      return { department, route };
    },

  /**
   * Saves what somebody has changed, and leaves the rest as colleagues have it by now. Also completes what
   * `createNewDepartment` has left half done.
   */
  saveDepartment:
    (changes: Partial<DepartmentValues>, serviceDepartmentID: number): Command<Promise<void>> =>
    async (dispatch) => {
      const { department, route } = await dispatch(
        departmentThunks.loadDepartmentForEdit(serviceDepartmentID),
      );
      await dispatch(
        departmentThunks.editDepartment(
          { ...toDepartmentValues(department, route), ...changes },
          {
            serviceDepartmentID,
            serviceDepartmentRouteID: route?.id,
            contactBefore: readContactId(department),
          },
        ),
      );
    },

  deleteOneDepartment:
    (serviceDepartmentID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.startDeleteOnDepartment(serviceDepartmentID));
      try {
        const url = apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance', {
          serviceDepartmentID,
        });
        await forChanges(APIcall).del({ url, token: true });
        dispatch(caseMgmtActions.deleteOnDepartmentSuccess(serviceDepartmentID));
      } catch (error) {
        dispatch(caseMgmtActions.deleteOnDepartmentFail());
        throw error;
      }
    },

  createTaskCategory:
    (serviceDepartmentID: number, values: CategoryValues): Command<Promise<TaskCategory>> =>
    (dispatch) => {
      const data = writeCategory(serviceDepartmentID, values);
      return dispatch(createDeskRecord<TaskCategory>('task.categories', data));
    },

  /** Without what nobody has changed, a colleague's work on the rest survives. */
  updateTaskCategory:
    (
      categoryID: number,
      serviceDepartmentID: number,
      values: Partial<CategoryValues>,
    ): Command<Promise<TaskCategory>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('task.categories.instance', { categoryID });
      const data = writeCategory(serviceDepartmentID, values);
      const request = { url, data, token: true, preventShowError: true };
      return (await forChanges(APIcall).patch<TaskCategory>(request)).body;
    },

  deleteTaskCategories:
    (categoryID: number): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.deleteDepartmentCategoryStart(categoryID));
      try {
        const url = apiEndpoints.genPath('task.categories.instance', { categoryID });
        const { body } = await forChanges(APIcall).del({ url, token: true });
        dispatch(caseMgmtActions.deleteDepartmentCategorySuccess(categoryID));
        return body;
      } catch (error) {
        dispatch(caseMgmtActions.deleteOnDepartmentCategoryFail());
        throw error;
      }
    },
};

/** The list then holds what came, unless something newer was asked for. */
function fillDepartments<Row extends ServiceDepartment>(
  load: Command<Promise<ListAnswer<Row>>>,
): Command<Promise<ListAnswer<Row> | 'dropped'>> {
  return async (dispatch) => {
    dispatch(caseMgmtActions.loadServiceDepartmentStart());
    try {
      const answer = await deskLoads.departments.begin(dispatch(load));
      if (answer === 'dropped') return answer;
      dispatch(caseMgmtActions.loadServiceDepartmentSuccess(answer.results, answer.count));
      return answer;
    } catch (error) {
      dispatch(caseMgmtActions.loadServiceDepartmentFail());
      throw error;
    }
  };
}

async function readDepartment(
  client: Pick<ApiClient, 'get'>,
  serviceDepartmentID: number,
): Promise<ServiceDepartment> {
  const url = apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance', {
    serviceDepartmentID,
  });
  return readRecord(
    await client.get<ServiceDepartment>({ url, token: true, preventShowError: true }),
  );
}

function findRoute(departmentID: number): Command<Promise<ServiceDepartmentRoute | undefined>> {
  return async (dispatch) => {
    const routes = await dispatch(departmentThunks.loadServiceDepartmentRouteList());
    if (routes === 'dropped') throw new Error('The routes are no longer needed.');
    return routes.find(({ service_department: id }) => id === departmentID);
  };
}

function saveRoute(
  { route_to }: DepartmentValues,
  service_department: number,
  serviceDepartmentRouteID?: number,
): Command<Promise<unknown>> {
  return (_dispatch, _getState, { APIcall }) => {
    const call = { token: true, preventShowError: true };
    if (!serviceDepartmentRouteID) {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceDepartmentRoute');
      return forChanges(APIcall).post({ ...call, url, data: { route_to, service_department } });
    }
    const url = apiEndpoints.genPath('qvrCaseMgmt.serviceDepartmentRoute.instance', {
      serviceDepartmentRouteID,
    });
    return forChanges(APIcall).put({ ...call, url, data: { route_to } });
  };
}

/** Whoever is in its group has the rights of a department's contact. */
function changeGroup(
  change: 'addUserToGroup' | 'removeUserFromGroup',
  serviceDepartmentID: number,
  user: number,
): Command<Promise<ServiceDepartment>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrCaseMgmt.serviceDepartment.instance.${change}`, {
      serviceDepartmentID,
    });
    const request = { url, data: { user }, token: true, preventShowError: true };
    const answer = await forChanges(APIcall).post<ServiceDepartment>(request);
    return dispatch(readDepartmentAfter(answer, serviceDepartmentID));
  };
}

function readDepartmentAfter(
  answer: HttpResponse<ServiceDepartment>,
  serviceDepartmentID: number,
): Command<Promise<ServiceDepartment>> {
  return (_dispatch, getState, { APIcall }) => {
    const { list } = getState().caseMgmt.serviceDepartment;
    return readChanged(APIcall, answer, {
      url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment.instance', { serviceDepartmentID }),
      known: () => ({
        id: serviceDepartmentID,
        ...list.find(({ id }) => id === serviceDepartmentID),
      }),
    });
  };
}

function writeCategory(
  service_department: number,
  { display_name: name, ...values }: Partial<CategoryValues>,
) {
  return { ...values, ...(name !== undefined && { name }), service_department };
}
