import type { FeatureFlags } from '#/core/tenant/records';
import { hasMenuPermission } from './hasMenuPermission';
import type { User } from './records';

/** Everybody sees their own number; another person's is hidden when the company's switch says so. */
export function canViewEmployeeNumber({
  user,
  isViewingMyself,
  configurationTenantMenu,
}: {
  readonly user: User | null | undefined;
  readonly isViewingMyself: boolean;
  readonly configurationTenantMenu: FeatureFlags | null | undefined;
}): boolean {
  if (!user?.employee_number || !configurationTenantMenu) return false;
  if (isViewingMyself) return true;
  return hasMenuPermission({ web_menu: 'publicEmployeeNumber' }, user, configurationTenantMenu);
}
