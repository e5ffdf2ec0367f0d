import { useMemo, useSyncExternalStore } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { UserSettings } from './appSettingsCommands';
import { SettingsRecord } from './SettingsRecord';

export interface UserSettingsAccess {
  readonly isLoadingUserSettings: boolean;
  /** Empty until they are read. */
  readonly usersSettings: UserSettings;
  /** Shows the change at once and saves it. Tells whether the server has it. */
  readonly updateUsersSettings: (value: unknown, key: string) => Promise<boolean>;
}

/** The settings of the signed-in person, read anew for each person. */
export function useUserSettings(userID: number | null | undefined): UserSettingsAccess {
  const dispatch = useAppDispatch();
  const record = useMemo(() => new SettingsRecord(userID, dispatch), [userID, dispatch]);
  const snapshot = useSyncExternalStore(record.subscribe, record.getSnapshot);
  return useMemo(
    () => ({
      isLoadingUserSettings: snapshot.isLoading,
      usersSettings: snapshot.settings,
      updateUsersSettings: record.update,
    }),
    [record, snapshot],
  );
}
