import { beforeAll, expect, test } from 'vitest';
import { loadDateLocale } from '#/core/dates/dateLocales';
import { labelPeriods } from './periodLabels';

beforeAll(async () => {
  await Promise.all(['en-gb', 'de', 'ja'].map(loadDateLocale));
});

test.each([
  ['en', ['05/24', '05/31']],
  ['en-gb', ['24/05', '31/05']],
  ['de', ['24.5.', '31.5.']],
  ['ja', ['5/24', '5/31']],
])('weeks have different names in %s', (locale, names) => {
  expect(labelPeriods(['2024-05-24', '2024-05-31T00:00:00Z'], 'weekly', locale)).toEqual(names);
});

test('only a month that comes twice has its year', () => {
  const days = ['2023-05-01', '2023-06-01', '2024-05-01'];
  expect(labelPeriods(days, 'monthly', 'en')).toEqual(['May 2023', 'Jun', 'May 2024']);
});
