import { always, put } from '../changeIntegration';
import { integrationReducer } from '../integrationState';
import { mergeTableRecords } from '../mergeTableRecords';
import { putById } from '../putById';
import type { snowActions } from './snowActions';

integrationReducer.add<typeof snowActions>({
  LOAD_SNOW_CREDENTIALS_START: always({ isLoadingSnowCredentials: true }),
  LOAD_SNOW_CREDENTIALS_SUCESS: (state, { results }) =>
    put(state, { snowCredentials: results, isLoadingSnowCredentials: false }),
  LOAD_SNOW_CREDENTIALS_FAIL: always({ isLoadingSnowCredentials: false }),
  LOAD_SNOW_CONNECTION_STATUS_START: always({ isLoadingSnowConnectionStatus: true }),
  LOAD_SNOW_CONNECTION_STATUS_SUCCESS: (state, { results }) =>
    put(state, { snowConnectionStatus: results, isLoadingSnowConnectionStatus: false }),
  LOAD_SNOW_CONNECTION_STATUS_FAIL: always({ isLoadingSnowConnectionStatus: false }),
  LOAD_SNOW_WORKFLOW_MAP_START: always({ isLoadingWorkflowMap: true }),
  LOAD_SNOW_WORKFLOW_MAP_SUCCESS: (state, { snWorkflowMap }) =>
    put(state, { snWorkflowMap, isLoadingWorkflowMap: false }),
  SAVE_SNOW_WORKFLOW_MAP_SUCCESS: (state, { snWorkflowMapInstance }) =>
    put(state, { snWorkflowMap: putById(state.snWorkflowMap, snWorkflowMapInstance) }),
  DELETE_SNOW_WORKFLOW_MAP_SUCCESS: ({ snWorkflowMap: maps }, { catalogCategoryId }) => {
    const place = maps.findIndex((map) => map.catalog_category === catalogCategoryId);
    if (place >= 0) maps.splice(place, 1);
  },
  LOAD_SNOW_CATEGORIES_START: always({ isLoadingSnCategories: true }),
  LOAD_SNOW_CATEGORIES_SUCCESS: (state, { categories }) =>
    put(state, {
      snCategories: mergeTableRecords(state.snCategories, categories),
      isLoadingSnCategories: false,
    }),
});
