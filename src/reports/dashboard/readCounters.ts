/** A count, or what stands in the place of one that the server doesn't tell. */
export type Counted = number | string;

/** Shares go from 0 to 1. */
export interface CountersAnswer {
  readonly total_interactions?: unknown;
  readonly total_unique_users?: unknown;
  readonly on_mobile?: unknown;
  readonly total_deflections?: unknown;
  readonly deflection_precent?: unknown;
  readonly total_transferred_to_agent?: unknown;
  readonly total_deflections_by_kb?: unknown;
  readonly deflection_precent_by_kb?: unknown;
  readonly total_possibly_abandoned?: unknown;
}

/** The counters as tiles show them. What isn't known is "-". */
export function readCounters(answer: CountersAnswer) {
  return {
    totalInteractions: readCount(answer.total_interactions),
    uniqueUsers: readCount(answer.total_unique_users),
    onMobile: writeShare(answer.on_mobile),
    totalDeflections: readCount(answer.total_deflections),
    /** Without its sign. */
    deflectionPercent: writeShare(answer.deflection_precent, ''),
    transferredToAgent: readCount(answer.total_transferred_to_agent),
    kbDeflections: readCount(answer.total_deflections_by_kb),
    deflectionByKbs: writeShare(answer.deflection_precent_by_kb),
    totalPossibleAbandoned: readCount(answer.total_possibly_abandoned),
    totalPossibleAbandonedRate: writeRate(
      answer.total_possibly_abandoned,
      answer.total_interactions,
    ),
  };
}

function readCount(value: unknown): Counted {
  const count = toNumber(value);
  return count === undefined || value === null ? '-' : count;
}

function writeShare(value: unknown, sign = '%'): string {
  const share = toNumber(value);
  return share === undefined ? '-' : (share * 100).toFixed(2) + sign;
}

function writeRate(part: unknown, total: unknown): string {
  const rate = ((toNumber(part) ?? 0) * 100) / (toNumber(total) ?? 0);
  return `${(Number.isFinite(rate) ? rate : 0).toFixed(2)}%`;
}

/** No share at all is a share of 0. */
function toNumber(value: unknown): number | undefined {
  const number = value === undefined || value === '' ? Number.NaN : Number(value);
  return Number.isNaN(number) ? undefined : number;
}
