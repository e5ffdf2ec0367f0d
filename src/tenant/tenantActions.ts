import { ACTION_TYPES } from '#/core/actionTypes';
import type { Tenant, TenantLabel } from '#/core/tenant/records';
import type { TenantDomain, TenantImageRecord } from './records';

export const tenantActions = {
  getTenantStart: () => ({ type: ACTION_TYPES.GET_TENANT_START }),
  getTenantSuccess: (tenant: Tenant) => ({ type: ACTION_TYPES.GET_TENANT_SUCCESS, tenant }),
  getTenantFail: (error: unknown) => ({ type: ACTION_TYPES.GET_TENANT_FAIL, error }),

  getTenantDomainStart: () => ({ type: ACTION_TYPES.GET_TENANT_DOMAIN_START }),
  getTenantDomainSuccess: (domain: TenantDomain) => ({
    type: ACTION_TYPES.GET_TENANT_DOMAIN_SUCCESS,
    domain,
  }),
  getTenantDomainFail: (error: unknown) => ({ type: ACTION_TYPES.GET_TENANT_DOMAIN_FAIL, error }),

  getTenantImagesStart: (keepCurrentImages = false) => ({
    type: ACTION_TYPES.GET_TENANT_IMAGES_START,
    keepCurrentImages,
  }),
  getTenantImagesSuccess: (
    tenantImages: readonly TenantImageRecord[],
    timestamp: number = Date.now(),
  ) => ({ type: ACTION_TYPES.GET_TENANT_IMAGES_SUCCESS, tenantImages, timestamp }),
  getTenantImagesFail: (error: unknown) => ({ type: ACTION_TYPES.GET_TENANT_IMAGES_FAIL, error }),

  getTenantOneImageStart: (imgType: string) => ({
    type: ACTION_TYPES.GET_TENANT_ONE_IMAGE_START,
    imgType,
  }),
  /** Without an image: the company has none of this type. */
  getTenantOneImageSuccess: (
    tenantImage: TenantImageRecord | undefined,
    imgType: string,
    timestamp: number = Date.now(),
  ) => ({ type: ACTION_TYPES.GET_TENANT_ONE_IMAGE_SUCCESS, imgType, tenantImage, timestamp }),
  getTenantOneImageFail: (error: unknown, imgType: string) => ({
    type: ACTION_TYPES.GET_TENANT_ONE_IMAGE_FAIL,
    error,
    imgType,
  }),

  removeTenantImagesStart: (imageID: number) => ({
    type: ACTION_TYPES.REMOVE_TENANT_IMAGES_START,
    imageID,
  }),
  removeTenantImagesSuccess: (imageID: number) => ({
    type: ACTION_TYPES.REMOVE_TENANT_IMAGES_SUCCESS,
    imageID,
  }),
  removeTenantImagesFail: () => ({ type: ACTION_TYPES.REMOVE_TENANT_IMAGES_FAIL }),

  updateTenantStart: () => ({ type: ACTION_TYPES.UPDATE_TENANT_START }),
  updateTenantSuccess: (updatedTenant: Tenant) => ({
    type: ACTION_TYPES.UPDATE_TENANT_SUCCESS,
    updatedTenant,
  }),
  updateTenantFail: (error: unknown) => ({ type: ACTION_TYPES.UPDATE_TENANT_FAIL, error }),

  uploadTenantImageStart: () => ({ type: ACTION_TYPES.UPLOAD_TENANT_IMAGE_START }),
  /** Takes the whole list as it is after the upload. */
  uploadTenantImageSuccess: (tenantImages: readonly TenantImageRecord[]) => ({
    type: ACTION_TYPES.UPLOAD_TENANT_IMAGE_SUCCESS,
    tenantImages,
  }),
  uploadTenantImageFail: (error: unknown) => ({
    type: ACTION_TYPES.UPLOAD_TENANT_IMAGE_FAIL,
    error,
  }),

  changeTenantNotFound: (errorMsg: unknown) => ({
    type: ACTION_TYPES.CHANGE_TENANT_NOT_FOUND,
    errorMsg,
  }),
  clearTenant: () => ({ type: ACTION_TYPES.CLEAR_TENANT }),

  loadLabelConfigurationStart: () => ({ type: ACTION_TYPES.GET_TENANT_CONFIG_LABEL_START }),
  loadLabelConfigurationFail: () => ({ type: ACTION_TYPES.GET_TENANT_CONFIG_LABEL_FAIL }),
  loadLabelConfigurationSuccess: (data: readonly TenantLabel[]) => ({
    type: ACTION_TYPES.GET_TENANT_CONFIG_LABEL_SUCCESS,
    data,
  }),
  setTenantLabelConfigStart: () => ({ type: ACTION_TYPES.SET_TENANT_CONFIG_LABEL_START }),
  setTenantLabelConfigFail: () => ({ type: ACTION_TYPES.SET_TENANT_CONFIG_LABEL_FAIL }),
  setTenantLabelConfigSuccess: () => ({ type: ACTION_TYPES.SET_TENANT_CONFIG_LABEL_SUCCESS }),
  setTenantOneLabelConfigSuccess: (data: TenantLabel) => ({
    type: ACTION_TYPES.SET_TENANT_CONFIG_ONE_LABEL_SUCCESS,
    data,
  }),
  deleteTenantOneLabelConfigSuccess: (key: string) => ({
    type: ACTION_TYPES.DELETE_TENANT_CONFIG_LABEL_SUCCESS,
    key,
  }),

  uploadFileStart: () => ({ type: ACTION_TYPES.UPLOAD_TENANT_FILE_START }),
  uploadFileFail: () => ({ type: ACTION_TYPES.UPLOAD_TENANT_FILE_FAIL }),
  uploadFileSuccess: () => ({ type: ACTION_TYPES.UPLOAD_TENANT_FILE_SUCCESS }),

  loadAllowedExtensionStart: () => ({ type: ACTION_TYPES.LOAD_ALLOWED_EXTENSION_START }),
  loadAllowedExtensionFail: () => ({ type: ACTION_TYPES.LOAD_ALLOWED_EXTENSION_FAIL }),
  /** Takes the extensions as one text, separated by commas. */
  loadAllowedExtensionSuccess: (value: string) => ({
    type: ACTION_TYPES.LOAD_ALLOWED_EXTENSION_SUCCESS,
    value,
  }),

  loadUserGroupsStart: () => ({ type: ACTION_TYPES.ADD_TENANT_USERS_GROUP_START }),
  loadUserGroupsFail: () => ({ type: ACTION_TYPES.ADD_TENANT_USERS_GROUP_FAIL }),
  loadUserGroupsSuccess: (groups: Readonly<Record<string, string>>) => ({
    type: ACTION_TYPES.ADD_TENANT_USERS_GROUP_SUCCESS,
    groups,
  }),
};
