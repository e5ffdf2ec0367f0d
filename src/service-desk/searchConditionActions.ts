import { ACTION_TYPES } from '#/core/actionTypes';
import type { TellwynSearchCondition } from './records';
import './searchConditionLateRules';

/** When agents of a department have to ask the virtual agent first. */
export const tellwynSearchConditionActions = {
  createConditionStart: () => ({ type: ACTION_TYPES.CREATE_TELLWYN_SEARCH_CONDITION_START }),
  createConditionSuccess: (condition: TellwynSearchCondition, prepend: boolean) => ({
    type: ACTION_TYPES.CREATE_TELLWYN_SEARCH_CONDITION_SUCCESS,
    condition,
    prepend,
  }),
  createConditionError: () => ({ type: ACTION_TYPES.CREATE_TELLWYN_SEARCH_CONDITION_ERROR }),
  loadConditionsStart: () => ({ type: ACTION_TYPES.LOAD_TELLWYN_SEARCH_CONDITIONS_START }),
  loadConditionsSuccess: (
    results: readonly TellwynSearchCondition[],
    serviceDepartmentEID: string,
  ) => ({
    type: ACTION_TYPES.LOAD_TELLWYN_SEARCH_CONDITIONS_SUCCESS,
    results,
    serviceDepartmentEID,
  }),
  loadConditionsError: () => ({ type: ACTION_TYPES.LOAD_TELLWYN_SEARCH_CONDITIONS_ERROR }),
  swapConditionsSuccess: (eid1: string, eid2: string) => ({
    type: ACTION_TYPES.SWAP_TELLWYN_SEARCH_CONDITIONS_SUCCESS,
    eid1,
    eid2,
  }),
  toggleConditionSuccess: (condition: TellwynSearchCondition) => ({
    type: ACTION_TYPES.TOGGLE_TELLWYN_SEARCH_CONDITION_SUCCESS,
    condition,
  }),
  updateConditionStart: () => ({ type: ACTION_TYPES.UPDATE_TELLWYN_SEARCH_CONDITION_START }),
  updateConditionSuccess: (condition: TellwynSearchCondition) => ({
    type: ACTION_TYPES.UPDATE_TELLWYN_SEARCH_CONDITION_SUCCESS,
    condition,
  }),
  updateConditionError: () => ({ type: ACTION_TYPES.UPDATE_TELLWYN_SEARCH_CONDITION_ERROR }),
};
