import type { Store } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { computeTenantColors } from '#/core/tenant/tenantColors';
import { getTenantBrandColors, type TenantBrandColors } from '#/core/tenant/tenantSelectors';

/** Keeps the page in the company's colours from now on. */
export function followTenantColors(store: Pick<Store<RootState>, 'getState' | 'subscribe'>): void {
  let written: TenantBrandColors | undefined;
  const write = () => {
    const colors = getTenantBrandColors(store.getState());
    if (colors === written) return;
    written = colors;
    for (const [name, value] of Object.entries(computeTenantColors(colors))) {
      document.documentElement.style.setProperty(name, value);
    }
  };
  write();
  store.subscribe(write);
}
