import { expect, test } from 'vitest';
import { loadDateLocale } from '#/core/dates/dateLocales';
import { shapeRowsByFrequency } from '../jobs/shapeRowsByFrequency';
import { shapeSurveyRows } from '../jobs/shapeSurveyRows';
import { translatePeriods } from './translatePeriods';

test('people read periods in their own language, and nobody takes a month for a day', async () => {
  await Promise.all(['de-de', 'en-gb'].map(loadDateLocale));
  const read = (freq: 'DAILY' | 'WEEKLY' | 'MONTHLY', locale: string, day = '2026-12-02') => {
    const rows = shapeRowsByFrequency(freq, [{ start_date: day }]);
    const [row] = translatePeriods(rows, locale);
    return `${String(row?.name)}: ${String(row?.start_date)}`.replaceAll(/\s/g, ' ');
  };
  expect(read('WEEKLY', 'en-us')).toBe('Dec: Dec 02 - Dec 08, 2026');
  expect(read('WEEKLY', 'en-us', '2026-12-30')).toBe('Dec: Dec 30, 2026 – Jan 5, 2027');
  expect(read('WEEKLY', 'de-de')).toBe('Dez: 2.–8. Dez. 2026');
  expect(read('DAILY', 'de-de')).toBe('02.12.: 2. Dez. 2026');
  expect(read('MONTHLY', 'en-gb')).toBe('Dec: Dec 2026');
  const nameSurvey = (start: string, end: string, locale: string) =>
    translatePeriods(shapeSurveyRows([{ dates: { start, end } }], '2026-12-31'), locale)[0]?.name;
  expect(nameSurvey('12/02/2026', '12/08/2026', 'de-de')).toBe('02.12.2026 - 08.12.2026');
  expect(nameSurvey('12/12/2026', '12/12/2026', 'en-gb')).toBe('12/12/2026 - 12/12/2026');
});
