/** Bodies by the address that they answer: "/" and "." are written "_" there. */
export type Samples = Readonly<Record<string, object>>;

export const SAMPLE_TIME = '2026-03-02T09:30:00Z';

/** An eid, the same for the same number. */
export const createEid = (number: number): string =>
  `5a3e1c00-0000-4000-8000-${String(number).padStart(12, '0')}`;

export const createAddress = (path: string): string => `https://company.example/${path}`;

/** Who made a record, and when. */
export const AUDIT = {
  sys_created_by: 'sam.sample',
  sys_updated_by: null,
  sys_date_created: SAMPLE_TIME,
  sys_date_updated: SAMPLE_TIME,
  sys_custom_fields: null,
};

export const createPage = (...results: readonly object[]) => ({
  count: results.length,
  next: null,
  previous: null,
  results,
});

export const createCount = (...results: readonly object[]) => ({ count: results.length, results });

export const createResults = (...results: readonly object[]) => ({ results });

/** Two weeks of counts. */
export const createSeries = (first: object, second: object) => ({
  frequency: 'weekly',
  results: [
    { start_date: '2026-03-02T00:00:00Z', end_date: '2026-03-08T23:59:59Z', content: first },
    { start_date: '2026-03-09T00:00:00Z', end_date: '2026-03-15T23:59:59Z', content: second },
  ],
});

export function addPrefix(prefix: string, samples: Samples): Samples {
  return Object.fromEntries(Object.entries(samples).map(([key, body]) => [prefix + key, body]));
}
