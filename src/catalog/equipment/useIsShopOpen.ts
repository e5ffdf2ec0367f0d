import { useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';

/** A company may have switched its shop off. */
export function useIsShopOpen(): boolean {
  return useAppSelector((state) => Boolean(getTenantUiConfig(state).displayMenu?.store ?? true));
}
