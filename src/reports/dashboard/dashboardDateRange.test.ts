/*
 * Pins today to 2027-03-10 and checks against it which errors a changed range brings, which typed
 * end dates are taken over, and how far back figures can be asked for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { reportActions } from '../reportActions';
import { acceptDateValue, dateRangeErrors, type DateField } from './dashboardDateRange';
import { selectEarliestDashboardDate } from './dashboardSelectors';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2027-03-10T12:00:00Z') }));
afterEach(() => void vi.useRealTimers());

// Without a changed field the order of the two days goes unchecked, so the last row, whose start
// is a day after its end, gives no error.
test.each<[string, string, DateField | undefined, readonly string[]]>([
  ['', '2027-03-10', 'start_date', ['start_invalid']],
  ['2027-03-01', '2027-03-10', 'end_date', []],
  ['2027-03-01', '2027-03-11', 'end_date', ['end_after_today']],
  ['2027-03-01', '2027-01-01', 'end_date', ['end_before_deployment', 'end_before_start']],
  ['2027-01-09', '2027-01-08', 'start_date', ['start_before_deployment', 'start_after_end']],
  ['2027-03-09', '2027-03-08', undefined, []],
])('%s to %s, changed by its %s: %j', (startDate, endDate, type, errors) => {
  expect(dateRangeErrors({ startDate, endDate, type, deploymentDate: '2027-02-01' })).toEqual(
    errors.map((error) => `console.interactions.${error}`),
  );
});

// 2027-02-28 lies after the deployment date but before the start, so it is refused.
test.each([
  ['2027-03-05', { end_date: '2027-03-05' }],
  ['2027-3-05', {}],
  ['2027-02-28', {}],
])('a typed end of %s gives %j', (value, change) => {
  const range = { startDate: '2027-03-01', endDate: '2027-03-10', deploymentDate: '2027-02-01' };
  expect(acceptDateValue({ ...range, value, type: 'end_date' })).toEqual(change);
});

// 365 days before today is 2026-03-10, the answer for an unknown date and for one further back
// than that; 2026-12-01 is recent enough and gives the day 30 days before it.
test.each([
  ['', '2026-03-10'],
  ['2026-12-01T08:00:00Z', '2026-11-01'],
  ['2025-12-01', '2026-03-10'],
])('an agent since %j has figures from %s', (date, earliest) => {
  const store = createAppStore({ APIcall: new TestServer() });
  store.dispatch(reportActions.getDeploymentDateSuccess(date));
  expect(selectEarliestDashboardDate(store.getState())).toBe(earliest);
});
