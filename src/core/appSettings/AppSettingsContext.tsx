import { createContext, useContext, useMemo, type ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useTenantRecord, type TenantRecordAccess } from './useTenantRecord';
import { useUserSettings, type UserSettingsAccess } from './useUserSettings';

export interface AppSettings {
  readonly currentUserID: number | null | undefined;
  readonly tenant: TenantRecordAccess;
  readonly usersSettings: UserSettingsAccess;
}

const AppSettingsContext = createContext<AppSettings | null>(null);

/** The company's record and the signed-in person's settings, to read and to change. */
export function useAppSettings(): AppSettings {
  const settings = useContext(AppSettingsContext);
  if (!settings) throw new Error('This view needs an <AppSettingsProvider> around it.');
  return settings;
}

export function AppSettingsProvider({ children }: { readonly children?: ReactNode }) {
  const currentUserID = useAppSelector(getCurrentUserId);
  const tenant = useTenantRecord();
  const usersSettings = useUserSettings(currentUserID);
  const value = useMemo(
    () => ({ currentUserID, tenant, usersSettings }),
    [currentUserID, tenant, usersSettings],
  );
  return <AppSettingsContext value={value}>{children}</AppSettingsContext>;
}
