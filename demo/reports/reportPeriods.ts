import { addDays, toDay } from './splitPeriods';

/** Days from the first to the last, both included. */
export interface Days {
  readonly start: string;
  readonly end: string;
}

/** What a report is asked for. Its end is the day after the last one. */
export function readDays({ searchParams }: URL): Days {
  const today = toDay(Date.now());
  const start = searchParams.get('start_date') || addDays(today, -30);
  const last = addDays(searchParams.get('end_date') || addDays(today, 1), -1);
  // Months are told whole.
  const isMonthly = searchParams.get('freq') === 'MONTHLY';
  return { start: isMonthly ? `${start.slice(0, 7)}-01` : start, end: last };
}

/** The days, weeks or months of a report, in the order in which its chart shows them. */
export function listPeriods(address: URL): readonly Days[] {
  const { end: last, start: first } = readDays(address);
  const frequency = address.searchParams.get('freq');
  if (frequency === 'ALL_TIME') return [{ start: first, end: last }];
  const periods: Days[] = [];
  // The day after the last one comes along, empty: charts of days leave it out themselves.
  const until = frequency === 'DAILY' ? addDays(last, 1) : last;
  for (let start = first; start <= until;) {
    const next = findNext(start, frequency);
    periods.push({ start, end: addDays(next, -1) });
    start = next;
  }
  return periods;
}

function findNext(day: string, frequency: string | null): string {
  if (frequency === 'DAILY') return addDays(day, 1);
  if (frequency !== 'MONTHLY') return addDays(day, 7);
  const date = new Date(day);
  return toDay(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 1));
}

/** The period before, and the one in which the last day lies: yesterday and today, or two weeks or months. */
export function comparePeriods(address: URL): readonly Days[] {
  const { end, start } = readDays(address);
  const date = new Date(end);
  const begins: Readonly<Record<string, string>> = {
    WEEKLY: addDays(end, -date.getUTCDay()),
    MONTHLY: `${end.slice(0, 7)}-01`,
  };
  const begin = begins[address.searchParams.get('freq') ?? ''] ?? end;
  return [
    { start, end: addDays(begin, -1) },
    { start: begin, end },
  ];
}
