/*
 * Turns the server's counts of automations into tiles, chart slices and ranked rows. Names of
 * statuses and fields are looked up in two tables here; one that isn't listed still gets its slice
 * or tile. The ranked rows need `total_automations` from the same kind of stats that the tiles
 * show. Each slice and row gets a new uuid as key, so two calls with the same input give different
 * keys.
 */
import { currentLocale } from '#/core/currentLocale';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { createUuid } from '#/core/utilities/createUuid';
import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';
import type { ChartEntry, CounterTile, RankedEntry } from './records';

/** How far the agent came when it did something for somebody. */
export const AUTOMATION_STATUS = {
  automation: 'automation',
  automationEscalation: 'automation escalation',
  automationIncomplete: 'automation incomplete',
  automationSuccess: 'automation success',
} as const;

export const AUTOMATION_STATUS_TEXTS = new Map<string, MessageId>([
  [AUTOMATION_STATUS.automation, 'console.interactions.automated'],
  [AUTOMATION_STATUS.automationEscalation, 'console.interactions.automation_escalated'],
  [AUTOMATION_STATUS.automationIncomplete, 'console.interactions.automation_incomplete'],
  [AUTOMATION_STATUS.automationSuccess, 'console.interactions.automation_successful'],
]);

/**
 * `kind` decides how a number is written: DECIMAL as a percentage, INTEGER as it came. The keys
 * also define AutomationStats.
 */
export const AUTOMATION_STAT_FIELDS = {
  automation_escalations: { label: 'console.interactions.automation_escalations', kind: 'INTEGER' },
  automation_rate: { label: 'console.interactions.automation_related', kind: 'DECIMAL' },
  automation_success_rate: {
    label: 'console.interactions.automation_success_rate',
    kind: 'DECIMAL',
  },
  successful_automations: { label: 'console.interactions.successful_automations', kind: 'INTEGER' },
  total_automations: { label: 'console.interactions.total_automations', kind: 'INTEGER' },
} as const satisfies Record<string, { label: MessageId; kind: 'DECIMAL' | 'INTEGER' }>;

/** Rates go from 0 to 1; "-" stands for what isn't there yet. */
export type AutomationStats = Readonly<
  Record<keyof typeof AUTOMATION_STAT_FIELDS, number | string>
>;

export interface AutomationStatusCounts {
  readonly results?: readonly { readonly automation_status: string; readonly total: number }[];
}

export interface AutomationIntentCounts {
  readonly results?: readonly { readonly intent: string; readonly total: number }[];
}

/** The tiles of the automations, in the order in which the server counts them. */
export function toAutomationStatTiles(
  stats: Partial<AutomationStats> | null | undefined,
  intl: ViewIntl,
): readonly CounterTile[] {
  return Object.entries(stats ?? {}).map(([widget, value]) => {
    // A field that isn't listed has neither label nor kind, so its tile has an empty label and a
    // number in it is written as a share.
    const { label, kind } = findField(widget) ?? {};
    // 0.1234 becomes "12.34 %", whereas "-" is text and passes unchanged.
    const isShare = typeof value === 'number' && kind !== 'INTEGER';
    return {
      label: label ? intl.formatMessage({ id: label }) : '',
      value: isShare ? `${(100 * value).toFixed(2)} %` : value,
      widget,
    };
  });
}

export function toAutomationStatusSlices(
  { results = [] }: AutomationStatusCounts,
  intl: ViewIntl,
): readonly ChartEntry[] {
  // `every` holds for an empty list too, so no results and nothing but zeros both give an empty
  // chart.
  if (results.every(({ total }) => total <= 0)) return [];
  return results.map(({ automation_status: status, total }) => {
    // A status without a text is shown in the server's own word.
    const text = AUTOMATION_STATUS_TEXTS.get(status);
    const label = text ? intl.formatMessage({ id: text }) : status;
    const drillDownIdentifier = { automation_status: status };
    return { drillDownIdentifier, id: label, key: createUuid(), label, value: total };
  });
}

/** Their shares are taken of all automations. */
export function toTopIntentsDrivingAutomationRows(
  { results = [] }: AutomationIntentCounts,
  { total_automations: all }: Partial<AutomationStats>,
): readonly RankedEntry[] {
  const numbers = new Intl.NumberFormat(toLanguageTag(currentLocale.get()), {
    style: 'percent',
    maximumFractionDigits: 1,
  });
  return results.map(({ intent, total }) => {
    // The total may be "-", absent or 0; the share is then NaN or infinite, and "-" is shown. With
    // 3 of 40 it is 0.075, written "7.5%" in English.
    const share = total / Number(all);
    return {
      title: intent,
      count: total,
      percent: Number.isFinite(share) ? numbers.format(share) : '-',
      key: createUuid(),
      drillDownIdentifier: {
        actual_matched_intent: intent,
        automation_status: [AUTOMATION_STATUS.automation, AUTOMATION_STATUS.automationSuccess],
      },
    };
  });
}

/**
 * Looks at own keys alone, so that an inherited name such as "toString" finds nothing.
 */
function findField(name: string) {
  return Object.hasOwn(AUTOMATION_STAT_FIELDS, name)
    ? AUTOMATION_STAT_FIELDS[name as keyof typeof AUTOMATION_STAT_FIELDS]
    : undefined;
}
