import { expect, test } from 'vitest';
import {
  applyFilterValues,
  buildHomeFilterQuery,
  getChosenValue,
  mergeSavedHomeFilters,
} from './homeFilterRules';
import { HOME_FEED_FILTERS, HOME_FEED_TIME_PERIODS } from './records';

const NOW = Date.UTC(2026, 11, 21, 5, 12);
const YESTERDAY = 'sys_date_updated__GT=2026-12-20T05:12:00.000Z';
const TYPES_OF_OTHER =
  'DOWNLOAD_APP,LOADING,OTHER,CART,CONVERSATION,DUMMY,EVENT,GREETING,LINK,SURVEY,THIRD_PANEL,TODO,WORKFLOW'.split(
    ',',
  );

/** The filter after somebody has chosen these types, this order and this period. */
function choose({
  show = ['ANNOUNCEMENT', 'APPROVAL', 'TASK', 'OTHER'],
  sort = 'smart',
  time = 'all' as string | number,
}) {
  const tick = (place: number, values: readonly unknown[]) =>
    HOME_FEED_FILTERS[place]!.filters[0]!.options.map(({ value }) => ({
      value,
      checked: values.includes(value),
    }));
  return applyFilterValues(HOME_FEED_FILTERS, {
    'label.show': { typeIs: tick(0, show) },
    'label.sort_by': { sort: tick(1, [sort]) },
    'label.time_period': { time: tick(2, [time]) },
  });
}

test.each([
  ['everything', choose({}), ''],
  [
    'one type',
    choose({ show: ['APPROVAL'] }),
    '?qvr_filters=type__EQ%3DAPPROVAL%26state__!EQ%3DDELETED',
  ],
  [
    'two types, the last changed first',
    choose({ show: ['ANNOUNCEMENT', 'TASK'], sort: '-sys_date_updated' }),
    '?qvr_filters=type__EQ%3DANNOUNCEMENT%26ORtype__EQ%3DTASK%26state__!EQ%3DDELETED&order_by=-sys_date_updated',
  ],
  [
    'everything of a day',
    choose({ sort: 'sys_date_created', time: HOME_FEED_TIME_PERIODS.LAST_24_HOURS }),
    `?qvr_filters=${encodeURIComponent(YESTERDAY)}&order_by=sys_date_created`,
  ],
  [
    'two types of a day: the day holds for both',
    choose({ show: ['ANNOUNCEMENT', 'TASK'], time: HOME_FEED_TIME_PERIODS.LAST_24_HOURS }),
    `?qvr_filters=${encodeURIComponent(
      `type__EQ=ANNOUNCEMENT&${YESTERDAY}&ORtype__EQ=TASK&state__!EQ=DELETED&${YESTERDAY}`,
    )}`,
  ],
  [
    'what no other choice names',
    choose({ show: ['OTHER'] }),
    `?qvr_filters=${encodeURIComponent(
      `${TYPES_OF_OTHER.map((type) => `type__EQ=${type}`).join('&OR')}&state__!EQ=DELETED`,
    )}`,
  ],
])('asks for %s', (_name, filter, query) => {
  expect(buildHomeFilterQuery(filter, NOW)).toBe(query);
});

test('a new visit remembers the order alone, and nothing that it cannot read', () => {
  const filter = choose({ show: ['TASK'], sort: 'sys_date_created', time: 900_000 });
  const next = mergeSavedHomeFilters({ sort_by: filter[1] });
  expect([getChosenValue(next, 'sort'), getChosenValue(next, 'time')]).toEqual([
    'sys_date_created',
    'all',
  ]);
  expect(next[0]).toEqual(HOME_FEED_FILTERS[0]);
  for (const broken of [
    null,
    undefined,
    {},
    { sort_by: 'updated' },
    { sort_by: { filters: [] } },
    { sort_by: { ...filter[1], filters: [{ key: 'sort', options: [null] }] } },
  ]) {
    expect(mergeSavedHomeFilters(broken)).toEqual(HOME_FEED_FILTERS);
  }
});
