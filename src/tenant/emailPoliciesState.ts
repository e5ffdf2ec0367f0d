import { tableReducer } from '#/core/store/tableReducer';
import type { TenantDomain } from './records';

interface CallStatus {
  readonly failed: boolean;
  readonly isLoading: boolean;
}

/** How the company's e-mail addresses are made, and where test mail goes. */
export interface EmailPoliciesState {
  readonly addEmailDomain: CallStatus;
  readonly addressPolicies: CallStatus & {
    readonly id: number | null;
    readonly rules: readonly string[] | null;
  };
  readonly emailDomains: CallStatus & { readonly values: readonly TenantDomain[] | null };
  readonly selectEmailDomain: CallStatus;
  readonly testEmail: {
    readonly isLoading: boolean;
    readonly isTestEmailEnabled: boolean;
    readonly testEmail: string;
  };
  readonly updateAddressPolicy: CallStatus;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly emailPolicies: EmailPoliciesState;
  }
}

const IDLE: CallStatus = { failed: false, isLoading: false };

const INITIAL: EmailPoliciesState = {
  addEmailDomain: IDLE,
  addressPolicies: { ...IDLE, id: null, rules: null },
  emailDomains: { ...IDLE, values: null },
  selectEmailDomain: IDLE,
  testEmail: { isLoading: false, isTestEmailEnabled: false, testEmail: '' },
  updateAddressPolicy: IDLE,
};

export const emailPoliciesReducer = tableReducer<EmailPoliciesState>(INITIAL, {});
