import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { readRows } from '#/backend/http/readRows';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { fitShape } from '#/core/utilities/fitShape';
import { createConfigSwitch } from '../createConfigSwitch';
import { isConfigOn } from '../isConfigOn';
import type { TenantConfigValue } from '../records';
import { type PolicyFilters, writePolicyQuery } from './policyFilters';
import {
  GLOBAL_CHANNELS,
  type ChannelCondition,
  type GlobalChannel,
  type NotificationPolicy,
  type NotificationPolicyEntry,
} from './records';

const ENTRY = {
  audience: 'text',
  description: 'text',
  feature: 'text',
  title: 'text',
  policy: { id: 'id', method_order_and_condition: [{ type: 'text' }] },
} as const;

/** Which notifications go out on which channels. What could not be saved people hear from the client. */
export const notificationPolicyThunks = {
  loadPolicies:
    (filters: PolicyFilters): Command<Promise<readonly NotificationPolicy[]>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const answer = await APIcall.get<readonly NotificationPolicyEntry[]>({
        url: apiEndpoints.genPath('qvrNotification.policy.features'),
        query: writePolicyQuery(filters),
        token: true,
        preventShowError: true,
      });
      const entries = fitShape(readRows(answer), [ENTRY]) ?? [];
      return entries.flatMap(({ policy, title = '', ...rest }) => {
        if (policy?.id === undefined) return [];
        const { id, method_order_and_condition: conditions = [] } = policy;
        return { ...rest, id, name: title, conditions, listedFor: conditions };
      });
    },

  saveChannels:
    (policyID: number, conditions: readonly ChannelCondition[]): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).patch({
        url: apiEndpoints.genPath('qvrNotification.policy', { policyID }),
        data: { method_order_and_condition: conditions },
        token: true,
      });
    },

  /** Whether the channel is switched off for everybody. Rejects where the company has no such record yet. */
  readGlobalSwitch:
    (channel: GlobalChannel): Command<Promise<boolean>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(GLOBAL_CHANNELS[channel].endpoint);
      const call = { url, token: true, preventShowError: true };
      const { body } = await forExtras(APIcall).get<TenantConfigValue>(call);
      return isConfigOn(body.value);
    },

  createGlobalSwitch:
    (channel: GlobalChannel): Command<Promise<void>> =>
    async (dispatch) => {
      const { endpoint, key } = GLOBAL_CHANNELS[channel];
      await createOnce({
        url: apiEndpoints.genPath(endpoint),
        data: { key },
        create: () => dispatch(createConfigSwitch(key, true)).then(() => true),
        find: () =>
          dispatch(notificationPolicyThunks.readGlobalSwitch(channel)).then(() => true, passOver),
      });
    },

  saveGlobalSwitch:
    (channel: GlobalChannel, isOff: boolean): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(GLOBAL_CHANNELS[channel].endpoint);
      await forChanges(APIcall).patch({ url, data: { value: isOff }, token: true });
    },
};
