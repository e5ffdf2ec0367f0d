import type { StoredUiConfig, Tenant } from '#/core/tenant/records';
import { TENANT_UI_CONFIG_DEFAULTS } from '#/core/tenant/uiConfigDefaults';

type Groups = Record<string, unknown>;

/** The settings that a rebuilt record came from, as the server sent them. */
const receivedConfigs = new WeakMap<object, unknown>();

/**
 * A company's record as the store keeps it: its settings hold only groups and switches that the application
 * knows. A missing group takes its defaults; a switch missing from a group that is there stays absent.
 */
export function normalizeTenant(tenant: Tenant): Tenant {
  const received = tenant.ui_config;
  const ui_config: StoredUiConfig = received
    ? rebuildConfig(toRecord(received))
    : structuredClone(TENANT_UI_CONFIG_DEFAULTS);
  receivedConfigs.set(ui_config, received);
  return { ...tenant, ui_config };
}

/**
 * The settings to send back when one of them changes: all that the server holds, with the store's values laid over
 * it. What other clients keep there stays.
 */
export function restoreReceivedConfig(stored: StoredUiConfig): Groups {
  const restored: Groups = { ...toRecord(receivedConfigs.get(stored)) };
  for (const [group, value] of Object.entries(stored)) {
    restored[group] = isRecord(value) ? { ...toRecord(restored[group]), ...value } : value;
  }
  return restored;
}

function rebuildConfig(groups: Groups): StoredUiConfig {
  const rebuilt: Groups = {};
  for (const [group, defaults] of Object.entries(TENANT_UI_CONFIG_DEFAULTS)) {
    const value = Object.hasOwn(groups, group)
      ? readGroup(groups[group], defaults)
      : structuredClone(defaults);
    if (value) rebuilt[group] = value;
  }
  if (Object.hasOwn(groups, 'locale')) rebuilt['locale'] = groups['locale'];
  return rebuilt;
}

function readGroup(value: unknown, defaults: object): object | undefined {
  if (Array.isArray(defaults)) return Array.isArray(value) ? value : [];
  const known = Object.entries(toRecord(value)).filter(([name]) => Object.hasOwn(defaults, name));
  return known.length > 0 ? Object.fromEntries(known) : undefined;
}

function toRecord(value: unknown): Groups {
  return isRecord(value) ? value : {};
}

function isRecord(value: unknown): value is Groups {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
