import { TENANT_UI_CONFIG_DEFAULTS } from '#/core/tenant/uiConfigDefaults';
import {
  INTEGRATION_CATALOG,
  type IntegrationCatalogEntry,
  type IntegrationCategory,
} from './integrationCatalog';

/** By the product's name in lower case. */
export type IntegrationSwitches = Readonly<Record<string, unknown>>;

const DEFAULTS: IntegrationSwitches = TENANT_UI_CONFIG_DEFAULTS.integrations;

/** Whether the company is offered a product. Some are offered to nobody who hasn't switched them on. */
export function isFeatureFlagActive(name: string, switches: IntegrationSwitches): boolean {
  const key = name.toLowerCase();
  return switches[key] === true || (switches[key] !== false && DEFAULTS[key] !== false);
}

/** What the company is offered of one category. Among all of them, each product stands once. */
export function pickIntegrations(
  category: IntegrationCategory | 'ALL',
  switches: IntegrationSwitches,
): readonly IntegrationCatalogEntry[] {
  return INTEGRATION_CATALOG.filter(
    (entry, place) =>
      isFeatureFlagActive(entry.name, switches) &&
      (category === 'ALL'
        ? INTEGRATION_CATALOG.findLastIndex(({ name }) => name === entry.name) === place
        : entry.category === category),
  );
}
