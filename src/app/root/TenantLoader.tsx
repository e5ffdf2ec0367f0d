import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useRetries } from '#/app/start/useRetries';
import { readSessionToken } from '#/backend/session/readSessionToken';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { mobileShell } from '#/backend/shells/mobileShell';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { selectIsUnreachable } from '#/tenant/selectIsUnreachable';
import { reloadLists, tenantThunks } from '#/tenant/tenantCommands';

/** Finds out which company the page belongs to, and loads its record. The pages don't wait for it. */
export function TenantLoader() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isRecordMissing = useAppSelector(({ tenant: { entity } }) =>
    Boolean(!entity.isLoading && entity.domain && !entity.value && !entity.error),
  );
  const hasRecord = useAppSelector((state) => getTenantRecord(state) !== null);
  const [hasFailed, setFailed] = useState(false);
  const lists = useKnownLists();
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
  useEffect(() => {
    if (isRecordMissing) void dispatch(loadTenant()).then((isLoaded) => setFailed(!isLoaded));
  }, [dispatch, isRecordMissing]);
  const restoreLists = useEffectEvent(() => {
    if (readSessionToken(store.getState())) dispatch(reloadLists(lists.current));
  });
  useEffect(() => (hasFailed ? () => restoreLists() : undefined), [hasFailed]);
  useRetries(isUnreachable || (hasFailed && !hasRecord), () => {
    void dispatch(tenantThunks.checkTenantDomain());
  });
  return null;
}

/** What the start has loaded beside the record. A failed load of the record empties it. */
function useKnownLists() {
  const entity = useAppSelector(({ tenant }) => tenant.entity);
  const known = useRef(entity);
  useEffect(() => {
    const { allowedExtensions, groupPermissions } = entity;
    if (allowedExtensions.length > 0 || Object.keys(groupPermissions).length > 0) {
      known.current = entity;
    }
  }, [entity]);
  return known;
}

/** Tells whether it has the record. Until then the application works without the company's colours and switches. */
function loadTenant(): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    try {
      const tenant = await dispatch(tenantThunks.getTenant());
      desktopBridge.setTenantUpdateServer(tenant);
      dispatch(mobileShell.setStatusBarColor());
      if (getState().tenant.images.error) await dispatch(tenantThunks.loadMissingImages());
      return true;
    } catch {
      return getTenantRecord(getState()) !== null;
    }
  };
}
