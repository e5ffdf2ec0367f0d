import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { fitShape } from '#/core/utilities/fitShape';
import { isConfigOn } from '../isConfigOn';
import type { TenantConfigValue, TenantDomain } from '../records';
import { mergeLists } from '../saving/mergeLists';
import { emailPolicyActions } from './emailPolicyActions';

interface AddressPolicy {
  readonly id: number;
  readonly address_rules: readonly string[];
}

/**
 * How the company's e-mail addresses are made. Loads that fail are told by the page, which finds them in the slice; so
 * are a new domain and the test address that could not be stored. Of all else people hear from the client.
 */
export const emailPolicyThunks = {
  /** A company without rules gets its record here. */
  getPolicy:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailPolicyActions.getAddressPoliciesStart());
      try {
        // Whoever comes back to the page meanwhile must not make a second record.
        const policy = await joinRunning('address policy', () => openPolicy(APIcall));
        dispatch(emailPolicyActions.getAddressPoliciesSuccess(policy.id, readRules(policy)));
      } catch (error) {
        dispatch(emailPolicyActions.getAddressPoliciesFail());
        passOver(error);
      }
    },

  updatePolicy:
    (addressRules: readonly string[]): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { id, rules } = getState().emailPolicies.addressPolicies;
      if (id === null || !rules) throw new Error('No rules are loaded.');
      dispatch(emailPolicyActions.updateAddressPolicyStart());
      try {
        const stored = await openPolicy(APIcall).then(readRules, () => rules);
        const data = { address_rules: mergeLists(addressRules, rules, stored) };
        const answer = await forChanges(APIcall).put<AddressPolicy>({
          url: apiEndpoints.genPath('qvrUser.emailAddressPolicies.instance', { policyID: id }),
          data,
          token: true,
        });
        const saved = await readChanged(APIcall, answer, { key: 'address_rules' });
        dispatch(emailPolicyActions.updateAddressPolicySuccess(readRules(saved)));
      } catch (error) {
        dispatch(emailPolicyActions.updateAddressPolicyFail());
        throw error;
      }
    },

  getDomains:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailPolicyActions.getEmailDomainsStart());
      try {
        const domains = await fetchTenantDomains(APIcall, { preventShowError: true });
        if (domains !== 'dropped') dispatch(emailPolicyActions.getEmailDomainsSuccess(domains));
      } catch (error) {
        dispatch(emailPolicyActions.getEmailDomainsFail());
        passOver(error);
      }
    },

  /** Which domain is used afterwards is up to the server. */
  selectDomain:
    (domainID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailPolicyActions.selectEmailDomainStart());
      try {
        await forChanges(APIcall).patch({
          url: apiEndpoints.genPath('qvrTenant.domain.instance', { domainID }),
          data: { is_primary_for_email: true },
          token: true,
        });
        const domains = await fetchTenantDomains(forExtras(APIcall));
        if (domains !== 'dropped') dispatch(emailPolicyActions.selectEmailDomainSuccess(domains));
      } catch (error) {
        dispatch(emailPolicyActions.selectEmailDomainFail());
        passOver(error);
      }
    },

  addDomain:
    (domain: string): Command<Promise<TenantDomain>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(emailPolicyActions.addEmailDomainStart());
      try {
        const url = apiEndpoints.genPath('qvrTenant.domain');
        const data = {
          domain,
          is_primary: true,
          is_primary_for_email: true,
          tenant: getTenantRecord(getState())?.url,
        };
        const added = await createOnce({
          url,
          // No other one has its name.
          data: { domain },
          create: async () =>
            readRecord(
              await forChanges(APIcall).post<TenantDomain>({
                url,
                data,
                token: true,
                preventShowError: true,
              }),
            ),
          find: async (isOurs) => {
            const domains = await fetchTenantDomains(APIcall, { preventShowError: true });
            return domains === 'dropped' ? undefined : domains.find(isOurs);
          },
        });
        dispatch(emailPolicyActions.addEmailDomainSuccess());
        return added;
      } catch (error) {
        dispatch(emailPolicyActions.addEmailDomainFail());
        throw error;
      }
    },

  getTestEmail: () => readTestEmail('testEmailAddressVal'),
  getTestEmailEnabled: () => readTestEmail('testEmailEnabled'),
  setTestEmail: (address: string) => storeTestEmail('testEmailAddressVal', address),
  setTestEmailEnabled: (isOn: boolean) => storeTestEmail('testEmailEnabled', isOn),
};

async function openPolicy(APIcall: ApiClient): Promise<AddressPolicy> {
  const call = {
    url: apiEndpoints.genPath('qvrUser.emailAddressPolicies'),
    token: true,
    preventShowError: true,
  };
  const [policy] = (await fetchList<AddressPolicy>(APIcall, call)).results;
  return (
    policy ??
    readRecord(
      await forChanges(APIcall).post<AddressPolicy>({ ...call, data: { address_rules: [] } }),
    )
  );
}

function readRules(policy: AddressPolicy): readonly string[] {
  return fitShape(policy.address_rules, ['text']) ?? [];
}

function fetchTenantDomains(
  APIcall: Pick<ApiClient, 'get'>,
  options: { preventShowError?: boolean } = {},
) {
  const url = apiEndpoints.genPath('qvrTenant.domain');
  return fetchWholeList<TenantDomain>(APIcall, { ...options, url, token: true });
}

/** Where outgoing mail goes while somebody tries things out, and whether it does. */
type TestEmailKey = 'testEmailAddressVal' | 'testEmailEnabled';

const tellTestEmail = (key: TestEmailKey, { value }: Partial<TenantConfigValue>) =>
  key === 'testEmailEnabled'
    ? emailPolicyActions.getTestEmailEnabledSuccess(isConfigOn(value))
    : emailPolicyActions.getTestEmailSuccess(value ? String(value) : '');

function readTestEmail(key: TestEmailKey): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(emailPolicyActions.getTestEmailStart());
    try {
      const url = apiEndpoints.genPath(`qvrConfig.${key}`);
      const { body } = await forExtras(APIcall).get<TenantConfigValue>({ url, token: true });
      dispatch(tellTestEmail(key, body));
    } catch (error) {
      dispatch(emailPolicyActions.getTestEmailFail());
      passOver(error);
    }
  };
}

function storeTestEmail(key: TestEmailKey, value: string | boolean): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(emailPolicyActions.getTestEmailStart());
    try {
      const answer = await forChanges(APIcall).put<TenantConfigValue>({
        url: apiEndpoints.genPath(`qvrConfig.${key}`),
        data: { value },
        token: true,
        preventShowError: true,
      });
      dispatch(tellTestEmail(key, await readChanged(APIcall, answer, { key: 'value' })));
    } catch (error) {
      dispatch(emailPolicyActions.getTestEmailFail());
      throw error;
    }
  };
}
