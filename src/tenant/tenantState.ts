import { tableReducer } from '#/core/store/tableReducer';
import type { Tenant, TenantLabel } from '#/core/tenant/records';
import type { TenantDomain, TenantImageRecord } from './records';
import type { tenantActions } from './tenantActions';

export interface TenantState {
  readonly entity: {
    /** What attachment pickers accept, each as ".ext", or the single entry "*". */
    readonly allowedExtensions: readonly string[];
    readonly domain: TenantDomain | null;
    readonly error: unknown;
    /** The company's role groups, each name under itself. */
    readonly groupPermissions: Readonly<Record<string, string>>;
    /** Shared by the loads of the record, of the extensions and of the role groups. */
    readonly isLoading: boolean;
    readonly value: Tenant | null;
  };
  readonly files: { readonly isLoading: boolean };
  /** Why the last change of company failed; empty when it didn't. */
  readonly formErrorMsg: unknown;
  readonly images: {
    readonly error: unknown;
    /** The image that is being removed. */
    readonly imageLoading: number | null;
    readonly isLoading: boolean;
    /** A load has ended, well or not. */
    readonly loaded: boolean;
    readonly values: readonly TenantImageRecord[];
  };
  readonly localization: {
    readonly isLoading: boolean;
    readonly list: readonly TenantLabel[];
    readonly loaded: boolean;
  };
  readonly updateTenant: SaveStatus;
  readonly uploadTenantImage: SaveStatus;
}

interface SaveStatus {
  readonly error: unknown;
  readonly isLoading: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly tenant: TenantState;
  }
}

const IDLE: SaveStatus = { error: null, isLoading: false };

const INITIAL: TenantState = {
  entity: {
    allowedExtensions: [],
    domain: null,
    error: null,
    groupPermissions: {},
    isLoading: false,
    value: null,
  },
  files: { isLoading: false },
  formErrorMsg: '',
  images: { error: null, imageLoading: null, isLoading: false, loaded: false, values: [] },
  localization: { isLoading: false, list: [], loaded: false },
  updateTenant: IDLE,
  uploadTenantImage: IDLE,
};

export const tenantReducer = tableReducer<TenantState, typeof tenantActions>(INITIAL, {
  CLEAR_TENANT: () => INITIAL,

  GET_TENANT_START: (state) => {
    Object.assign(state.entity, { value: null, error: null, isLoading: true });
  },
  GET_TENANT_SUCCESS: (state, { tenant }) => {
    Object.assign(state.entity, { value: tenant, error: null, isLoading: false });
    state.formErrorMsg = '';
  },
  GET_TENANT_FAIL: (state, { error }) => ({
    ...state,
    entity: { ...INITIAL.entity, error },
  }),
  CHANGE_TENANT_NOT_FOUND: (state, { errorMsg }) => {
    state.formErrorMsg = errorMsg;
    state.entity.isLoading = false;
  },

  GET_TENANT_DOMAIN_START: (state) => {
    state.entity.domain = null;
  },
  // A loaded record goes, too: it may belong to another host.
  GET_TENANT_DOMAIN_SUCCESS: (state, { domain }) => ({
    ...state,
    entity: { ...INITIAL.entity, domain },
    formErrorMsg: '',
  }),
  GET_TENANT_DOMAIN_FAIL: (state, { error }) => ({
    ...state,
    entity: { ...INITIAL.entity, error },
  }),

  LOAD_ALLOWED_EXTENSION_START: startEntityLoad,
  LOAD_ALLOWED_EXTENSION_FAIL: endEntityLoad,
  LOAD_ALLOWED_EXTENSION_SUCCESS: (state, { value }) => {
    state.entity.isLoading = false;
    state.entity.allowedExtensions = readExtensions(value);
  },
  ADD_TENANT_USERS_GROUP_START: startEntityLoad,
  ADD_TENANT_USERS_GROUP_FAIL: endEntityLoad,
  ADD_TENANT_USERS_GROUP_SUCCESS: (state, { groups }) => {
    state.entity.isLoading = false;
    state.entity.groupPermissions = groups;
  },

  GET_TENANT_IMAGES_START: (state, { keepCurrentImages }) => ({
    ...state,
    images: { ...(keepCurrentImages ? state.images : INITIAL.images), isLoading: true },
  }),
  GET_TENANT_IMAGES_SUCCESS: (state, action) => ({
    ...state,
    images: { ...INITIAL.images, loaded: true, values: action.tenantImages },
  }),
  GET_TENANT_IMAGES_FAIL: (state, { error }) => ({
    ...state,
    images: { ...INITIAL.images, loaded: true, error },
  }),
  GET_TENANT_ONE_IMAGE_SUCCESS: (state, { tenantImage, imgType }) => {
    if (!tenantImage) return;
    const index = state.images.values.findIndex(({ type }) => type === imgType);
    if (index >= 0) {
      state.images.values[index] = tenantImage;
      return;
    }
    state.images.values.push(tenantImage);
    state.uploadTenantImage = IDLE;
  },
  REMOVE_TENANT_IMAGES_START: (state, action) => {
    state.images.imageLoading = action.imageID;
  },
  REMOVE_TENANT_IMAGES_SUCCESS: (state, action) => {
    state.images.imageLoading = null;
    state.images.values = state.images.values.filter(({ id }) => id !== action.imageID);
  },
  REMOVE_TENANT_IMAGES_FAIL: (state) => {
    state.images.imageLoading = null;
  },
  UPLOAD_TENANT_IMAGE_START: (state) => {
    state.uploadTenantImage = { ...IDLE, isLoading: true };
  },
  UPLOAD_TENANT_IMAGE_SUCCESS: (state, action) => {
    state.images.values = [...action.tenantImages];
    state.uploadTenantImage = IDLE;
  },
  UPLOAD_TENANT_IMAGE_FAIL: (state, { error }) => {
    state.uploadTenantImage = { ...IDLE, error };
  },

  UPDATE_TENANT_START: (state) => {
    state.updateTenant = { ...IDLE, isLoading: true };
  },
  UPDATE_TENANT_SUCCESS: (state, { updatedTenant }) => ({
    ...state,
    entity: { ...state.entity, value: updatedTenant },
    updateTenant: IDLE,
  }),
  UPDATE_TENANT_FAIL: (state, { error }) => {
    state.updateTenant = { ...IDLE, error };
  },

  GET_TENANT_CONFIG_LABEL_START: startLabels,
  GET_TENANT_CONFIG_LABEL_FAIL: (state) => {
    Object.assign(state.localization, { loaded: true, isLoading: false });
  },
  GET_TENANT_CONFIG_LABEL_SUCCESS: (state, { data }) => {
    state.localization.list.push(...data);
    Object.assign(state.localization, { loaded: true, isLoading: false });
  },
  SET_TENANT_CONFIG_LABEL_START: startLabels,
  SET_TENANT_CONFIG_LABEL_SUCCESS: endLabels,
  SET_TENANT_CONFIG_LABEL_FAIL: endLabels,
  SET_TENANT_CONFIG_ONE_LABEL_SUCCESS: (state, { data }) => {
    const { list } = state.localization;
    const index = list.findIndex(({ key }) => key === data.key);
    list[index < 0 ? list.length : index] = data;
  },
  DELETE_TENANT_CONFIG_LABEL_SUCCESS: (state, action) => {
    state.localization.list = state.localization.list.filter(({ key }) => key !== action.key);
  },

  UPLOAD_TENANT_FILE_START: (state) => {
    state.files.isLoading = true;
  },
  UPLOAD_TENANT_FILE_SUCCESS: endFile,
  UPLOAD_TENANT_FILE_FAIL: endFile,
});

type Draft = { entity: { isLoading: boolean }; localization: { isLoading: boolean } };

function startEntityLoad(state: Draft) {
  state.entity.isLoading = true;
}

function endEntityLoad(state: Draft) {
  state.entity.isLoading = false;
}

function startLabels(state: Draft) {
  state.localization.isLoading = true;
}

function endLabels(state: Draft) {
  state.localization.isLoading = false;
}

function endFile(state: { files: { isLoading: boolean } }) {
  state.files.isLoading = false;
}

function readExtensions(text: string): string[] {
  if (text.includes('*')) return ['*'];
  return text.split(',').map((extension) => `.${extension.replace(' ', '')}`);
}
