/*
 * Checks the plain functions behind the article dashboard, without rendering or requests. Filters
 * are followed from the address to the query and back, then come the rule for "all", the link to
 * the table and the choice of widgets by a view.
 */
import { expect, test } from 'vitest';
import { readQueryText } from '#/core/urls/queryText';
import {
  getQueryFromFilters,
  getSearchQueryFromFilter,
  normalizeChoice,
  readArticleFilters,
} from './articleFilters';
import { getConfigFromPreset } from './getConfigFromPreset';
import { getDrillDownLink } from './getDrillDownLink';

const PERIOD = 'start_date=2026-09-01&end_date=2026-09-10';
/**
 * Written as the address has it: the status in capitals and the comma between sources as %2C.
 * Reading it gives 'published' and two separate sources.
 */
const NARROW = `${PERIOD}&languages=en&sources=confluence%2Cservicenow&status=PUBLISHED`;

test('the address holds the filters, and they become the query of the figures', () => {
  const filters = readArticleFilters(NARROW);
  expect(filters).toEqual({
    dates: { startDate: '2026-09-01', endDate: '2026-09-10' },
    status: 'published',
    sources: ['confluence', 'servicenow'],
    languages: ['en'],
  });
  expect(getQueryFromFilters(filters)).toMatchObject({
    status: 'PUBLISHED',
    qvr_filters: 'origin_name_id__IN=confluence,servicenow&article_language__IN=en',
  });
  expect(getSearchQueryFromFilter({ other: 'x' }, filters)).toEqual({
    other: 'x',
    ...readQueryText(NARROW),
  });

  // 'soon' is no day, so a day counted back from today takes its place, and only its form can be
  // checked. The empty end date was cleared on purpose and stays empty.
  const { dates } = readArticleFilters('start_date=soon&end_date=');
  expect(dates).toEqual({ startDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/), endDate: '' });

  const all = readArticleFilters(PERIOD);
  const query = getQueryFromFilters({ ...all, dates: { startDate: '', endDate: '2026-09-10' } });
  expect(query).toEqual({ end_date: expect.any(String), qvr_filters: '' });
  // Going back to "all" must remove the old narrowing. Languages, sources and status are set to
  // undefined over the old values, which toEqual treats as absent.
  expect(getSearchQueryFromFilter(readQueryText(NARROW), all)).toEqual(readQueryText(PERIOD));
});

// The first two cases hold the same values in a different order: the last one chosen wins.
test.each([
  [['all', 'wiki'], ['wiki']],
  [['wiki', 'all'], ['all']],
  [[], ['all']],
  [
    ['wiki', 'desk'],
    ['wiki', 'desk'],
  ],
])('all and single choices exclude each other: %j', (chosen, expected) => {
  expect(normalizeChoice(chosen)).toEqual(expected);
});

test('the way to the table keeps names with special characters whole', () => {
  expect(getDrillDownLink({})).toBe('?&limit=10&page=1');
  expect(getDrillDownLink({ sources: null })).toContain('&operator_origin_name_id=isNull&');
  // Left as they are, & would end the value and # the whole query. The space and the comma stay
  // unencoded.
  const link = getDrillDownLink({ languages: 'en', sources: 'R&D,wiki #2' });
  expect(link).toBe(
    '?&article_language_id=en&operator_origin=in&origin_name_id=R%26D,wiki %232&limit=10&page=1',
  );
  expect(readQueryText(link)['origin_name_id']).toBe('R&D,wiki #2');
});

test('a view chooses widgets and tiles, and forgets what they are called there', () => {
  const tile = (uiconfigname: string) => ({ label: uiconfigname, uiconfigname });
  const widgets = [
    { widget: 'stats', uiconfigname: 'stats', data: [tile('added'), tile('updated')] },
    { widget: 'list', uiconfigname: 'top' },
    { widget: 'pie', uiconfigname: 'languages' },
  ];
  // The view's order wins over that of the widgets, so the pie comes first. 'gone' has no widget
  // and is passed over.
  const view = [
    { widget: 'languages', active: true },
    {
      widget: 'stats',
      active: true,
      children: [
        { widget: 'added', active: false },
        { widget: 'updated', active: true },
      ],
    },
    { widget: 'top', active: false },
    { widget: 'gone', active: true },
  ];
  expect(getConfigFromPreset(view, widgets)).toEqual([
    { widget: 'pie' },
    { widget: 'stats', data: [{ label: 'updated' }] },
  ]);
  expect(getConfigFromPreset(null, widgets)).toEqual(widgets);
});
