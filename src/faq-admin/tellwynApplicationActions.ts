import { ACTION_TYPES } from '#/core/actionTypes';
import type { TellwynApplication } from './records';

interface TenantSetting {
  readonly key: string;
  readonly type: string;
  readonly value: string;
}

/** For topics, which the slice `tellwyn` keeps. */
export const tellwynApplicationActions = {
  loadApplicationsStart: () => ({ type: ACTION_TYPES.LOAD_TELLWYN_APPLICATIONS_WORKING }),
  loadApplicationsSuccess: (count: number, results: readonly TellwynApplication[]) => ({
    type: ACTION_TYPES.LOAD_TELLWYN_APPLICATIONS_SUCCESS,
    payload: { count, results },
  }),
  /** With the failure in words for people. */
  loadApplicationsFailure: (payload: string) => ({
    type: ACTION_TYPES.LOAD_TELLWYN_APPLICATIONS_FAILURE,
    payload,
  }),

  loadSingleApplicationStart: () => ({ type: ACTION_TYPES.TELLWYN_SINGLE_APPLICATION_START }),
  loadSingleApplicationSuccess: (application: TellwynApplication) => ({
    type: ACTION_TYPES.TELLWYN_SINGLE_APPLICATION_SUCCESS,
    application,
  }),
  loadSingleApplicationFailure: (err: unknown) => ({
    type: ACTION_TYPES.TELLWYN_SINGLE_APPLICATION_FAILURE,
    err,
  }),

  /** Its assignee or its override is being changed. */
  loadOverrideApplicationStart: () => ({ type: ACTION_TYPES.TELLWYN_OVERRIDE_APPLICATION_START }),
  loadOverrideApplicationSuccess: (application: TellwynApplication) => ({
    type: ACTION_TYPES.TELLWYN_OVERRIDE_APPLICATION_SUCCESS,
    application,
  }),
  loadOverrideApplicationFailure: (err: unknown) => ({
    type: ACTION_TYPES.TELLWYN_OVERRIDE_APPLICATION_FAILURE,
    err,
  }),

  getSubProductionConfigurationStart: () => ({
    type: ACTION_TYPES.GET_TENANT_SUB_PRODUCTION_CONFIGURATION_START,
  }),
  getSubProductionConfigurationSuccess: (payload: TenantSetting) => ({
    type: ACTION_TYPES.GET_TENANT_SUB_PRODUCTION_CONFIGURATION_SUCCESS,
    payload,
  }),
  getSubProductionConfigurationFail: () => ({
    type: ACTION_TYPES.GET_TENANT_SUB_PRODUCTION_CONFIGURATION_FAIL,
  }),
};
