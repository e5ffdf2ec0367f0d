import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { mobileShell } from '#/backend/shells/mobileShell';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { tenantThunks } from '#/tenant/tenantCommands';

/** Finds out which company the page belongs to, and loads its record. The pages don't wait for it. */
export function TenantLoader() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isRecordMissing = useAppSelector(({ tenant: { entity } }) =>
    Boolean(!entity.isLoading && entity.domain && !entity.value && !entity.error),
  );

  useEffect(() => {
    const { isLoading, domain } = store.getState().tenant.entity;
    if (!isLoading && !domain) void dispatch(tenantThunks.checkTenantDomain());
  }, [dispatch, store]);

  useEffect(() => {
    if (isRecordMissing) void dispatch(loadTenant());
  }, [dispatch, isRecordMissing]);
  return null;
}

function loadTenant(): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      const tenant = await dispatch(tenantThunks.getTenant());
      desktopBridge.setTenantUpdateServer(tenant);
      dispatch(mobileShell.setStatusBarColor());
    } catch {
      // The application works without the company's colours and switches.
    }
  };
}
