import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ViewIntl } from '#/i18n/useIntl';
import { readQueryText } from '#/core/urls/queryText';
import { INITIAL_DASHBOARD } from '../dashboardState';
import { DEFAULT_FILTER_VALUES } from '../interactionFilters';
import { chooseFilterValues } from './chooseFilterValues';
import { createTiles } from './dashboardTiles';
import { openFilters } from './openFilters';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2027-03-10T12:00:00Z') }));
afterEach(() => void vi.useRealTimers());

test.each([
  ['nothing', ''],
  ['no end', 'start_date=2027-01-01'],
  ['an end before the start', 'start_date=2027-01-02&end_date=2027-01-01'],
  ['400 days', 'start_date=2026-01-01&end_date=2027-02-05'],
])('an address with %s opens the last days, with every filter in it', (_, search) => {
  const query = readQueryText(openFilters(search));
  expect(query).toMatchObject({ start_date: '2027-03-07', end_date: '2027-03-10' });
  expect(Object.keys(query)).toEqual(Object.keys(DEFAULT_FILTER_VALUES).toSorted());
});

test('an address with a range keeps it', () => {
  const search = 'actual_matched_application_type&start_date=2027-01-01&end_date=2027-02-01';
  expect(readQueryText(openFilters(search))).toMatchObject(readQueryText(search));
});

test.each([
  [['all'], ['all', 'IT'], ['IT']],
  [['IT'], ['IT', 'all'], ['all']],
  [['IT'], ['IT', 'HR'], ['IT', 'HR']],
  [['IT'], [], ['IT']],
])('%j with %j chosen gives %j', (before, chosen, next) => {
  expect(chooseFilterValues(before, chosen)).toEqual(next);
});

test('what deflections have saved is written in dollars, as soon as they are counted', () => {
  const intl: ViewIntl = {
    locale: 'en',
    formatMessage: (_message, values) => String(values?.cost),
  };
  const { deflections, interactions } = INITIAL_DASHBOARD;
  const total = { ...deflections.totalDeflections, value: 100 };
  const counted = {
    ...INITIAL_DASHBOARD,
    deflections: { ...deflections, totalDeflections: total },
    interactions: { ...interactions, kbDeflections: 3 },
  };
  const find = (...args: Parameters<typeof createTiles>) =>
    createTiles(...args).deflections.find(({ widget }) => widget === 'dollars_saved');
  expect(find(counted, 12.5, intl)).toMatchObject({ value: '$1,250.00', sub: '12.50' });
  expect(find(counted, null, intl)).toMatchObject({ value: '$0.00', sub: '-' });
  expect(find(INITIAL_DASHBOARD, 12.5, intl)).toMatchObject({ value: '-' });
});
