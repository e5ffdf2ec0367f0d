import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ScheduleSyncValues } from '#/integrations/contentSync/ScheduleSyncSettingsForm';
import { isConfigOn } from '../isConfigOn';
import type { TenantConfigValue } from '../records';

/** Whether the platform's library of answers is fetched by itself. */
export function useVtnScheduleEnabled() {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(loadSwitch()), [dispatch]),
  );
  return {
    state,
    reload,
    isScheduleEnabled: answer,
    toggleSchedule: async ({ scheduleSyncCheckbox = false }: ScheduleSyncValues) => {
      await dispatch(saveSwitch(scheduleSyncCheckbox));
      setAnswer(scheduleSyncCheckbox);
    },
  };
}

const getUrl = () => apiEndpoints.genPath('qvrConfig.vtnEnableScheduledSyncConfig');

function loadSwitch(): Command<Promise<boolean>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url: getUrl(), token: true, preventShowError: true };
    return isConfigOn((await APIcall.get<TenantConfigValue>(call)).body.value);
  };
}

function saveSwitch(value: boolean): Command<Promise<unknown>> {
  return (_dispatch, _getState, { APIcall }) =>
    forChanges(APIcall).patch({ url: getUrl(), data: { value }, token: true });
}
