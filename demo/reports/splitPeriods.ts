import type { Interaction } from './interaction';

const DAY = 86_400_000;

/** The weeks or months of the days that were asked for. The first and the last may be cut short. */
export function splitPeriods(rows: readonly Interaction[], { searchParams }: URL) {
  const first = searchParams.get('start_date') || rows.at(-1)?.date.slice(0, 10);
  const last = searchParams.get('end_date') || rows[0]?.date.slice(0, 10);
  if (!first || !last) return { frequency: 'weekly', periods: [] };
  const frequency = Date.parse(last) - Date.parse(first) > 92 * DAY ? 'monthly' : 'weekly';
  const periods: { readonly start: string; readonly end: string }[] = [];
  for (let start = first; start <= last;) {
    const next = findEnd(start, frequency);
    const end = next < last ? next : last;
    periods.push({ start, end });
    start = addDays(end, 1);
  }
  return { frequency, periods };
}

/** Weeks end on Saturday. */
function findEnd(day: string, frequency: string): string {
  const date = new Date(day);
  if (frequency === 'weekly') return addDays(day, 6 - date.getUTCDay());
  return toDay(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0));
}

export function addDays(day: string, count: number): string {
  return toDay(Date.parse(day) + count * DAY);
}

/** A moment's day, such as "2027-02-01". */
export function toDay(time: number): string {
  return new Date(time).toISOString().slice(0, 10);
}
