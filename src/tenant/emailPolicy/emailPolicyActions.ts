import { ACTION_TYPES } from '#/core/actionTypes';
import type { TenantDomain } from '../records';
import './emailPolicyLateRules';

export const emailPolicyActions = {
  getTestEmailStart: () => ({ type: ACTION_TYPES.GET_TEST_EMAIL_START }),
  getTestEmailSuccess: (result: string) => ({ type: ACTION_TYPES.GET_TEST_EMAIL_SUCCESS, result }),
  getTestEmailEnabledSuccess: (result: boolean) => ({
    type: ACTION_TYPES.GET_TEST_EMAIL_ENABLED_SUCCESS,
    result,
  }),
  getTestEmailFail: () => ({ type: ACTION_TYPES.GET_TEST_EMAIL_FAIL }),

  getAddressPoliciesStart: () => ({ type: ACTION_TYPES.GET_EMAIL_ADDRESS_POLICIES_START }),
  getAddressPoliciesSuccess: (id: number, addressRules: readonly string[]) => ({
    type: ACTION_TYPES.GET_EMAIL_ADDRESS_POLICIES_SUCCESS,
    id,
    addressRules,
  }),
  getAddressPoliciesFail: () => ({ type: ACTION_TYPES.GET_EMAIL_ADDRESS_POLICIES_FAIL }),

  updateAddressPolicyStart: () => ({ type: ACTION_TYPES.UPDATE_EMAIL_ADDRESS_POLICY_START }),
  updateAddressPolicySuccess: (addressRules: readonly string[]) => ({
    type: ACTION_TYPES.UPDATE_EMAIL_ADDRESS_POLICY_SUCCESS,
    addressRules,
  }),
  updateAddressPolicyFail: () => ({ type: ACTION_TYPES.UPDATE_EMAIL_ADDRESS_POLICY_FAIL }),

  getEmailDomainsStart: () => ({ type: ACTION_TYPES.GET_EMAIL_DOMAINS_START }),
  getEmailDomainsSuccess: (emailDomains: readonly TenantDomain[]) => ({
    type: ACTION_TYPES.GET_EMAIL_DOMAINS_SUCCESS,
    emailDomains,
  }),
  getEmailDomainsFail: () => ({ type: ACTION_TYPES.GET_EMAIL_DOMAINS_FAIL }),

  selectEmailDomainStart: () => ({ type: ACTION_TYPES.SELECT_EMAIL_DOMAIN_START }),
  selectEmailDomainSuccess: (emailDomains: readonly TenantDomain[]) => ({
    type: ACTION_TYPES.SELECT_EMAIL_DOMAIN_SUCCESS,
    emailDomains,
  }),
  selectEmailDomainFail: () => ({ type: ACTION_TYPES.SELECT_EMAIL_DOMAIN_FAIL }),

  addEmailDomainStart: () => ({ type: ACTION_TYPES.ADD_EMAIL_DOMAIN_START }),
  addEmailDomainSuccess: () => ({ type: ACTION_TYPES.ADD_EMAIL_DOMAIN_SUCCESS }),
  addEmailDomainFail: () => ({ type: ACTION_TYPES.ADD_EMAIL_DOMAIN_FAIL }),
};
