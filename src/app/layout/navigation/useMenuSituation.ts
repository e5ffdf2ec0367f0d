import { useMemo } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import type { User } from '#/core/users/records';
import type { MenuSituation } from './navigationEntries';

export function useMenuSituation(user: User): MenuSituation {
  const flags = useAppSelector(getTenantFeatureFlags);
  return useMemo(() => ({ user, flags, isMobileDevice: isMobileDevice() }), [user, flags]);
}

function isMobileDevice(): boolean {
  return platformDetect.isIOS() || platformDetect.isAndroidWeb() || platformDetect.isMobileShell();
}
