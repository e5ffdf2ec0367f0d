import { ACTION_TYPES } from '#/core/actionTypes';
import type { TableRecord } from '../records';
import type { SnowConnectionStatus, SnowCredentials, SnowWorkflowMap } from './records';
import './snowLateRules';

/** The connected service desk, and how its categories go with ours. */
export const snowActions = {
  loadSnowCredentialsStart: () => ({ type: ACTION_TYPES.LOAD_SNOW_CREDENTIALS_START }),
  loadSnowCredentialsSuccess: (results: SnowCredentials) => ({
    type: ACTION_TYPES.LOAD_SNOW_CREDENTIALS_SUCESS,
    results,
  }),
  loadSnowCredentialsFail: (errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_SNOW_CREDENTIALS_FAIL,
    errorMsg,
  }),
  loadSnowConnectionStatusStart: () => ({ type: ACTION_TYPES.LOAD_SNOW_CONNECTION_STATUS_START }),
  /** An empty record as long as nobody has tested what is saved. */
  loadSnowConnectionStatusSuccess: (results: Partial<SnowConnectionStatus>) => ({
    type: ACTION_TYPES.LOAD_SNOW_CONNECTION_STATUS_SUCCESS,
    results,
  }),
  loadSnowConnectionStatusFail: (errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_SNOW_CONNECTION_STATUS_FAIL,
    errorMsg,
  }),
  loadServicenowWorkflowMapsStart: () => ({ type: ACTION_TYPES.LOAD_SNOW_WORKFLOW_MAP_START }),
  loadServicenowWorkflowMapsSuccess: (snWorkflowMap: readonly SnowWorkflowMap[]) => ({
    type: ACTION_TYPES.LOAD_SNOW_WORKFLOW_MAP_SUCCESS,
    snWorkflowMap,
  }),
  saveServicenowWorkflowMapSuccess: (snWorkflowMapInstance: SnowWorkflowMap) => ({
    type: ACTION_TYPES.SAVE_SNOW_WORKFLOW_MAP_SUCCESS,
    snWorkflowMapInstance,
  }),
  deleteServicenowWorkflowMapSuccess: (catalogCategoryId: number) => ({
    type: ACTION_TYPES.DELETE_SNOW_WORKFLOW_MAP_SUCCESS,
    catalogCategoryId,
  }),
  loadSnowCategoriesStart: () => ({ type: ACTION_TYPES.LOAD_SNOW_CATEGORIES_START }),
  loadSnowCategoriesSuccess: (categories: readonly TableRecord[]) => ({
    type: ACTION_TYPES.LOAD_SNOW_CATEGORIES_SUCCESS,
    categories,
  }),
};
