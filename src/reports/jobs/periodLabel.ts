import type { MessageId } from '#/i18n/messageIds';

export const PERIOD_SIDES = { LAST: 'Last', THIS: 'This' } as const;

export type PeriodSide = (typeof PERIOD_SIDES)[keyof typeof PERIOD_SIDES];

const LABELS: Readonly<Record<string, Readonly<Record<PeriodSide, MessageId>>>> = {
  DAILY: { Last: 'console.reports.yesterday', This: 'console.reports.today' },
  WEEKLY: { Last: 'console.reports.last_week', This: 'console.reports.this_week' },
  MONTHLY: { Last: 'console.reports.last_month', This: 'console.reports.this_month' },
};

/** "Yesterday", "This Week": what people call a period that has just ended, or the one that hasn't. Other periods have no name. */
export function periodLabel(side: PeriodSide, freq: string): MessageId | undefined {
  return LABELS[freq]?.[side];
}
