import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useRetries } from '#/app/start/useRetries';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { mobileShell } from '#/backend/shells/mobileShell';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { selectIsUnreachable } from '#/tenant/selectIsUnreachable';
import { tenantThunks } from '#/tenant/tenantCommands';

/** Finds out which company the page belongs to, and loads its record. The pages don't wait for it. */
export function TenantLoader() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isRecordMissing = useAppSelector(({ tenant: { entity } }) =>
    Boolean(!entity.isLoading && entity.domain && !entity.value && !entity.error),
  );
  const isUnreachable = useAppSelector(selectIsUnreachable);
  const isHelloDone = useAppSelector(({ appUI }) => appUI.isHelloDone);

  useEffect(() => {
    const { isLoading, domain } = store.getState().tenant.entity;
    if (!isLoading && !domain) void dispatch(tenantThunks.checkTenantDomain());
  }, [dispatch, store]);
  useEffect(() => {
    // Where the start has worked, the server answers again.
    if (isHelloDone && selectIsUnreachable(store.getState())) {
      void dispatch(tenantThunks.checkTenantDomain());
    }
  }, [dispatch, store, isHelloDone]);
  useRetries(isUnreachable, () => void dispatch(tenantThunks.checkTenantDomain()));

  useEffect(() => {
    if (isRecordMissing) void dispatch(loadTenant());
  }, [dispatch, isRecordMissing]);
  return null;
}

function loadTenant(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      const tenant = await dispatch(tenantThunks.getTenant());
      desktopBridge.setTenantUpdateServer(tenant);
      dispatch(mobileShell.setStatusBarColor());
      if (getState().tenant.images.error) await dispatch(tenantThunks.loadMissingImages());
    } catch {
      // The application works without the company's colours and switches.
    }
  };
}
