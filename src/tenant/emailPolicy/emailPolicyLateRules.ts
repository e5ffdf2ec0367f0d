import { emailPoliciesReducer } from '../emailPoliciesState';
import type { emailPolicyActions } from './emailPolicyActions';

const IDLE = { failed: false, isLoading: false };
const LOADING = { failed: false, isLoading: true };
const FAILED = { failed: true, isLoading: false };

emailPoliciesReducer.add<typeof emailPolicyActions>({
  GET_TEST_EMAIL_START: ({ testEmail }) => {
    testEmail.isLoading = true;
  },
  GET_TEST_EMAIL_SUCCESS: ({ testEmail }, { result }) => {
    testEmail.testEmail = result;
    testEmail.isLoading = false;
  },
  GET_TEST_EMAIL_ENABLED_SUCCESS: ({ testEmail }, { result }) => {
    testEmail.isTestEmailEnabled = result;
    testEmail.isLoading = false;
  },
  GET_TEST_EMAIL_FAIL: ({ testEmail }) => {
    testEmail.isLoading = false;
  },

  GET_EMAIL_ADDRESS_POLICIES_START: (state) => {
    state.addressPolicies = { ...LOADING, id: null, rules: null };
  },
  GET_EMAIL_ADDRESS_POLICIES_SUCCESS: (state, { id, addressRules }) => {
    state.addressPolicies = { ...IDLE, id, rules: [...addressRules] };
  },
  GET_EMAIL_ADDRESS_POLICIES_FAIL: (state) => {
    state.addressPolicies = { ...FAILED, id: null, rules: null };
  },

  UPDATE_EMAIL_ADDRESS_POLICY_START: (state) => {
    state.updateAddressPolicy = LOADING;
  },
  UPDATE_EMAIL_ADDRESS_POLICY_SUCCESS: (state, { addressRules }) => {
    state.updateAddressPolicy = IDLE;
    state.addressPolicies.rules = [...addressRules];
  },
  UPDATE_EMAIL_ADDRESS_POLICY_FAIL: (state) => {
    state.updateAddressPolicy = FAILED;
  },

  GET_EMAIL_DOMAINS_START: (state) => {
    state.emailDomains = { ...LOADING, values: null };
  },
  GET_EMAIL_DOMAINS_SUCCESS: (state, { emailDomains }) => {
    state.emailDomains = { ...IDLE, values: [...emailDomains] };
  },
  GET_EMAIL_DOMAINS_FAIL: (state) => {
    state.emailDomains = { ...FAILED, values: null };
  },

  SELECT_EMAIL_DOMAIN_START: (state) => {
    state.selectEmailDomain = LOADING;
  },
  SELECT_EMAIL_DOMAIN_SUCCESS: (state, { emailDomains }) => {
    state.selectEmailDomain = IDLE;
    state.emailDomains.values = [...emailDomains];
  },
  SELECT_EMAIL_DOMAIN_FAIL: (state) => {
    state.selectEmailDomain = FAILED;
  },

  ADD_EMAIL_DOMAIN_START: (state) => {
    state.addEmailDomain = LOADING;
  },
  ADD_EMAIL_DOMAIN_SUCCESS: (state) => {
    state.addEmailDomain = IDLE;
  },
  ADD_EMAIL_DOMAIN_FAIL: (state) => {
    state.addEmailDomain = FAILED;
  },
});
