import { readStoredTip } from '#/agent/readStoredTip';
import {
  GREETING_TIP_SETS,
  type GreetingOccasion,
  type GreetingTip,
} from '#/agent/tellwynGreetingTips';
import type { Tenant, TenantLabel } from '#/core/tenant/records';
import type { ViewIntl } from '#/i18n/useIntl';

/** A tip in the editor's list. */
export interface ChatTipRow {
  /** The occasion of a tip of ours, or the key of one of the company's own. */
  readonly messageKey: string;
  readonly content: string;
  /** Whether people may see it. */
  readonly isActive: boolean;
  /** Only the company's own tips have these: what they say, and their record. */
  readonly texts?: readonly GreetingTip[];
  readonly rawData?: TenantLabel;
}

/** Whether tips are on, by their key. */
export type TipSwitches = Readonly<Record<string, boolean>>;

/** Our own tips for no special occasion are on until somebody switches them off. All others have to be switched on. */
const ALWAYS_OFFERED = { default: true, default2: true };

/** What the company has stored of our own tips. */
export function readHelpSettings(tenant: Partial<Tenant>): TipSwitches {
  const stored = Object.entries(tenant.ui_config?.helpSettings ?? {});
  const known = stored.filter(([key]) => Object.hasOwn(GREETING_TIP_SETS, key));
  return { ...ALWAYS_OFFERED, ...Object.fromEntries(known.map(([key, on]) => [key, Boolean(on)])) };
}

/** The company's own tips, then ours; those that are on come first. */
export function listChatTips(
  records: readonly TenantLabel[],
  helpSettings: TipSwitches,
  switches: TipSwitches,
  { formatMessage }: ViewIntl,
): readonly ChatTipRow[] {
  const customRows = records.flatMap((record): ChatTipRow[] => {
    const tip = readStoredTip(record.text);
    if (!tip) return [];
    const { isActive, texts } = tip;
    const content = texts.map(({ text }) => text).join(' ,');
    return [{ messageKey: record.key, content, isActive, texts, rawData: record }];
  });
  const defaultRows = Object.entries(helpSettings).map(([key, isActive]): ChatTipRow => {
    const texts = GREETING_TIP_SETS[key as GreetingOccasion].map((id) => formatMessage({ id }));
    return { messageKey: key, content: texts.join(' ,'), isActive };
  });
  return [...customRows, ...defaultRows]
    .map((row) => ({ ...row, isActive: switches[row.messageKey] ?? row.isActive }))
    .toSorted((left, right) => Number(right.isActive) - Number(left.isActive));
}
