/*
 * Checks the way from an address to the filters, on to the query for the server, and back into
 * links and rows of the table. The clock is set by hand, because the default dates depend on
 * today. Most expectations are whole objects, so an additional field makes them fail too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readQueryText } from '#/core/urls/queryText';
import { drillDownLink } from './drillDownLink';
import { DEFAULT_FILTER_VALUES, readInteractionFilters } from './interactionFilters';
import { toDrillDownRows } from './toDrillDownRows';
import { toInteractionReportQuery } from './toInteractionReportQuery';

// Noon on March 10 makes the default range March 7 to 10, three days back from today.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2027-03-10T12:00:00Z') }));
afterEach(() => void vi.useRealTimers());

// `maybe` and `soon` can't be read and give way to defaults. A name without "=" reads as null,
// which is kept for the application type, and `limit` is passed on although it is no field of an
// interaction.
test('an address gives its filters, and the defaults for what it lacks or misspells', () => {
  expect(readInteractionFilters('')).toEqual({ ...DEFAULT_FILTER_VALUES });
  expect(
    readInteractionFilters(
      '?deflected=maybe&start_date=soon&iso_country_code=DEU&actual_matched_application_type&limit=5&os=iOS&no_response=true',
    ),
  ).toMatchObject({
    deflected: 'all',
    start_date: '2027-03-07',
    end_date: '2027-03-10',
    iso_country_code: ['DEU'],
    actual_matched_application_type: null,
    limit: '5',
    os: 'iOS',
    no_response: 'true',
  });
  expect(readInteractionFilters('start_date=2027-3-1').start_date).toBe('2027-03-01');
  // The defaults were imported before the clock moved, so this holds only while `end_date` is a
  // getter.
  vi.setSystemTime(new Date('2027-03-11T12:00:00Z'));
  expect(DEFAULT_FILTER_VALUES.end_date).toBe('2027-03-11');
});

// The stored value of `no_feedback` is empty. Together with `helpful` it therefore takes two
// alternatives joined by OR, one for the empty value and one for the list, and the other filters
// are repeated in both. `constructor` is a name that plain objects inherit, and it must not pass
// for an operator.
test.each([
  ['', undefined],
  ['actual_matched_application_type', 'actual_matched_application_type__!EQ=chitchat'],
  ['qvr_service_department=IT&qvr_service_department=HR', 'qvr_service_department__IN=IT,HR'],
  ['os=Android&os=iOS&client=Chrome', 'os__IN=Android,iOS&client__EQ=Chrome'],
  ['no_response=false&channel=web', 'no_response__IBOOL=False&channel__IEQ=web'],
  [
    'user_department=IT&helpful_feedback=helpful&helpful_feedback=no_feedback&kb_articles=KB1',
    'user_department__IN=IT&helpful_feedback__EQ=&kb_articles__EQ=KB1&OR' +
      'user_department__IN=IT&helpful_feedback__IN=helpful,&kb_articles__EQ=KB1',
  ],
  ['case_reference=&operator_case_reference=differentTo', 'case_reference__!EQ='],
  ['case_reference=1&operator_case_reference=constructor', undefined],
  ['os=iOS&qvr_filters=a__EQ=1', 'os__EQ=iOS&a__EQ=1'],
])('%s is asked for as %s', (search, qvr_filters) => {
  // Spreading undefined adds nothing, so the first case expects the dates alone.
  expect(toInteractionReportQuery(readInteractionFilters(search))).toEqual({
    start_date: '2027-03-07',
    end_date: '2027-03-10',
    ...(qvr_filters && { qvr_filters }),
  });
});

// Small talk that is shown needs no filter in the table; leaving it out becomes `differentTo`.
// Paging starts afresh, so `page=3` turns into page 1.
test('the table shows or leaves out small talk as the dashboard does', () => {
  const follow = (text: string) => readQueryText(drillDownLink(text).split('?')[1] ?? '');
  expect(follow('?os=iOS&actual_matched_application_type=chitchat&page=3')).toEqual({
    os: 'iOS',
    limit: '25',
    offset: '0',
    page: '1',
  });
  expect(follow('actual_matched_application_type')).toMatchObject({
    actual_matched_application_type: 'chitchat',
    operator_actual_matched_application_type: 'differentTo',
  });
});

test('a row says "-" where the interaction says nothing', () => {
  const [row] = toDrillDownRows([{ eid: 'one', os: '', possibly_abandoned: null }]);
  expect(row).toMatchObject({ created: '-', os: '-', possibly_abandoned: '-', keywords: '-' });
});

test('where it is still yesterday on the server, today alone is that day', () => {
  vi.stubEnv('TZ', 'Asia/Tokyo');
  // In Tokyo, nine hours ahead, this is 7 o'clock on March 10. Both ends of the range move back to
  // March 9, but a start on March 1 stays as it is.
  vi.setSystemTime(new Date('2027-03-09T22:00:00Z'));
  const ask = (search: string) => toInteractionReportQuery(readInteractionFilters(search));
  expect(ask('start_date=2027-03-10')).toEqual({
    start_date: '2027-03-09',
    end_date: '2027-03-09',
  });
  expect(ask('start_date=2027-03-01')).toEqual({
    start_date: '2027-03-01',
    end_date: '2027-03-09',
  });
  vi.unstubAllEnvs();
});
