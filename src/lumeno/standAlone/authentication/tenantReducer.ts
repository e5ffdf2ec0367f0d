import { KIT_DEFAULT_TENANT, type KitMessage, type KitTenant } from './records';

export interface TenantState {
  /** The address of the company's server; null while nobody has named the company. */
  readonly baseURL: string | null;
  /** Until something has changed for the first time. */
  readonly firstRender: boolean;
  readonly message: KitMessage;
  readonly status: 'NO_TENANT' | 'READY' | 'ERROR';
  readonly tenant: KitTenant;
  /** Whether `tenant` only stands in for one that isn't loaded. */
  readonly isDefault: boolean;
}

type TenantAction =
  | { readonly type: 'FETCH_TENANT_SUCCESS'; readonly payload: KitTenant }
  | { readonly type: 'SET_BASE_URL'; readonly payload: string }
  | { readonly type: 'UNSET_BASE_URL'; readonly payload?: KitMessage };

const NO_TENANT = {
  baseURL: null,
  firstRender: false,
  message: null,
  status: 'NO_TENANT',
  tenant: KIT_DEFAULT_TENANT,
  isDefault: true,
} as const satisfies TenantState;

export function createTenantState(baseURL: string | null): TenantState {
  return { ...NO_TENANT, baseURL, firstRender: true, message: 'console.kit.name_company' };
}

export function tenantReducer(state: TenantState, action: TenantAction): TenantState {
  switch (action.type) {
    case 'FETCH_TENANT_SUCCESS':
      return {
        ...NO_TENANT,
        baseURL: state.baseURL,
        status: 'READY',
        tenant: action.payload,
        isDefault: false,
      };
    case 'SET_BASE_URL':
      return { ...NO_TENANT, baseURL: action.payload, message: 'console.kit.connecting' };
    case 'UNSET_BASE_URL':
      return action.payload
        ? { ...NO_TENANT, message: action.payload, status: 'ERROR' }
        : NO_TENANT;
    default:
      return NO_TENANT;
  }
}
