import { tabStorage } from '#/backend/storage/webStorage';
import { deploymentSettings } from '#/core/deploymentSettings';
import { resolveTenantUrls } from './resolveTenantUrls';

const KEY = 'QUARVEL_KIT_COMPANY';

/** The server of the company that people have named in a shell. It outlives the load of that company's page. */
export const namedCompany = {
  read(): string | null {
    const { tenantLookupDomain } = deploymentSettings;
    const { hostname } = window.location;
    // That page may have a host of its own, where nothing is stored yet: then the host says it.
    const isOnCompanyHost = tenantLookupDomain && hostname.endsWith(`.${tenantLookupDomain}`);
    return tabStorage.getItem(KEY) ?? (isOnCompanyHost ? resolveTenantUrls().apiBaseURL : null);
  },
  keep: (baseURL: string): void => tabStorage.setItem(KEY, baseURL),
  forget: (): void => tabStorage.removeItem(KEY),
};
