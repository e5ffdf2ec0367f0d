import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ScheduleSyncValues } from '#/integrations/contentSync/ScheduleSyncSettingsForm';
import { createConfigSwitch } from '../createConfigSwitch';
import { isConfigOn } from '../isConfigOn';
import type { TenantConfigValue } from '../records';

interface ScheduleSwitch {
  readonly isOn: boolean;
  /** The company has no record of it yet. */
  readonly isMissing?: boolean;
}

const KEY = 'vtn.enable_scheduled_sync';

/** Whether the platform's library of answers is fetched by itself. */
export function useVtnScheduleEnabled() {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(loadSwitch()), [dispatch]),
  );
  return {
    state,
    reload,
    isScheduleEnabled: answer?.isOn,
    toggleSchedule: async ({ scheduleSyncCheckbox: wanted = false }: ScheduleSyncValues) => {
      const known = answer ?? { isOn: false };
      // Whoever has only changed the time leaves it as a colleague has switched it meanwhile.
      const latest = await dispatch(loadSwitch()).catch(() => known);
      const isOn = wanted === known.isOn ? latest.isOn : wanted;
      await dispatch(latest.isMissing ? createConfigSwitch(KEY, isOn) : saveSwitch(isOn));
      setAnswer({ isOn });
    },
  };
}

const getUrl = () => apiEndpoints.genPath('qvrConfig.vtnEnableScheduledSyncConfig');

function loadSwitch(): Command<Promise<ScheduleSwitch>> {
  return async (_dispatch, _getState, { APIcall }) => {
    try {
      const call = { url: getUrl(), token: true, preventShowError: true };
      const { body } = await forExtras(APIcall).get<TenantConfigValue>(call);
      return { isOn: isConfigOn(body.value) };
    } catch (error) {
      if (isHttpFailure(error) && error.status === 404) return { isOn: false, isMissing: true };
      throw error;
    }
  };
}

function saveSwitch(value: boolean): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    await forChanges(APIcall).patch({ url: getUrl(), data: { value }, token: true });
  };
}
