import { useCallback, useEffect, useMemo, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { Tenant } from '#/core/tenant/records';
import { appSettingsThunks } from './appSettingsCommands';

interface TenantRecordStatus {
  readonly isTenantLoading: boolean;
  /** Why the last read or save failed. */
  readonly tenantError: unknown;
  /** The record just as the server keeps it; empty until it is read. */
  readonly tenantInfo: Partial<Tenant>;
}

export interface TenantRecordAccess extends TenantRecordStatus {
  /** Resolves with the saved record, or with the failure. */
  readonly updateTenant: (tenantID: number, fields: Partial<Tenant>) => Promise<unknown>;
}

const INITIAL: TenantRecordStatus = { isTenantLoading: true, tenantError: null, tenantInfo: {} };

export function useTenantRecord(): TenantRecordAccess {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState(INITIAL);

  useEffect(() => {
    dispatch(appSettingsThunks.readTenant()).then(
      (tenantInfo) => setStatus({ ...INITIAL, isTenantLoading: false, tenantInfo }),
      (tenantError) => setStatus({ ...INITIAL, isTenantLoading: false, tenantError }),
    );
  }, [dispatch]);

  const updateTenant = useCallback(
    async (tenantID: number, fields: Partial<Tenant>) => {
      setStatus((last) => ({ ...last, isTenantLoading: true }));
      try {
        const tenantInfo = await dispatch(appSettingsThunks.saveTenant(tenantID, fields));
        setStatus((last) => ({ ...last, isTenantLoading: false, tenantInfo }));
        return tenantInfo;
      } catch (tenantError) {
        setStatus((last) => ({ ...last, isTenantLoading: false, tenantError }));
        return tenantError;
      }
    },
    [dispatch],
  );
  return useMemo(() => ({ ...status, updateTenant }), [status, updateTenant]);
}
