import { useCallback } from 'react';
import { DateTools } from '#/core/dates/DateTools';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LastSyncResults } from '#/integrations/contentSync/LastSyncResults';
import { vtnSyncActions } from '#/integrations/vtnSyncActions';
import { vtnSyncThunks } from '#/integrations/vtnSyncCommands';

/** How the newest import of the library stands, and a button for the next one. */
export function LastVtnSync() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isSyncLoading, lastJob } = useAppSelector(({ integration }) => integration.vtnSync);
  const { state, reload } = useLoad(
    useCallback(() => dispatch(vtnSyncThunks.loadLastVtnJob()), [dispatch]),
  );

  const { status, sys_date_updated: updated } = lastJob ?? {};
  const date = updated ? DateTools.getUTCDateWithHours(updated) : '';
  const facts = [
    ...(date ? [{ label: formatMessage({ id: 'console.sync.last' }), value: date }] : []),
    ...(status ? [{ label: formatMessage({ id: 'console.common.status' }), value: status }] : []),
  ];
  return (
    <LastSyncResults
      facts={facts}
      state={state}
      onRetry={reload}
      isSyncLoading={isSyncLoading}
      setSync={() => void dispatch(sync())}
    />
  );
}

/** People hear of a failure from the client, and can press again. */
function sync(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(vtnSyncThunks.runVtnSync());
    } catch (error) {
      dispatch(vtnSyncActions.loadLastVtnJobSuccess(getState().integration.vtnSync.lastJob));
      passOver(error);
    }
  };
}
