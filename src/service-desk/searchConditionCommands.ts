import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { createDeskRecord } from './createDeskRecord';
import { deskLoads, listOwners } from './deskLoads';
import type { TellwynSearchCondition } from './records';
import { tellwynSearchConditionActions } from './searchConditionActions';

export type NewCondition = Omit<TellwynSearchCondition, 'id' | 'eid' | 'is_active'>;

const MOST_CONDITIONS = 100;

/**
 * When agents of a department have to ask the virtual agent first. The list and the form tell of a failure themselves;
 * that of a switch, a move or a deletion is told by the client.
 */
export const tellwynSearchConditionThunks = {
  loadConditions: (
    departmentEid: string,
  ): Command<Promise<readonly TellwynSearchCondition[] | 'dropped'>> =>
    fillConditions(departmentEid, true),

  createCondition:
    (condition: NewCondition, prepend = true): Command<Promise<TellwynSearchCondition>> =>
    async (dispatch) => {
      dispatch(tellwynSearchConditionActions.createConditionStart());
      try {
        const created = await dispatch(
          // Two that agree in all else are the same, wherever they stand.
          createDeskRecord<TellwynSearchCondition>('qvrCaseMgmt.conditions', condition, [
            'order_at_bottom',
            'order_of_execution',
          ]),
        );
        dispatch(
          listOwners.conditions === condition.service_department
            ? tellwynSearchConditionActions.createConditionSuccess(created, prepend)
            : // By now another department is open.
              tellwynSearchConditionActions.createConditionError(),
        );
        return created;
      } catch (error) {
        dispatch(tellwynSearchConditionActions.createConditionError());
        throw error;
      }
    },

  updateCondition:
    (condition: TellwynSearchCondition): Command<Promise<TellwynSearchCondition>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tellwynSearchConditionActions.updateConditionStart());
      try {
        const answer = await forChanges(APIcall).put<TellwynSearchCondition>({
          url: genConditionUrl(condition.id),
          data: condition,
          token: true,
          preventShowError: true,
        });
        const saved = await readChanged(APIcall, answer);
        dispatch(tellwynSearchConditionActions.updateConditionSuccess(saved));
        return saved;
      } catch (error) {
        dispatch(tellwynSearchConditionActions.updateConditionError());
        throw error;
      }
    },

  toggleCondition:
    (conditionID: number, is_active = false): Command<Promise<TellwynSearchCondition>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = genConditionUrl(conditionID);
      const answer = await forChanges(APIcall).patch<TellwynSearchCondition>({
        url,
        data: { is_active },
        token: true,
      });
      const { list } = getState().caseMgmt.tellwynSearchConditions;
      const known = () => list.find(({ id }) => id === conditionID);
      const condition = await readChanged(APIcall, answer, { known });
      dispatch(tellwynSearchConditionActions.toggleConditionSuccess(condition));
      return condition;
    },

  /** The others move up: their numbers come from the server. */
  deleteCondition:
    (conditionID: number, departmentEid: string): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      await forChanges(APIcall).del({ url: genConditionUrl(conditionID), token: true });
      if (listOwners.conditions !== departmentEid) return;
      const { list } = getState().caseMgmt.tellwynSearchConditions;
      const rest = list.filter(({ id }) => id !== conditionID);
      dispatch(tellwynSearchConditionActions.loadConditionsSuccess(rest, departmentEid));
      dispatch(fillConditions(departmentEid, false)).catch(passOver);
    },

  swapCondition:
    (eid1: string, eid2: string): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.conditions.swap');
      await forChanges(APIcall).post({ url, data: { eid1, eid2 }, token: true });
      dispatch(tellwynSearchConditionActions.swapConditionsSuccess(eid1, eid2));
    },
};

function genConditionUrl(conditionID: number): string {
  if (typeof conditionID !== 'number') throw new Error('A condition ID must be provided');
  return apiEndpoints.genPath('qvrCaseMgmt.conditions.instance', { conditionID });
}

function fillConditions(
  departmentEid: string,
  preventShowError: boolean,
): Command<Promise<readonly TellwynSearchCondition[] | 'dropped'>> {
  return async (dispatch, _getState, { APIcall }) => {
    const terms = new FilterQueryBuilder().equalTo('service_department', departmentEid);
    listOwners.conditions = departmentEid;
    dispatch(tellwynSearchConditionActions.loadConditionsStart());
    try {
      const answer = await deskLoads.conditions.begin(
        APIcall.get<ListAnswer<TellwynSearchCondition>>({
          url: apiEndpoints.genPath('qvrCaseMgmt.conditions'),
          query: {
            order_by: 'order_of_execution',
            qvr_filters: terms.asQueryString(),
            limit: MOST_CONDITIONS,
          },
          token: true,
          preventShowError,
        }),
      );
      if (answer === 'dropped') return answer;
      const { results } = readList(answer);
      dispatch(tellwynSearchConditionActions.loadConditionsSuccess(results, departmentEid));
      return results;
    } catch (error) {
      dispatch(tellwynSearchConditionActions.loadConditionsError());
      throw error;
    }
  };
}
