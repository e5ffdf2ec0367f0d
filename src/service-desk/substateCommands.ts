import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { caseMgmtActions } from './caseMgmtActions';
import { createDeskRecord } from './createDeskRecord';
import { deskLoads, listOwners } from './deskLoads';
import type { TaskSubStatus } from './records';

/** What the form of a substate holds. */
export type SubstateValues = Required<
  Pick<TaskSubStatus, 'label' | 'sub_status' | 'service_team' | 'order'>
> &
  Pick<TaskSubStatus, 'task_type' | 'parent' | 'active'>;

interface SubstatePage {
  readonly serviceTeamEID?: string;
  readonly limit?: number;
  readonly offset?: number;
  /** Together they leave only those that cases of this state and type can have now. */
  readonly status?: string;
  readonly type?: string;
}

interface FoundSubstates {
  readonly count: number;
  readonly results: readonly TaskSubStatus[];
}

const SMALL_PAGE = 10;

/**
 * What a team makes of the states of its cases. The list and the form tell of a failure themselves; that of a switch or
 * a removal is told by the client.
 */
export const substateThunks = {
  loadSubstates: (page: SubstatePage): Command<Promise<FoundSubstates | 'dropped'>> =>
    fillSubstates(page, true),

  /** The list then loads its page again. */
  addSubstate:
    (
      substate: SubstateValues,
      limit = SMALL_PAGE,
      offset?: number,
    ): Command<Promise<TaskSubStatus>> =>
    async (dispatch) => {
      dispatch(caseMgmtActions.loadServiceTeamSubstatesStart());
      try {
        const created = await dispatch(
          createDeskRecord<TaskSubStatus>('task.taskSubStatus', substate, ['order', 'sub_status']),
        );
        dispatch(reloadSubstates({ limit, offset, serviceTeamEID: substate.service_team }));
        return created;
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceTeamSubstatesFail());
        throw error;
      }
    },

  editSubstate: (
    substateID: number,
    substate: Partial<TaskSubStatus>,
  ): Command<Promise<TaskSubStatus>> => putSubstate(substateID, substate, true),

  toggleActiveSubstate: (substate: TaskSubStatus): Command<Promise<TaskSubStatus>> =>
    putSubstate(substate.id, { ...substate, active: !substate.active }, false),

  removeSubstate:
    (substate: TaskSubStatus, limit = SMALL_PAGE, offset?: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { count, list } = getState().caseMgmt.serviceTeam.substates;
      dispatch(caseMgmtActions.loadServiceTeamSubstatesStart());
      try {
        const url = apiEndpoints.genPath('task.taskSubStatus.instance', {
          substateID: substate.id,
        });
        await forChanges(APIcall).del({ url, token: true });
      } catch (error) {
        dispatch(caseMgmtActions.loadServiceTeamSubstatesFail());
        throw error;
      }
      dispatch(caseMgmtActions.removeSubstatesSuccess(substate));
      // The first of the next page moves up.
      if (count > list.length) {
        dispatch(reloadSubstates({ limit, offset, serviceTeamEID: substate.service_team }));
      }
    },
};

function fillSubstates(
  { serviceTeamEID = '', limit = SMALL_PAGE, offset, status, type }: SubstatePage,
  preventShowError: boolean,
): Command<Promise<FoundSubstates | 'dropped'>> {
  return async (dispatch, getState, { APIcall }) => {
    const { taskStatuses, taskTypes } = getState().caseMgmt;
    const terms = new FilterQueryBuilder().equalTo('service_team', serviceTeamEID);
    const parent = taskStatuses.list.find((known) => status && known.status === status);
    const taskType = taskTypes.list.find((known) => known.type === type);
    if (parent?.eid && taskType) {
      terms
        .equalTo('active', 'True')
        .equalTo('parent', parent.eid)
        .equalTo('task_type', taskType.eid);
    }
    listOwners.substates = serviceTeamEID;
    dispatch(caseMgmtActions.loadServiceTeamSubstatesStart());
    try {
      const answer = await deskLoads.substates.begin(
        APIcall.get<ListAnswer<TaskSubStatus>>({
          url: apiEndpoints.genPath('task.taskSubStatus'),
          query: { qvr_filters: terms.asQueryString(), limit, offset },
          token: true,
          preventShowError,
        }),
      );
      if (answer === 'dropped') return answer;
      const { count, results } = readList(answer);
      dispatch(caseMgmtActions.loadServiceTeamSubstatesSuccess(results, count));
      return { count, results };
    } catch (error) {
      dispatch(caseMgmtActions.loadServiceTeamSubstatesFail());
      throw error;
    }
  };
}

/** Behind what somebody has done: the client tells when it fails. */
function reloadSubstates(page: SubstatePage): Command<void> {
  return (dispatch) => {
    if (listOwners.substates === page.serviceTeamEID) {
      dispatch(fillSubstates(page, false)).catch(passOver);
    } else {
      // By now another team is open.
      dispatch(caseMgmtActions.loadServiceTeamSubstatesFail());
    }
  };
}

function putSubstate(
  substateID: number,
  data: Partial<TaskSubStatus>,
  preventShowError: boolean,
): Command<Promise<TaskSubStatus>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(caseMgmtActions.loadServiceTeamSubstatesStart());
    try {
      const url = apiEndpoints.genPath('task.taskSubStatus.instance', { substateID });
      const answer = await forChanges(APIcall).put<TaskSubStatus>({
        url,
        data,
        token: true,
        preventShowError,
      });
      const { substates } = getState().caseMgmt.serviceTeam;
      const known = () => substates.list.find(({ id }) => id === substateID);
      const substate = await readChanged(APIcall, answer, { known });
      dispatch(caseMgmtActions.updateSubstatesSuccess(substate));
      return substate;
    } catch (error) {
      dispatch(caseMgmtActions.loadServiceTeamSubstatesFail());
      throw error;
    }
  };
}
