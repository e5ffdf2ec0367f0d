import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { Tenant } from '#/core/tenant/records';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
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

  const read = useCallback(() => {
    dispatch(appSettingsThunks.readTenant()).then(
      (tenantInfo) => setStatus({ ...INITIAL, isTenantLoading: false, tenantInfo }),
      (tenantError) => setStatus((last) => ({ ...last, isTenantLoading: false, tenantError })),
    );
  }, [dispatch]);
  useEffect(read, [read]);

  // In the shells the company is chosen later, and an administrator may change its record at any time.
  const company = useAppSelector(getTenantRecord);
  const lastCompany = useRef(company);
  const follow = useEffectEvent(() => {
    if (!company || company === lastCompany.current) return;
    const isNews = lastCompany.current !== null || status.tenantInfo.id === undefined;
    lastCompany.current = company;
    if (isNews) read();
  });
  useEffect(() => follow(), [company]);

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
