import { expect, test, vi } from 'vitest';
// The feed is spread over several slices, as the page has them.
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { sessionActions } from '#/backend/session/sessionActions';
import { intlActions } from '#/i18n/intlActions';
import { searchActions } from '#/search/searchActions';
import { SlowServer } from '#/testing/SlowServer';
import type { TestAnswer } from '#/testing/TestServer';
import { cardActions } from './cardActions';
import { cardThunks } from './cardCommands';
import { selectVisibleTodoCardIds } from './feedSelectors';
import { guardCard } from './guardCard';
import { applyFilterValues } from './homeFilterRules';
import { HOME_FEED_FILTERS, type Card } from './records';

const FIRST_PAGE = 'GET /cards/v0.1/card/?limit=10';
const card = (id: number, fields: Partial<Card> = {}): Card => ({ id, state: 'ACTIVE', ...fields });
const page = (ids: readonly number[], next: string | null = null) => ({
  count: 99,
  next,
  previous: null,
  results: ids.map((id) => card(id)),
});

function open(answers: Record<string, TestAnswer> = {}) {
  const server = new SlowServer(answers);
  const store = createAppStore({ APIcall: server });
  return { server, store, readIds: () => selectVisibleTodoCardIds(store.getState()) };
}

test.each([
  ['goes as it is read then', card(3, { state: 'SNOOZED' }), []],
  ['stays where nobody can read it', 500, [3]],
])('a card that was snoozed without a word %s', async (_name, stored, left) => {
  const { store, readIds } = open({
    [FIRST_PAGE]: page([3]),
    'POST /cards/v0.1/card/3/snooze/': null,
    'GET /cards/v0.1/card/3/': stored,
  });
  await store.dispatch(cardThunks.loadCards(true));
  expect(await store.dispatch(guardCard(3, cardThunks.snoozeCard(3)))).toBe(true);
  expect(readIds()).toEqual(left);
  expect(store.getState().toastNotifications).toEqual([]);
});

test('an activity is complete although the server confirms it without a word', async () => {
  const { store } = open({
    [FIRST_PAGE]: page([3]),
    'POST /todo/v0.1/progress/0/change_state/': null,
  });
  await store.dispatch(cardThunks.loadCards(true));
  expect(await store.dispatch(guardCard(3, cardThunks.markTodoStateAs(3, 'COMPLETE')))).toBe(true);
  expect(store.getState().toastNotifications).toEqual([]);
});

test('people without a connection read that they are offline, and no words of the client', async () => {
  const { store } = open({
    [FIRST_PAGE]: () => {
      throw createHttpFailure('The server did not answer.', { url: '' });
    },
  });
  await store.dispatch(cardThunks.loadCards(true));
  expect(store.getState().todo.errorMsg).toContain('You seem to be offline');
  expect(store.getState().toastNotifications).toEqual([]);
});

test('a feed that starts over takes no answer to what was asked before', async () => {
  const starts = [page([1], 'https://x/next'), page([2]), page([3])];
  const { server, store, readIds } = open({
    [FIRST_PAGE]: () => starts.shift()!,
    'GET https://x/next': page([9]),
  });
  await store.dispatch(cardThunks.loadCards(true));
  server.isSlow = true;
  const loads = [false, true, true].map((reset) => store.dispatch(cardThunks.loadCards(reset)));
  await vi.waitFor(() => expect(server.held).toHaveLength(3));
  for (const release of server.held.toReversed()) release();
  await Promise.all(loads);
  expect(readIds()).toEqual([3]);
  expect(store.getState().todo).toMatchObject({ isLoading: false, pagination: { next: null } });
});

test('the next page starts earlier by as many cards as have fallen behind the last one', async () => {
  const ranked = (id: number, priority: number) => card(id, { priority });
  const { server, store } = open({
    [FIRST_PAGE]: {
      ...page([], 'https://x/card/?limit=4&offset=4'),
      results: [ranked(1, 1), ranked(2, 2), ranked(3, 3), ranked(4, 4)],
    },
  });
  const readNext = async () => {
    await store.dispatch(cardThunks.loadCards(true));
    for (const change of changes) store.dispatch(cardActions.cardUpdate(change));
    await store.dispatch(cardThunks.loadCards());
    return server.requests.at(-1)?.path;
  };
  let changes = [ranked(1, 3), ranked(4, 2), ranked(9, 20)];
  expect(await readNext()).toBe('https://x/card/?limit=4&offset=4');
  changes = [ranked(1, 20), ranked(4, 20)];
  expect(await readNext()).toBe('https://x/card/?limit=4&offset=2');
});

test('the next page starts earlier by as many cards as have left meanwhile', async () => {
  const { server, store } = open({
    [FIRST_PAGE]: page([1, 2, 3, 4], 'https://x/card/?limit=4&offset=4'),
  });
  await store.dispatch(cardThunks.loadCards(true));
  await store.dispatch(cardThunks.dismissCard(1));
  store.dispatch(cardActions.cardUpdate(card(2, { state: 'DELETED' })));
  store.dispatch(cardActions.snoozeCardSuccess(card(3, { state: 'SNOOZED' })));
  store.dispatch(cardActions.cardUpdate(card(4)));
  await store.dispatch(cardThunks.loadCards());
  expect(server.requests.at(-1)?.path).toBe('https://x/card/?limit=4&offset=1');
});

test('a page is asked for again when a card has left while it was on its way: it may have passed over another', async () => {
  const { server, store } = open({
    [FIRST_PAGE]: page([1, 2, 3, 4], 'https://x/card/?limit=4&offset=4'),
    'GET https://x/card/?limit=4&offset=4': page([6, 7, 8, 9]),
    'GET https://x/card/?limit=4&offset=3': page([5, 6, 7, 8], 'https://x/card/?limit=4&offset=7'),
  });
  await store.dispatch(cardThunks.loadCards(true));
  server.isSlow = true;
  const load = store.dispatch(cardThunks.loadCards());
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  store.dispatch(cardActions.dismissCardSuccess(1));
  server.held[0]?.();
  await load;
  server.isSlow = false;
  await store.dispatch(cardThunks.loadCards());
  await store.dispatch(cardThunks.loadCards());
  expect(server.requests.slice(1).map(({ path }) => path.split('offset=')[1])).toEqual([
    '4',
    '3',
    '7',
  ]);
});

test.each([true, false])(
  'what is done while cards are on their way holds: the feed starts over: %s',
  async (reset) => {
    const { server, store, readIds } = open({
      [FIRST_PAGE]: page([1, 2, 3, 4], 'https://x/next'),
      'GET https://x/next': page([4, 5, 6]),
      'GET /cards/v0.1/card/2/': card(2),
    });
    await store.dispatch(cardThunks.loadCards(true));
    server.isSlow = true;
    const loads = [
      store.dispatch(cardThunks.loadCards(reset)),
      store.dispatch(cardThunks.loadCardById(2)),
    ];
    await vi.waitFor(() => expect(server.held).toHaveLength(2));
    const changed = card(4, { name: 'changed' });
    store.dispatch(cardActions.dismissCardSuccess(2));
    store.dispatch(cardActions.cardUpdate(card(5, { state: 'DELETED' })));
    store.dispatch(cardActions.cardUpdate(changed));
    store.dispatch(cardActions.cardUpdate(card(9)));
    for (const release of server.held) release();
    await Promise.all(loads);
    expect(readIds()).toEqual(reset ? [1, 3, 4, 9] : [1, 3, 4, 9, 6]);
    expect(store.getState().entities.cards.entities[4]).toEqual(changed);
  },
);

test('a card that arrives when its person has signed out is not in the next feed', async () => {
  const { server, store, readIds } = open({ 'GET /cards/v0.1/card/2/': card(2) });
  server.isSlow = true;
  const load = store.dispatch(cardThunks.loadCardById(2));
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  store.dispatch(sessionActions.userLogout());
  server.held[0]?.();
  expect(await load).toBe('dropped');
  expect(readIds()).toEqual([]);
});

test('what the server answers to an action is what is kept of a card', async () => {
  const answer = (id: number, fields: Partial<Card>) => card(id, { name: 'answered', ...fields });
  const { store, readIds } = open({
    [FIRST_PAGE]: page([1, 2, 3, 4, 5]),
    'POST /cards/v0.1/card/1/follow/': answer(1, { operation_state: 'FOLLOWED' }),
    'POST /cards/v0.1/card/2/nudge/': answer(2, { operation_state: 'NUDGED' }),
    'POST /cards/v0.1/card/3/snooze/': answer(3, { state: 'SNOOZED' }),
    'POST /cards/v0.1/card/4/cancel/': answer(4, { state: 'DELETED' }),
    'POST /cards/v0.1/card/5/dismiss/': 500,
  });
  await store.dispatch(cardThunks.loadCards(true));
  await store.dispatch(cardThunks.followCard(1));
  await store.dispatch(cardThunks.nudgeCard(2));
  await store.dispatch(cardThunks.snoozeCard(3));
  await store.dispatch(cardThunks.cancelCard(4));
  await expect(store.dispatch(cardThunks.dismissCard(5))).rejects.toThrow('500');
  expect(readIds()).toEqual([1, 2, 5]);
  const { entities } = store.getState().entities.cards;
  expect([entities[1], entities[2]]).toEqual([
    answer(1, { operation_state: 'FOLLOWED' }),
    answer(2, { operation_state: 'NUDGED' }),
  ]);
});

test('of two addresses that are opened quickly, the card of the second is shown', async () => {
  const { server, store } = open({
    'GET /cards/v0.1/card/': ({ query }) => page([JSON.stringify(query).includes('=41') ? 1 : 2]),
    'GET /cards/v0.1/card/1/': card(1),
    'GET /cards/v0.1/card/2/': card(2),
  });
  server.isSlow = true;
  const loads = [41, 42].map((id) =>
    store.dispatch(cardThunks.loadCardByTypeAndAnnouncementId('announcement', id)),
  );
  for (const place of [1, 2, 0, 3]) {
    await vi.waitFor(() => expect(server.held[place]).toBeDefined());
    server.held[place]!();
  }
  await Promise.all(loads);
  expect(store.getState().todo).toMatchObject({ cardId: 2, isLoadingCard: false });
});

test('a card is found by what stands behind it, and an address cannot ask for more', async () => {
  const { server, store } = open();
  const find = (type: string, id: string) =>
    store.dispatch(cardThunks.loadCardByTypeAndAnnouncementId(type, id, true));
  await expect(find('announcement', '42')).rejects.toThrow('Card not found');
  expect(server.requests[0]?.query).toEqual({
    qvr_filters: 'type__EQ=ANNOUNCEMENT&object_id__EQ=42',
  });
  await expect(find('task', '42&ORstate__EQ=DELETED')).rejects.toThrow('Card not found');
  expect(server.requests).toHaveLength(1);
});

test.each([
  ['smart', undefined, [4, 3, 1, 2]],
  ['-sys_date_updated', undefined, [3, 2, 1, 4]],
  ['sys_date_updated', undefined, [4, 1, 2, 3]],
  ['smart', 'lodz SZT', [1]],
  ['smart', 'fest roof', [3]],
  ['smart', 'lunch', [4]],
])('sorted by %s, with "%s" in the search box, the feed shows %j', (sort, words, expected) => {
  const { store, readIds } = open();
  const odd: object = { type: 7, header: 'text', content: [null] };
  const at = (day: number) => ({ sys_date_updated: `2026-12-0${day}T10:00:00Z` });
  const cards = [
    card(1, { priority: 5, header: { text: 'Łódź' }, content: [{ text: 'Sztuka' }], ...at(2) }),
    card(2, { priority: 9, ...odd, ...at(3) }),
    card(3, {
      priority: 5,
      frontend_blob: {
        header: { text: 'Party' },
        content: [{ text: 'Friday' }, { text: 'Roof' }],
        intl: { de: { header: { text: 'Das Fest' }, content: [{ text: 'Freitag' }] } },
      },
      sys_date_updated: at(3).sys_date_updated,
    }),
    card(4, {
      type: 'survey',
      backend_blob: { header: { text: 'Lunch?' } },
      priority: 1,
      ...at(1),
    }),
    card(5, { state: 'DELETED' }),
    card(6, { state: 'SNOOZED' }),
  ];
  const options = HOME_FEED_FILTERS[1]!.filters[0]!.options;
  const values = options.map(({ value }) => ({ value, checked: value === sort }));
  const filter = applyFilterValues(HOME_FEED_FILTERS, {
    'label.show': {},
    'label.sort_by': { sort: values },
    'label.time_period': {},
  });
  store.dispatch(intlActions.setLocale('de-de'));
  store.dispatch(cardActions.updateHomeFilter(filter));
  store.dispatch(cardActions.loadCardsSuccess(cards, {}, true));
  if (words) store.dispatch(searchActions.setUserInput(words));
  expect(readIds()).toEqual(expected);
});

test('only the order is saved, and what somebody chose meanwhile is not taken back', async () => {
  const settings = '/qvruser/v0.1/users/7/user_settings/';
  const { server, store } = open({ [`GET ${settings}`]: { user_settings: {} } });
  store.dispatch({ type: 'APP_BOOTSTRAP_SUCCESS', me: { id: 7 }, bootstrapData: {} });
  server.isSlow = true;
  const start = store.dispatch(cardThunks.setInitialHomeFilters());
  const onlyTasks = [false, false, true, false].map((checked) => ({ value: '', checked }));
  const change = store.dispatch(
    cardThunks.updateHomeFilter({
      'label.show': { typeIs: onlyTasks },
      'label.sort_by': {},
      'label.time_period': {},
    }),
  );
  const chosen = store.getState().homeFilter;
  await vi.waitFor(() => expect(server.held).toHaveLength(2));
  for (const release of server.held) release();
  await Promise.all([start, change]);
  expect(store.getState().homeFilter).toBe(chosen);
  expect(server.requests.at(-1)?.data).toEqual({
    user_settings: { homeFeed_filters: { sort_by: HOME_FEED_FILTERS[1] } },
  });
});

test('an order that is still being saved holds on the next visit', async () => {
  const { server, store } = open({
    'GET /qvruser/v0.1/users/7/user_settings/': { user_settings: {} },
  });
  store.dispatch({ type: 'APP_BOOTSTRAP_SUCCESS', me: { id: 7 }, bootstrapData: {} });
  server.isSlow = true;
  const onlyLast = [0, 1, 2, 3, 4].map((place) => ({ value: place, checked: place === 4 }));
  const change = store.dispatch(
    cardThunks.updateHomeFilter({
      'label.show': {},
      'label.sort_by': { sort: onlyLast },
      'label.time_period': {},
    }),
  );
  const chosen = store.getState().homeFilter;
  const visit = store.dispatch(cardThunks.setInitialHomeFilters());
  await vi.waitFor(() => expect(server.held).toHaveLength(2));
  for (const release of server.held) release();
  await Promise.all([change, visit]);
  expect(store.getState().homeFilter).toEqual(chosen);
});
